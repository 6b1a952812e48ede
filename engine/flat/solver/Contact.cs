namespace Engine;

/// <summary>Two that touch or are about to. The second one may be scenery.</summary>
internal struct Contact
{
    public int One;
    public int Other;

    /// <summary>From the middle of each to the place where they touch.</summary>
    public Vector2 OneArm;
    public Vector2 OtherArm;

    /// <summary>The way in which the first one is pushed off, of length 1.</summary>
    public Vector2 Normal;

    /// <summary>Between them when the step begins; less than 0 where they overlap.</summary>
    public float Gap;

    public float Friction;
    public float Bounce;

    /// <summary>How fast the gap was closing: less than 0.</summary>
    public float Approach;

    /// <summary>What a push has to overcome, along the normal and across it.</summary>
    public float Weight;
    public float CrossWeight;

    /// <summary>What holds the two apart, and what rubs, in the present part of the step.</summary>
    public float Impulse;
    public float CrossImpulse;

    /// <summary>The strongest push so far: more than 0 means that they did touch.</summary>
    public float StrongestImpulse;

    /// <summary>The same pair at the same place has the same key in the next step.</summary>
    public ulong Key;

    public int OneCollider;
    public int OtherCollider;
}
