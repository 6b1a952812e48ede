namespace Engine;

/// <summary>
/// Where a scene object is, and whose child it is. World: x right, y up, z into the screen; +a about z turns x towards y.
/// </summary>
public class Transform : Component
{
    private readonly List<Transform> children = [];
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;

    // What follows from these and the parents; worked out when somebody asks.
    private bool isStale = true;
    private Matrix4x4 toWorld;
    private Quaternion rotation;

    /// <summary>-1 for each axis that is mirrored in the world.</summary>
    private Vector3 sides = Vector3.One;

    // ---- family

    /// <summary>Null for the roots of a scene or template. A destroyed object still knows its parent until the frame ends.</summary>
    public Transform? Parent { get; private set; }

    public IReadOnlyList<Transform> Children => children;

    public int ChildCount => children.Count;

    public Transform Child(int index) => children[index];

    /// <summary>Place among the siblings. Later siblings are drawn above earlier ones in the interface.</summary>
    public int Index
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            if (siblings.Remove(this))
                siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    public void MoveToFront() => Index = int.MaxValue;

    public void MoveToBack() => Index = 0;

    /// <summary>Moves this under another parent, or to the scene's roots. By default it stays where it is in the world.</summary>
    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (parent == Parent)
            return;
        if (parent is not null && parent.IsWithin(this))
            throw new InvalidOperationException($"{this} cannot become a child of {parent}, which stands below it.");
        Lifecycle.CheckMove(Owner, parent);
        var (place, turn, size) = (Position, Rotation, Scale);
        Siblings.Remove(this);
        Parent = parent;
        if (!Owner.IsDoomed && !Owner.IsDestroyed)
            Siblings.Add(this);
        if (keepWorldPlace)
        {
            MarkStale();
            (Position, Rotation) = (place, turn);
            var above = parent?.Scale ?? Vector3.One;
            LocalScale = new Vector3(
                Fit(size.X, above.X, localScale.X),
                Fit(size.Y, above.Y, localScale.Y),
                Fit(size.Z, above.Z, localScale.Z)
            );
        }
        MarkStale();
        OnParentChanged(keepWorldPlace);
        Lifecycle.ActivityChanged(Owner);
        // Below something that goes nobody would ever find it again.
        if (parent is { Owner.IsEnding: true })
            Owner.Destroy();

        // Where a parent is flattened there is no size to keep: it comes back when the parent grows.
        static float Fit(float size, float above, float own) => size == 0 || above == 0 ? own : size / above;
    }

    /// <summary>Sends all children to the scene's roots.</summary>
    public void DetachChildren()
    {
        while (children.Count > 0)
            children[0].SetParent(null);
    }

    /// <summary>True for <paramref name="ancestor"/> itself and everything below it.</summary>
    public bool IsWithin(Transform ancestor)
    {
        for (var above = this; above is not null; above = above.Parent)
            if (above == ancestor)
                return true;
        return false;
    }

    // ---- place in the parent

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            localPosition = value;
            MarkStale();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;
            localRotation = Quaternion.Normalize(value);
            MarkStale();
        }
    }

    /// <summary>Degrees about x, y and z; z turns first, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => LocalRotation.ToAngles();
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>Negative numbers mirror.</summary>
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            MarkStale();
        }
    }

    // ---- place in the world

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.PointToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Freshen();
            return rotation;
        }
        set => LocalRotation = Parent is null ? value : Mirrored(Quaternion.Inverse(Parent.Rotation) * value, Parent.sides);
    }

    public Vector3 WorldAngles
    {
        get => Rotation.ToAngles();
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>How large a unit of this object is in the world, along its own axes; negative where it is mirrored.</summary>
    public Vector3 Scale
    {
        get
        {
            if (Parent is null)
                return localScale;
            var straight = ToWorld * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Rotation));
            return new Vector3(straight.M11, straight.M22, straight.M33);
        }
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From this object's space to the world's. Points are rows: <c>Vector3.Transform(point, ToWorld)</c>.</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            Freshen();
            return toWorld;
        }
    }

    /// <summary>From the world into this object's space. Along a flattened axis there is no way back: everything is at 0.</summary>
    public Matrix4x4 ToLocal => Matrix4x4.Invert(ToWorld, out var back) ? back : FromFlat();

    /// <summary>Grows whenever the place in the world may have changed since the last reading of it.</summary>
    public int Version { get; private set; }

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);

    public Vector3 PointToLocal(Vector3 world) => Vector3.Transform(world, ToLocal);

    /// <summary>Turns a direction without scaling it.</summary>
    public Vector3 DirectionToWorld(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 DirectionToLocal(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    /// <summary>Adds a turn in degrees about an axis of its own.</summary>
    public void Turn(Vector3 axis, float degrees) => LocalRotation *= Angles.About(axis, degrees);

    /// <summary>Adds a turn in degrees about an axis of the world.</summary>
    public void TurnInWorld(Vector3 axis, float degrees) => Rotation = Angles.About(axis, degrees) * Rotation;

    // ---- inside the engine

    /// <summary>It stands under another parent, or is new. Callbacks of components follow.</summary>
    private protected virtual void OnParentChanged(bool keepWorldPlace) { }

    /// <summary>Called when the place changed; what draws or collides reads it when it needs it.</summary>
    private protected void MarkStale()
    {
        // A stale object has only stale ones below it, so nobody is told twice.
        if (isStale)
            return;
        isStale = true;
        Version++;
        foreach (var child in children)
            child.MarkStale();
    }

    internal List<Transform> Siblings => Parent?.children ?? Owner.RootsList;

    /// <summary>Takes it off its parent's list, though it goes on knowing the parent.</summary>
    internal void LeaveSiblings() => Siblings.Remove(this);

    internal void JoinUnder(Transform? parent)
    {
        Parent = parent;
        Siblings.Add(this);
        MarkStale();
        OnParentChanged(keepWorldPlace: false);
    }

    /// <summary>What content files can say about the place, in the order in which it must be heard.</summary>
    internal virtual IReadOnlyList<string> ContentKeys => ["at", "turn", "scale"];

    internal virtual void Take(string key, ContentValue value)
    {
        switch (key)
        {
            case "at":
                LocalPosition = value.As<Vector3>();
                break;
            case "turn":
                LocalRotation = value.As<Quaternion>();
                break;
            case "scale":
                LocalScale = value.IsList ? value.As<Vector3>() : new Vector3(value.As<float>());
                break;
        }
    }

    /// <summary>Stands in its parent as another one does in its own.</summary>
    internal virtual void StandLike(Transform other)
    {
        (localPosition, localRotation, localScale) = (other.localPosition, other.localRotation, other.localScale);
        MarkStale();
    }

    private void Freshen()
    {
        if (!isStale)
            return;
        toWorld =
            Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation) * Matrix4x4.CreateTranslation(localPosition);
        rotation = localRotation;
        sides = new Vector3(Side(localScale.X), Side(localScale.Y), Side(localScale.Z));
        if (Parent is not null)
        {
            toWorld *= Parent.ToWorld;
            rotation = Parent.Rotation * Mirrored(localRotation, Parent.sides);
            sides *= Parent.sides;
        }
        isStale = false;

        static float Side(float size) => size < 0 ? -1 : 1;
    }

    /// <summary>A turn as it is seen in a mirror: the other way about the axes that the mirror leaves alone.</summary>
    private static Quaternion Mirrored(Quaternion turn, Vector3 sides) =>
        sides == Vector3.One
            ? turn
            : new Quaternion(turn.X * sides.Y * sides.Z, turn.Y * sides.X * sides.Z, turn.Z * sides.X * sides.Y, turn.W);

    private Matrix4x4 FromFlat()
    {
        var back =
            Matrix4x4.CreateTranslation(-localPosition)
            * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(localRotation))
            * Matrix4x4.CreateScale(Back(localScale.X), Back(localScale.Y), Back(localScale.Z));
        return Parent is null ? back : Parent.ToLocal * back;

        static float Back(float size) => size == 0 ? 0 : 1 / size;
    }
}
