namespace Engine;

/// <summary>
/// A shape in the 2-D world; depth counts only for the order in which a pointer finds it. Solid ones hold up liquid and whatever else falls,
/// triggers only tell. A shape belongs to the nearest <see cref="FlatBody"/> on its object or above; without one it is scenery.
/// </summary>
public abstract class FlatCollider : Component
{
    private int measuredVersion;
    private bool isStale = true;

    [field: Authored] public bool IsTrigger { get; set; }

    /// <summary>How it holds back what slides along it: 0 is ice. Of two that touch, the smoother one counts more.</summary>
    [field: Authored] public float Friction { get; set; } = 0.4f;

    /// <summary>How much speed is left after a blow: 0 nothing, 1 all.</summary>
    [field: Authored] public float Bounce { get; set; }

    /// <summary>The body that carries it, as of the last physics step or question.</summary>
    public FlatBody? Body { get; private set; }

    internal FlatShape Shape { get; } = new();

    /// <summary>Does anybody on its object want reports?</summary>
    internal bool HasListener { get; private set; }

    /// <summary>Falls and flows by itself.</summary>
    internal bool IsLoose => Body is { IsLoose: true };

    protected internal override void Enabled()
    {
        isStale = true;
        FindBody();
        FlatPhysics.Join(this);
    }

    protected internal override void Disabled() => FlatPhysics.Leave(this);

    /// <summary>Measures anew where the object was moved or the shape changed since the last time.</summary>
    internal void Refresh()
    {
        var place = Transform;
        if (!isStale && place.Version == measuredVersion)
            return;
        Measure(Shape, place.ToWorld);
        measuredVersion = place.Version;
        isStale = false;
    }

    internal void FindBody()
    {
        Body = null;
        for (var at = Transform; at is not null && Body is null; at = at.Parent)
            if (at.Owner.Get<FlatBody>() is { IsRunning: true } body)
                Body = body;
    }

    internal void FindListeners()
    {
        HasListener = false;
        foreach (var component in Owner.ComponentList)
            HasListener |= component is ICollisionListener or IFlatTriggerListener;
    }

    private protected abstract void Measure(FlatShape shape, in Matrix4x4 toWorld);

    private protected void MarkStale() => isStale = true;
}
