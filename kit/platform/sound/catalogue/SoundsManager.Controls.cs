using Modules.General;

namespace Modules.Sound.Catalogue;

// What can be done to sounds that are heard, to all of them, and to the music.
public sealed partial class SoundsManager
{
    private SoundObject? currentMusic;
    private bool audioDisabled;
    private float mainVolume = 1;

    /// <summary>Everything is silent, and nothing new is heard.</summary>
    public bool DisableAudio
    {
        get => audioDisabled;
        set
        {
            if (value == audioDisabled)
                return;
            PauseAllSounds(value, nameof(DisableAudio));
            audioDisabled = value;
        }
    }

    public float Volume
    {
        get => mainVolume;
        set
        {
            if (value == mainVolume)
                return;
            mainVolume = value;
            foreach (var sound in GetPlayingAudioObjects("", includePausedAudio: true))
                sound.MasterVolume = value;
        }
    }

    public static bool IsPlaying(string audioID) => GetPlayingAudioObjects(audioID, includePausedAudio: false).Length > 0;

    public static SoundObject? PlayMusic(string audioID) => PlayMusic(audioID, volume: 1, delay: 0, startTime: 0);

    /// <summary>The catalogue alone says how loud it is, and when it begins.</summary>
    public static SoundObject? PlayMusic(string audioID, float volume, float delay, float startTime) =>
        Here() is { } place ? Instance?._PlayMusic(audioID, place, null, volume, delay) : null;

    /// <summary>Its object may be another sound's by now.</summary>
    public static SoundObject? GetCurrentMusic() => Instance?.currentMusic.OrNone() is { IsRunning: true, IsMusic: true } music ? music : null;

    public static bool IsMusicPaused() => GetCurrentMusic() is { IsPaused: true };

    public static bool StopMusic(float fadeOut)
    {
        if (GetCurrentMusic() is not { } music)
            return false;
        music.Stop(fadeOut);
        Instance!.currentMusic = null;
        return true;
    }

    public static bool PauseMusic(float fadeOut)
    {
        GetCurrentMusic()?.Pause(true, "", fadeOut);
        return GetCurrentMusic() is not null;
    }

    public static bool UnpauseMusic(float fadeIn)
    {
        if (!IsMusicPaused())
            return false;
        GetCurrentMusic()!.Pause(false, "", fadeIn);
        return true;
    }

    /// <summary>False where it was not heard.</summary>
    public static bool Stop(string audioID, float fadeOut) => Stop(audioID, fadeOut, static _ => true);

    /// <summary>Only what hangs on this parent.</summary>
    public static bool Stop(string audioID, Transform parentTransform, float fadeOut) =>
        Stop(audioID, fadeOut, sound => sound.Transform.Parent == parentTransform);

    public static void StopAllSounds(float fadeOut)
    {
        foreach (var sound in GetPlayingAudioObjects("", includePausedAudio: true))
            sound.Stop(fadeOut);
    }

    public static void PauseCategory(string categoryName, string pauseSource)
    {
        foreach (var sound in GetPlayingAudioObjects("", includePausedAudio: false))
            if (sound.DoesBelongToCategory(categoryName))
                sound.Pause(true, pauseSource, 0);
    }

    public static void SetCategoryVolume(string categoryName, float volume) => Find(categoryName)?.Volume = volume;

    /// <summary>0 where there is none.</summary>
    public static float GetCategoryVolume(string categoryName) => Find(categoryName)?.Volume ?? 0;

    /// <param name="soundID">Empty for all.</param>
    public static SoundObject[] GetPlayingAudioObjects(string soundID, bool includePausedAudio) =>
        [.. All().Where(sound => (sound.IsPlaying && !sound.IsPaused || includePausedAudio && sound.IsPaused) && (soundID.Length == 0 || sound.SoundID == soundID))];

    /// <summary>Of recordings that were read from files and are heard now.</summary>
    public static List<string> GetUsedAudioClipNames() =>
        [
            .. GetPlayingAudioObjects("", includePausedAudio: true)
                .Select(static sound => sound.SubItem)
                .Where(static one => one is { SubItemType: SoundClipType.StreamingClip })
                .Select(static one => one!.Name),
        ];

    /// <summary>One piece of music at a time: the last one fades.</summary>
    public SoundObject? _PlayMusic(string audioID, Vector3 position, Transform? parentObj, float volume, float delay)
    {
        if (GetCurrentMusic() is { } last)
            last.Stop(last.SubItem?.FadeOut ?? 0);
        currentMusic = Play(audioID, position, parentObj);
        currentMusic?.IsMusic = true;
        return currentMusic;
    }

    public void PauseAllSounds(bool isPaused, string pauseSource)
    {
        foreach (var sound in GetPlayingAudioObjects("", includePausedAudio: true))
            sound.Pause(isPaused, pauseSource, 0);
    }

    private static IEnumerable<SoundObject> All() =>
        RegisteredComponentController.GetAllOfType(typeof(SoundObject)).Cast<SoundObject>().Where(static sound => sound.IsRunning && sound is not Catalogue.SoundSettings);

    private static SoundsCategory? Find(string categoryName)
    {
        var category = Instance?.GetCategory(categoryName);
        if (category is null)
            CustomDebug.LogWarning("No audio category with name " + categoryName);
        return category;
    }

    private static bool Stop(string audioID, float fadeOut, Predicate<SoundObject> isMeant)
    {
        if (Instance?.GetAudioItem(audioID) is null)
        {
            CustomDebug.LogWarning($"Audio item with name '{audioID}' does not exist");
            return false;
        }
        var playing = GetPlayingAudioObjects(audioID, includePausedAudio: false);
        foreach (var sound in playing)
            if (isMeant(sound))
                sound.Stop(fadeOut);
        return playing.Length > 0;
    }
}
