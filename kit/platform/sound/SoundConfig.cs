using Modules.General;

namespace Modules.Sound;

/// <summary>One sound of the catalogue: its clip, given directly or by a reference that loads on demand, and what its source is set to.</summary>
public sealed class SoundConfig : Asset, ISoundConfig, IContentForm<SoundConfig>
{
    [Authored] private AssetPath<AudioClip>? referencedClip;
    [Authored] private AudioClip? clip;
    [Authored] private SoundType soundType;
    [Authored] private AudioGroup? outputGroup;
    [Authored] private bool loop;
    [Authored] private int priority = 128;
    [Authored] private float volume = 1;
    [Authored] private float pitch = 1;
    [Authored] private float stereoPan;
    [Authored] private float spatialBlend;
    [Authored] private float dopplerLevel = 1;
    [Authored] private int spread;
    [Authored] private AudioRolloff rolloffMode;
    [Authored] private float minDistance = 1;
    [Authored] private float maxDistance = 500;
    [Authored] private bool isReferencedAsset;
    [Authored] private bool isAsyncVersion = true;
    [Authored] private bool shouldUsePreload;

    private AudioClip? audioClip;

    public SoundConfig() { }

    private SoundConfig(CatalogueSound sound)
    {
        (referencedClip, isReferencedAsset, isAsyncVersion, shouldUsePreload) = (sound.Clip, true, false, sound.Preload);
        (soundType, loop, volume) = (sound.Type, sound.Loop, sound.Volume);
    }

    /// <summary>A referenced clip counts once it is loaded.</summary>
    public AudioClip? Clip
    {
        get => clip.OrNone() ?? audioClip.OrNone();
        set => clip = value;
    }

    public SoundType TypeOfSound { get => soundType; set => soundType = value; }
    public AudioGroup? OutputGroup { get => outputGroup; set => outputGroup = value; }
    public bool Loop { get => loop; set => loop = value; }
    public int Priority { get => priority; set => priority = value; }
    public float Volume { get => volume; set => volume = value; }
    public float Pitch { get => pitch; set => pitch = value; }
    public float StereoPan { get => stereoPan; set => stereoPan = value; }
    public float SpatialBlend { get => spatialBlend; set => spatialBlend = value; }
    public float DopplerLevel { get => dopplerLevel; set => dopplerLevel = value; }
    public int Spread { get => spread; set => spread = value; }
    public AudioRolloff RolloffMode { get => rolloffMode; set => rolloffMode = value; }
    public float MinDistance { get => minDistance; set => minDistance = value; }
    public float MaxDistance { get => maxDistance; set => maxDistance = value; }
    public bool IsReferencedAsset => isReferencedAsset;
    public bool IsAsyncVersion => isAsyncVersion;
    public bool ShouldUsePreload => shouldUsePreload;

    public static SoundConfig Read(ContentValue value) => new(value.As<CatalogueSound>());

    public void Initialize(AudioClip currentClip) => clip = currentClip;

    public AudioClip? LoadReferencedClip() => audioClip = audioClip.OrNone() ?? referencedClip?.Load();

    public async Task<AudioClip?> LoadReferencedClipAsync()
    {
        if (!audioClip.Exists() && referencedClip is not null)
            audioClip = await referencedClip.LoadInBackground();
        return audioClip;
    }
}
