namespace Engine;

/// <summary>How a sound would get quieter with distance.</summary>
public enum AudioRolloff
{
    Logarithmic = 0,
    Linear = 1,
    Custom = 2,
}

/// <summary>A bus that sources are assigned to, by name.</summary>
public sealed class AudioGroup : EngineObject;

/// <summary>Settings for sounds in space. They are kept but change nothing: every sound is heard alike, wherever its source is.</summary>
public sealed class AudioPlacement
{
    public AudioGroup? Group { get; set; }
    public int Priority { get; set; } = 128;

    /// <summary>0 is heard everywhere alike, 1 from its place in the world.</summary>
    public float SpatialBlend { get; set; }
    public float Doppler { get; set; } = 1;
    public int Spread { get; set; }
    public AudioRolloff Rolloff { get; set; }
    public float NearDistance { get; set; } = 1;
    public float FarDistance { get; set; } = 500;
}
