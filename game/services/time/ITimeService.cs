namespace Kvor.Services;

/// <summary>The game's clock.</summary>
public interface ITimeService
{
    /// <summary>1 is real time, 0 stands still.</summary>
    float TimeScale { get; set; }

    /// <summary>Length of a physics step in seconds.</summary>
    float FixedDeltaTime { get; set; }

    /// <summary>Scaled seconds since the last frame.</summary>
    float DeltaTime();

    /// <summary>Scaled seconds since the start.</summary>
    float GameTime();

    /// <summary>Whole seconds since 1970, in universal time.</summary>
    long Timestamp();
}

/// <inheritdoc/>
public sealed class EngineTimeService : ITimeService
{
    public float TimeScale
    {
        get => Time.Scale;
        set => Time.Scale = value;
    }

    public float FixedDeltaTime
    {
        get => Time.StepLength;
        set => Time.StepLength = value;
    }

    public float DeltaTime() => Time.Frame;

    public float GameTime() => Time.Now;

    public long Timestamp() => Time.UtcNow.ToUnixTimestamp();
}
