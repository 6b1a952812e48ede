namespace Engine;

/// <summary>
/// What a loose body feels the world with: a drop is one ball, a splinter has some along its rim.
/// The place where it touches something solid is one, too.
/// </summary>
internal struct Ball
{
    public Vector2 Place;
    public float Radius;
    public int Mover;

    /// <summary>Place of its collider in the list of the step.</summary>
    public int Collider;
    public float Friction;
    public float Bounce;

    /// <summary>The same from step to step.</summary>
    public uint Id;

    /// <summary>Something else than physics moved it: what pressed against it before says nothing now.</summary>
    public bool IsDisplaced;

    /// <summary>How far around it others matter in this step: the faster, the farther.</summary>
    public float Reach;

    /// <summary>Its middle is within the solid that is being looked at.</summary>
    public bool IsInside;
}
