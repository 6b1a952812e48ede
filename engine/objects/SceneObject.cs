namespace Engine;

/// <summary>A named thing in the world or in a template: a place, components, and children.</summary>
public sealed class SceneObject : EngineObject, IPlaced
{
    private readonly List<Component> components = [];
    private List<Transform>? alone;
    private bool isActive = true;

    /// <summary>An empty object in the world, at its parent's origin.</summary>
    public SceneObject(string name, Transform? parent = null)
        : this(name, new Transform(), parent, parent is not null && parent.Owner.IsTemplate) { }

    /// <summary>An object with a place of a special kind, or one that belongs to a template and therefore never lives.</summary>
    internal SceneObject(string name, Transform place, Transform? parent, bool isTemplate)
    {
        Name = name;
        IsTemplate = isTemplate;
        Transform = place;
        place.SetOwner(this);
        components.Add(place);
        place.JoinUnder(parent);
        IsActiveInHierarchy = parent is null || parent.Owner.IsActiveInHierarchy;
        if (parent is not null)
            (Layer, IsEnding) = (parent.Owner.Layer, parent.Owner.IsEnding);
        Lifecycle.Activate(this);
    }

    public Transform Transform { get; }

    /// <summary>Number of a layer, see <see cref="Layers"/>: cameras and physics queries choose by it.</summary>
    public int Layer { get; set; }

    /// <summary>Part of a template: a real tree that can be read and copied, and whose callbacks never run.</summary>
    public bool IsTemplate { get; internal set; }

    /// <summary>The object's own switch.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value)
                return;
            isActive = value;
            Lifecycle.ActivityChanged(this);
        }
    }

    /// <summary>Switched on, and so are all above it.</summary>
    public bool IsActiveInHierarchy { get; internal set; }

    /// <summary>Components as listed; the place comes first.</summary>
    public IReadOnlyList<Component> Components => components;

    public string PathName => Transform.Parent is { } parent ? $"{parent.Owner.PathName}/{Name}" : Name;

    /// <summary>It belongs to no scene: see <see cref="SurviveSceneChanges"/>.</summary>
    public bool SurvivesSceneChange { get; private set; }

    internal bool IsLive => IsActiveInHierarchy && !IsTemplate && !IsEnding && !IsDestroyed;
    internal bool IsDoomed { get; set; }

    /// <summary>What it was copied from stays as long as it lives: who asks for the template meanwhile must not get a second edition with meshes and pictures of its own.</summary>
    internal SceneObject? Original { get; set; }

    /// <summary>The last callbacks run: what they still add or switch on does not come to life.</summary>
    internal bool IsEnding { get; private set; }
    internal List<Transform> RootsList => IsTemplate ? alone ??= [] : World.RootsList;
    internal List<Component> ComponentList => components;

    // ---- components

    /// <summary>Adds a component; on an active object it is created and enabled before this returns.</summary>
    public T Add<T>()
        where T : Component, new()
    {
        var component = new T();
        Attach(component);
        return component;
    }

    public Component Add(Type type)
    {
        if (!typeof(Component).IsAssignableFrom(type) || type.IsAbstract || typeof(Transform).IsAssignableFrom(type))
            throw new ArgumentException($"{type.Name} cannot be added to {this}: it is no component of its own.", nameof(type));
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        return component;
    }

    /// <summary>Takes a component that was made by others: copies and content files fill it in before anybody calls it.</summary>
    internal void Attach(Component component)
    {
        if (IsDestroyed)
            throw new InvalidOperationException($"{this} was destroyed: nothing can be added to it.");
        component.SetOwner(this);
        components.Add(component);
        if (!IsTemplate)
            ServiceSource.Equip(component);
        Lifecycle.Activate(component);
    }

    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    /// <summary>All of them on this object, into a list of the caller's, which is cleared first.</summary>
    public void Get<T>(List<T> found)
        where T : class
    {
        found.Clear();
        foreach (var component in components)
            if (component is T one)
                found.Add(one);
    }

    /// <summary>The first one here or below, parents before children.</summary>
    public T? GetBelow<T>(bool evenInactive = false)
        where T : class
    {
        if (!evenInactive && !IsActiveInHierarchy)
            return null;
        if (Get<T>() is { } here)
            return here;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.Child(i).Owner.GetBelow<T>(evenInactive) is { } below)
                return below;
        return null;
    }

    /// <summary>All of them here and below, parents before children, into a list of the caller's, which is cleared first.</summary>
    public void GetBelow<T>(List<T> found, bool evenInactive = false)
        where T : class
    {
        found.Clear();
        Collect(found, evenInactive);
    }

    /// <summary>The nearest one here or above.</summary>
    public T? GetAbove<T>(bool evenInactive = false)
        where T : class
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if ((evenInactive || at.Owner.IsActiveInHierarchy) && at.Owner.Get<T>() is { } found)
                return found;
        return null;
    }

    internal void Collect<T>(List<T> found, bool evenInactive)
        where T : class
    {
        if (!evenInactive && !IsActiveInHierarchy)
            return;
        foreach (var component in components)
            if (component is T one)
                found.Add(one);
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Owner.Collect(found, evenInactive);
    }

    // ---- the rest

    /// <summary>Puts this object and everything below it on a layer.</summary>
    public void SetLayerBelow(int layer)
    {
        Layer = layer;
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Owner.SetLayerBelow(layer);
    }

    /// <summary>A root that stays when the scene changes.</summary>
    public void SurviveSceneChanges()
    {
        Transform.SetParent(null);
        SurvivesSceneChange = true;
    }

    /// <summary>Sets the switch of an object that does not live yet, so that nobody needs to be told.</summary>
    internal void StartSwitched(bool active)
    {
        isActive = active;
        TakeStateFromParent();
    }

    /// <summary>A tree that was built as a template of its own moves under a parent. Where that one lives, all callbacks that are due run now.</summary>
    internal void Settle(Transform? parent, Vector3? position = null, Quaternion? rotation = null)
    {
        Transform.LeaveSiblings();
        IsTemplate = parent is not null && parent.Owner.IsTemplate;
        Transform.JoinUnder(parent);
        if (position is { } place)
            Transform.Position = place;
        if (rotation is { } turn)
            Transform.Rotation = turn;
        TakeStateFromParent();
        // What is put on an interface is seen by the interface's camera.
        if (Layer == 0 && parent?.Owner is { Layer: not 0 } above && above.GetAbove<Canvas>(evenInactive: true) is not null)
            SetLayerBelow(above.Layer);
        if (!IsTemplate)
            ServiceSource.Equip(this);
        Lifecycle.Activate(this);
    }

    private void TakeStateFromParent()
    {
        var parent = Transform.Parent?.Owner;
        IsActiveInHierarchy = isActive && parent is not { IsActiveInHierarchy: false };
        if (parent is not null)
            (IsTemplate, IsEnding) = (parent.IsTemplate, parent.IsEnding);
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Owner.TakeStateFromParent();
    }

    internal void MarkEnding()
    {
        IsEnding = true;
        foreach (var child in Transform.Children)
            child.Owner.MarkEnding();
    }

    internal void MarkDestroyed() => IsDestroyed = true;

    public override string ToString() => $"'{PathName}'";
}
