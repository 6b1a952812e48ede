using Modules.General;

namespace Modules.UiKit;

/// <summary>What buttons and panels sound and feel like, by the names of presets.</summary>
public sealed class UiSoundSettings : ScriptableSingleton<UiSoundSettings>
{
    public const string DefaultPreset = "DefaultButton";

    private const string Missing = "Please copy UiSoundSettings file from UiKitPlugin/Runtime/ResourcesData to Assets/Resources";

    [Authored] private Dictionary<string, TapticPreset> tapticPresets = [];

    public static List<string> GetTapticPresetsKey() => DoesInstanceExist ? [.. Instance.tapticPresets.Keys] : [DefaultPreset];

    /// <exception cref="InvalidOperationException">There are no settings, or none with this name.</exception>
    public static void PlayTapticPreset(string id)
    {
        if (!DoesInstanceExist)
            throw new InvalidOperationException(Missing);
        var preset = Instance.tapticPresets.GetValueOrDefault(id);
        if (Services.GetService<ISoundManager>() is not { } sounds)
        {
            UiSound.PlayAlone(preset?.Clip);
            return;
        }
        if (preset is null)
            throw new InvalidOperationException(id == DefaultPreset ? Missing : $"Key {id} doesn't exists in UiSoundSettings");
        // A sound that is known already needs no clip.
        string key = preset.CustomSoundKey.Length == 0 && sounds.ContainsSound(preset.Sound) ? preset.Sound : preset.CustomSoundKey;
        UiSound.Play(sounds, key, preset.Sound, preset.Clip);
        UiSound.Touch(preset.VibrationType);
    }
}

/// <summary>A sound and what the hand feels with it.</summary>
public sealed class TapticPreset
{
    /// <summary>Its category, see <see cref="UiSoundTypes"/>.</summary>
    [field: Authored(Choices = nameof(GetSoundTypes))] public string SoundType { get; } = "";

    /// <summary>A key for the clip.</summary>
    [field: Authored] public string Sound { get; } = "";

    /// <summary>A key that the catalogue knows. It wins.</summary>
    [field: Authored] public string CustomSoundKey { get; } = "";

    [field: Authored] public HapticType VibrationType { get; } = HapticType.None;
    [field: Authored] public AudioClip? Clip { get; }

    public static IEnumerable<string> GetSoundTypes => UiSoundTypes.Names.Keys;
}

internal static class UiSound
{
    /// <summary>Seconds. A sound that has yet to be made begins a little later.</summary>
    private const float Reserve = 0.5f;

    public static void Play(ISoundManager sounds, string customSoundKey, string sound, AudioClip? clip)
    {
        if (customSoundKey.Length > 0)
        {
            sounds.Play(customSoundKey);
            return;
        }
        if (sound.Length == 0 || clip is null)
            return;
        if (!sounds.ContainsSound(sound))
            sounds.AddSound(sound, clip, replaceIfExists: false, limiter: -1);
        sounds.Play(sound);
    }

    /// <summary>The title and the first questions come before the services, and there is only the engine to play for them.</summary>
    public static void PlayAlone(AudioClip? clip)
    {
        if (clip is null || !new StatisticsManager().IsSoundEnabled)
            return;
        var source = new SceneObject(clip.Name).Add<AudioSource>();
        source.Owner.SurviveSceneChanges();
        source.Clip = clip;
        source.Play();
        Tween.After((float)clip.Length + Reserve, source.Owner.Destroy);
    }

    public static void Touch(HapticType type)
    {
        if (Services.GetService<IStatisticsManager>()?.IsVibrationEnabled == true)
            Haptics.Play(type);
    }
}
