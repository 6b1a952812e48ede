using Modules.General;

namespace Modules.Sound.Catalogue;

/// <summary>
/// Plays what is written in a catalogue of categories and items: each time another recording, a little louder or higher.
/// The game itself uses <see cref="ISoundManager"/>; this one is for whoever brings such a catalogue.
/// </summary>
public sealed partial class SoundsManager : SingletonComponent<SoundsManager>
{
    private readonly Dictionary<string, SoundItem> items = [];
    private StreamingAudioBuffer? streamingAudioBuffer;
    private AudioListener? currentAudioListener;
    private Vector3 listenerLastPosition;
    private double lastSystemTime = -1;

    [field: Authored] public AudioListener? AudioListenerReference { get; set; }
    [field: Authored] public SoundsCategory[] AudioCategories { get; set; } = [];

    /// <summary>What sounds begin with, where their category and item say nothing else.</summary>
    [field: Authored] public SoundSettings? SoundSettings { get; set; }

    [field: Authored] public SceneObject? SimpleSoundTemplate { get; set; }
    [field: Authored] public SceneObject? NativeSoundTemplate { get; set; }
    [field: Authored] public SceneObject? StreamingSoundTemplate { get; set; }

    // Catalogues may have the next three; nothing reads them.
    [field: Authored] public bool Persistent { get; set; }
    [field: Authored] public bool UnloadAudioClipsOnDestroy { get; set; }
    [field: Authored] public bool UsePooledAudioObjects { get; set; } = true;

    /// <summary>Plays also what nobody would hear.</summary>
    [field: Authored] public bool PlayWithZeroVolume { get; set; }

    public StreamingAudioBuffer StreamingAudioBuffer =>
        streamingAudioBuffer = streamingAudioBuffer.OrNone() ?? Get<StreamingAudioBuffer>() ?? Owner.Add<StreamingAudioBuffer>();

    /// <summary>Real seconds since the first frame.</summary>
    internal double PlayerTime { get; private set; }

    public SoundsCategory? GetCategory(string categoryName) => Array.Find(AudioCategories, category => category.Name == categoryName);

    /// <summary>Of two with the same name the first counts.</summary>
    public SoundItem? GetAudioItem(string audioID)
    {
        items.Clear();
        foreach (var category in AudioCategories)
        {
            category.Initialize(this);
            foreach (var item in category.AudioItems)
                if (!items.TryAdd(item.Name, item))
                    CustomDebug.LogError($"{item.Name} {category.Name}");
        }
        return items.GetValueOrDefault(audioID);
    }

    public static AudioListener? GetCurrentAudioListener() => Instance?.FindListener();

    private AudioListener? FindListener()
    {
        if (currentAudioListener.Exists())
            return currentAudioListener;
        var found = new List<AudioListener>();
        World.All(found);
        return currentAudioListener = AudioListenerReference.OrNone() ?? found.FirstOrDefault();
    }

    protected override void Created()
    {
        base.Created();
        Application.BackgroundChanged += PauseInBackground;
    }

    protected override void Destroyed()
    {
        Application.BackgroundChanged -= PauseInBackground;
        foreach (var sound in All())
            sound.Stop(0);
        base.Destroyed();
    }

    protected override void Update()
    {
        if (FindListener()?.Transform.Position is { } place && place != listenerLastPosition)
            ZorlSoundManager.SetListenerPosition(listenerLastPosition = place);
        double now = SystemTime.timeSinceLaunch;
        if (lastSystemTime >= 0)
            PlayerTime += now - lastSystemTime;
        lastSystemTime = now;
    }

    private void PauseInBackground(bool isInBackground) => PauseAllSounds(isInBackground, "Background");
}

/// <summary>Where the player hears from. On a desktop everything is heard at the same place.</summary>
public sealed class AudioListener : Component;

/// <summary>Marks an object that holds settings of sounds.</summary>
public sealed class SoundsSettings : Component;
