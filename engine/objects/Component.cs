namespace Engine;

/// <summary>
/// A piece of behaviour or data on a scene object. Override what you need of the callbacks; an error thrown by one is logged and ends only that callback.
/// </summary>
public abstract class Component : EngineObject, IPlaced
{
    private SceneObject? owner;
    private bool isEnabled = true;

    /// <summary>The object that carries this component. It is set before any callback and stays known after the end.</summary>
    public SceneObject Owner =>
        owner
        ?? throw new InvalidOperationException(
            $"A {GetType().Name} was made with 'new'. Add it to a scene object with Add<{GetType().Name}>()."
        );

    public Transform Transform => Owner.Transform;

    /// <summary>That of the object.</summary>
    public override string Name
    {
        get => owner?.Name ?? "";
        set => Owner.Name = value;
    }

    /// <summary>The component's own switch. It works only while its object is active, too: see <see cref="IsRunning"/>.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            isEnabled = value;
            if (owner is not null)
                Lifecycle.Refresh(this);
        }
    }

    /// <summary>Enabled on an active object: between <see cref="Enabled"/> and <see cref="Disabled"/>.</summary>
    public bool IsRunning { get; internal set; }
    internal bool WasCreated { get; set; }
    internal bool WasStarted { get; set; }
    internal bool IsDoomed { get; set; }

    /// <summary>Its very last callback has begun: whoever ends it from there does not call it again.</summary>
    internal bool HasEnded { get; set; }

    /// <summary>Its last callbacks run: nothing enables it any more.</summary>
    internal bool IsEnding { get; set; }

    /// <summary>Everything is switched on that it takes to run.</summary>
    internal bool CanRun => isEnabled && WasCreated && !IsEnding && !IsDestroyed && Owner.IsLive;

    internal long CreationNumber { get; set; }

    internal void SetOwner(SceneObject carrier) => owner = carrier;

    internal void MarkDestroyed() => IsDestroyed = true;

    // ---- what the engine calls

    /// <summary>Once, when the object first is active, inside the call that copied, added or activated it. Parent, siblings and authored fields are in place.</summary>
    protected internal virtual void Created() { }

    /// <summary>Strictly in pairs with <see cref="Disabled"/>: subscribe here, unsubscribe there.</summary>
    protected internal virtual void Enabled() { }

    /// <summary>Once, before the first step or update, when everything that came with it has been created and enabled.</summary>
    protected internal virtual void Started() { }

    /// <summary>Every physics step; <see cref="Time.Frame"/> is then the step's length.</summary>
    protected internal virtual void Step() { }

    protected internal virtual void Update() { }

    /// <summary>After tweens and animators have moved things.</summary>
    protected internal virtual void LateUpdate() { }

    protected internal virtual void Disabled() { }

    protected internal virtual void Destroyed() { }

    // ---- the neighbours

    /// <summary>The first component of this kind on the same object. Derived classes and interfaces count.</summary>
    public T? Get<T>()
        where T : class => Owner.Get<T>();

    /// <summary>The first one here or below, parents before children.</summary>
    public T? GetBelow<T>(bool evenInactive = false)
        where T : class => Owner.GetBelow<T>(evenInactive);

    /// <summary>All of them here and below, into a list of the caller's, which is cleared first.</summary>
    public void GetBelow<T>(List<T> found, bool evenInactive = false)
        where T : class => Owner.GetBelow(found, evenInactive);

    /// <summary>The nearest one here or above.</summary>
    public T? GetAbove<T>(bool evenInactive = false)
        where T : class => Owner.GetAbove<T>(evenInactive);

    public override string ToString() => owner is null ? GetType().Name : $"{GetType().Name} on '{owner.PathName}'";
}
