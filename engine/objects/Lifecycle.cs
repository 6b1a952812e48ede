namespace Engine;

/// <summary>Decides when components are created, enabled, disabled and destroyed, and calls them.</summary>
internal static class Lifecycle
{
    private static readonly Stack<List<Component>> spareLists = new();
    private static readonly List<Component> startsPending = [];
    private static readonly List<Component> starting = [];
    private static long created;

    // ---- on and off

    /// <summary>A whole tree has come to life: all are created, parents first, and then all enabled in the same order.</summary>
    public static void Activate(SceneObject root)
    {
        if (!root.IsLive)
            return;
        var tree = BorrowList();
        root.Collect(tree, evenInactive: false);
        foreach (var component in tree)
            Create(component);
        foreach (var component in tree)
            Refresh(component);
        GiveBack(tree);
    }

    public static void Activate(Component component)
    {
        Create(component);
        Refresh(component);
    }

    /// <summary>The switch of an object or of one above it was turned.</summary>
    public static void ActivityChanged(SceneObject root)
    {
        bool active = root.IsActive && (root.Transform.Parent is not { } parent || parent.Owner.IsActiveInHierarchy);
        if (active == root.IsActiveInHierarchy)
            return;
        if (active)
        {
            SetActivity(root, true);
            Activate(root);
            return;
        }
        var tree = BorrowList();
        root.Collect(tree, evenInactive: false);
        SetActivity(root, false);
        foreach (var component in tree)
            Refresh(component);
        GiveBack(tree);
    }

    public static void CheckMove(SceneObject child, Transform? parent)
    {
        if (parent is not null && parent.Owner.IsTemplate != child.IsTemplate)
            throw new InvalidOperationException($"{child} cannot move between a template and the world. Copy the template.");
    }

    /// <summary>Enables or disables a component when its own switch or its object's say so.</summary>
    public static void Refresh(Component component)
    {
        if (component.CanRun == component.IsRunning)
            return;
        if (component.IsRunning)
        {
            Disable(component);
            return;
        }
        component.IsRunning = true;
        Call(component, Callback.Enabled);
        if (component.IsRunning)
        {
            if (component.WasStarted)
                Rosters.Add(component);
            else
                startsPending.Add(component);
        }
    }

    public static void Disable(Component component)
    {
        if (!component.IsRunning)
            return;
        component.IsRunning = false;
        Call(component, Callback.Disabled);
        component.StopRoutines();
    }

    private static void Create(Component component)
    {
        if (component.WasCreated || component.IsDestroyed || !component.Owner.IsLive)
            return;
        component.WasCreated = true;
        component.CreationNumber = ++created;
        Call(component, Callback.Created);
    }

    private static void SetActivity(SceneObject at, bool active)
    {
        at.IsActiveInHierarchy = active;
        for (int i = 0; i < at.Transform.ChildCount; i++)
        {
            var child = at.Transform.Child(i).Owner;
            if (child.IsActive)
                SetActivity(child, active);
        }
    }

    // ---- the frame

    /// <summary>Starts what was enabled since the last time. What these starts create waits for the next time.</summary>
    public static void StartPending()
    {
        if (startsPending.Count == 0)
            return;
        starting.AddRange(startsPending);
        startsPending.Clear();
        foreach (var component in starting)
        {
            if (!component.IsRunning || component.WasStarted)
                continue;
            component.WasStarted = true;
            Call(component, Callback.Started);
            if (component.IsRunning)
                Rosters.Add(component);
        }
        starting.Clear();
    }

    public static void Step() => Rosters.Step();

    public static void Update() => Rosters.Update();

    public static void LateUpdate() => Rosters.LateUpdate();

    public static void Call(Component component, Callback callback)
    {
        try
        {
            switch (callback)
            {
                case Callback.Created:
                    component.Created();
                    break;
                case Callback.Enabled:
                    component.Enabled();
                    break;
                case Callback.Started:
                    component.Started();
                    break;
                case Callback.Disabled:
                    component.Disabled();
                    break;
                case Callback.Destroyed:
                    component.Destroyed();
                    break;
            }
        }
        catch (Exception fault)
        {
            Log.Exception(fault, component);
        }
    }

    public static void Reset()
    {
        startsPending.Clear();
        starting.Clear();
        Rosters.Reset();
    }

    // Callbacks create and destroy others, so these walks nest: each takes a list of its own.
    internal static List<Component> BorrowList() => spareLists.TryPop(out var list) ? list : [];

    internal static void GiveBack(List<Component> list)
    {
        list.Clear();
        spareLists.Push(list);
    }
}

internal enum Callback
{
    Created,
    Enabled,
    Started,
    Disabled,
    Destroyed,
}
