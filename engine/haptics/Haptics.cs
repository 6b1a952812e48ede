namespace Engine;

/// <summary>Taps and vibrations for the player's hand. A desktop has none, so they are only counted, which is enough for tests.</summary>
public static class Haptics
{
    private static readonly int[] counts = new int[(int)HapticType.None + 1];

    /// <summary>The strength of the vibration that goes on at this moment, if any.</summary>
    public static HapticStrength? Vibration { get; private set; }

    /// <summary>Seconds for which the device has vibrated in all, single taps apart.</summary>
    public static float VibratedSeconds { get; private set; }

    /// <summary>One tap.</summary>
    public static void Play(HapticType type)
    {
        if (type != HapticType.None)
            counts[(int)type]++;
    }

    /// <summary>How often a tap was played since the start.</summary>
    public static int Count(HapticType type) => counts[(int)type];

    /// <summary>Vibrates until it is stopped.</summary>
    public static void Vibrate(HapticStrength strength) => Vibration = strength;

    public static void Stop() => Vibration = null;

    /// <summary>Keeps a vibration going: whoever started it calls this every frame.</summary>
    public static void Run()
    {
        if (Vibration is not null)
            VibratedSeconds += Time.UnscaledFrame;
    }

    internal static void Reset()
    {
        Array.Clear(counts);
        Vibration = null;
        VibratedSeconds = 0;
    }
}
