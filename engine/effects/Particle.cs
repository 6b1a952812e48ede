namespace Engine;

/// <summary>One particle as the game sees it: places, speeds and sizes are the world's.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>Across, before its size changes over its life.</summary>
    public float StartSize;

    /// <summary>Seconds that it had when it was born.</summary>
    public float StartLife;

    /// <summary>Seconds that it has left. At 0 it is gone.</summary>
    public float Remaining;

    public Color Color;

    /// <summary>Degrees from x towards y.</summary>
    public float Angle;

    /// <summary>Degrees about an axis of its own in the picture's plane, as coins and confetti turn over.</summary>
    public float Tumble;

    internal float Spin;
    internal float TumbleSpeed;

    /// <summary>In order of birth: what differs from one to the next follows from it.</summary>
    internal int Number;

    /// <summary>A bit for each trigger slot that it is in.</summary>
    internal uint Inside;

    /// <summary>0 at birth, 1 at the end.</summary>
    public readonly float Age => StartLife > 0 ? Math.Clamp(1 - Remaining / StartLife, 0, 1) : 1;
}
