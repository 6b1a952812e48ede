using System.Diagnostics;

namespace Engine;

/// <summary>The game's clock. It is read once a frame, so everybody sees the same time.</summary>
public static class Time
{
    /// <summary>After a long frame the missing steps run first, but not more than these: half a second of them.</summary>
    private const int MostSteps = 25;

    private static readonly Stopwatch real = Stopwatch.StartNew();
    private static double now;
    private static double unscaledNow;
    private static double stepNow;
    private static float frame;
    private static float scale = 1;
    private static float stepLength = 0.02f;

    /// <summary>Scaled seconds since the last frame; inside a physics step the length of the step.</summary>
    public static float Frame => InStep ? StepLength : frame;

    /// <summary>Real seconds since the last frame, whatever the time scale.</summary>
    public static float UnscaledFrame { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public static float Now => (float)PreciseNow;

    public static double PreciseNow => InStep ? stepNow : now;

    /// <summary>Seconds since the start, whatever the time scale, as of the beginning of the frame.</summary>
    public static double UnscaledNow => unscaledNow;

    /// <summary>Seconds since the start at this very moment.</summary>
    public static double RealNow => real.Elapsed.TotalSeconds;

    /// <summary>How fast scaled time runs: 1 is normal, 0 stops steps, animators, particles and scaled tweens.</summary>
    public static float Scale
    {
        get => scale;
        set =>
            scale =
                float.IsFinite(value) && value >= 0
                    ? value
                    : throw new ArgumentOutOfRangeException(nameof(value), value, "The time scale is 0 or more.");
    }

    /// <summary>Length of a physics step in scaled seconds. The game's numbers are tuned for 0.02.</summary>
    public static float StepLength
    {
        get => stepLength;
        set =>
            stepLength = value > 0.0001f ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "A step is longer than 0.");
    }

    /// <summary>The frame's length, scaled and real, as precise as the clock: tweens add it up.</summary>
    internal static double PreciseFrame { get; private set; }

    internal static double PreciseUnscaledFrame { get; private set; }

    /// <summary>Scaled seconds since the latest step.</summary>
    public static float SinceStep => (float)Math.Max(0, now - stepNow);

    public static bool InStep { get; private set; }

    public static int FrameCount { get; private set; }

    /// <summary>What <see cref="UtcNow"/> answers; tests set their own day.</summary>
    public static TimeProvider Calendar { get; set; } = TimeProvider.System;

    public static DateTime UtcNow => Calendar.GetUtcNow().UtcDateTime;

    public static DateTime LocalNow => Calendar.GetLocalNow().DateTime;

    internal static void BeginFrame(double elapsed)
    {
        PreciseUnscaledFrame = elapsed;
        PreciseFrame = elapsed * scale;
        UnscaledFrame = (float)elapsed;
        frame = (float)PreciseFrame;
        unscaledNow += elapsed;
        now += PreciseFrame;
        FrameCount++;
        // What a very long frame leaves over is dropped, or the game would run after itself for seconds.
        stepNow = Math.Max(stepNow, now - MostSteps * (double)stepLength);
    }

    /// <summary>True while a step is due; the clock then shows that step's time.</summary>
    internal static bool BeginStep()
    {
        // A hair of tolerance: fifty frames of 0.02 s are fifty steps, whatever the rounding.
        InStep = scale > 0 && stepNow + stepLength <= now + 1e-6;
        if (InStep)
            stepNow += stepLength;
        return InStep;
    }

    internal static void Reset()
    {
        real.Restart();
        now = unscaledNow = stepNow = 0;
        frame = UnscaledFrame = 0;
        PreciseFrame = PreciseUnscaledFrame = 0;
        scale = 1;
        stepLength = 0.02f;
        FrameCount = 0;
        InStep = false;
        Calendar = TimeProvider.System;
    }
}
