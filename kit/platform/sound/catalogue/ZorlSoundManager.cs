using Modules.General;

namespace Modules.Sound.Catalogue;

/// <summary>The way to a sound library of the device. A desktop has none: nothing is heard, and nothing ever answers.</summary>
public static class ZorlSoundManager
{
    public const int SOURCE_AMOUNT = 28;

    private static bool initialized;

    static ZorlSoundManager() => Runtime.AlsoReset(static () => initialized = false);

    public static event Action<string>? OnStoppedSound;

    public static event Action<string>? OnErrorSound;

    public static void Initialize()
    {
        if (initialized)
            return;
        initialized = true;
        Library.ZorlSoundsManagerInit(SOURCE_AMOUNT, OnStoppedSoundCallback, OnErrorSoundCallback);
    }

    public static void PlaySound(string fileName) => PlaySound(fileName, fileName, 1, 1, looped: false, default, 1, 500, 1);

    public static void PlaySound(string uid, string filePath, float volume, float pitch, bool looped, Vector3 position, float minDistance, float maxDistance, float rolloff)
    {
        Initialize();
        Library.ZorlSoundsManagerPlaySound(uid, filePath, volume, pitch, looped, position.X, position.Y, position.Z, minDistance, maxDistance, rolloff);
    }

    public static void UpdateSound(string uid, float volume, float pitch, bool looped, Vector3 position, float minDistance, float maxDistance, float rolloff)
    {
        Initialize();
        Library.ZorlSoundsManagerUpdateSound(uid, volume, pitch, looped, position.X, position.Y, position.Z, minDistance, maxDistance, rolloff);
    }

    public static void StopSound(string uid)
    {
        Initialize();
        Library.ZorlSoundsManagerStopSound(uid);
    }

    public static void PauseSound(string uid, bool pause)
    {
        Initialize();
        Library.ZorlSoundsManagerPauseSound(uid, pause);
    }

    public static void SetListenerPosition(Vector3 position)
    {
        Initialize();
        Library.ZorlSoundsManagerSetListenerPosition(position.X, position.Y, position.Z);
    }

    public static void OnStoppedSoundCallback(string uid) => OnStoppedSound.Raise(uid);

    public static void OnErrorSoundCallback(string text)
    {
        CustomDebug.Log(text);
        OnErrorSound.Raise(text);
    }

    /// <summary>What the library would be asked.</summary>
    private static class Library
    {
        public static void ZorlSoundsManagerInit(int sources, Action<string> stopped, Action<string> failed) { }

        public static void ZorlSoundsManagerPlaySound(
            string uid,
            string filePath,
            float volume,
            float pitch,
            bool looped,
            float x,
            float y,
            float z,
            float minDistance,
            float maxDistance,
            float rolloff
        )
        { }

        public static void ZorlSoundsManagerUpdateSound(
            string uid,
            float volume,
            float pitch,
            bool looped,
            float x,
            float y,
            float z,
            float minDistance,
            float maxDistance,
            float rolloff
        )
        { }

        public static void ZorlSoundsManagerStopSound(string uid) { }

        public static void ZorlSoundsManagerPauseSound(string uid, bool pause) { }

        public static void ZorlSoundsManagerSetListenerPosition(float x, float y, float z) { }
    }
}
