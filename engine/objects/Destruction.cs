namespace Engine;

/// <summary>Destroys things, usually at the end of the frame.</summary>
public static class Destruction
{
    private static readonly Queue<EngineObject> doomed = new();
    private static readonly List<(double Due, SceneObject Thing)> later = [];

    /// <summary>
    /// Ends a thing when the frame ends, before drawing. From now on no child list and no lookup shows it, though it works until then.
    /// Nothing happens with "none" and with what is gone already.
    /// </summary>
    public static void Destroy(this SceneObject? thing)
    {
        if (!thing.Exists() || thing.IsDoomed)
            return;
        thing.IsDoomed = true;
        thing.Transform.LeaveSiblings();
        doomed.Enqueue(thing);
    }

    /// <inheritdoc cref="Destroy(SceneObject?)"/>
    public static void Destroy(this Component? component)
    {
        if (!component.Exists() || component.IsDoomed)
            return;
        CheckNotTransform(component);
        component.IsDoomed = true;
        component.Owner.ComponentList.Remove(component);
        doomed.Enqueue(component);
    }

    /// <summary>Ends a thing after some scaled seconds.</summary>
    public static void Destroy(this SceneObject? thing, float seconds)
    {
        if (thing.Exists())
            later.Add((Time.PreciseNow + seconds, thing));
    }

    /// <summary>Ends a thing inside this call, its callbacks included.</summary>
    public static void DestroyNow(this SceneObject? thing)
    {
        if (!thing.Exists())
            return;
        if (!thing.IsDoomed)
            thing.Transform.LeaveSiblings();
        thing.IsDoomed = true;
        var tree = Lifecycle.BorrowList();
        thing.Collect(tree, evenInactive: true);
        thing.MarkEnding();
        foreach (var component in tree)
            Lifecycle.Disable(component);
        foreach (var component in tree)
            End(component);
        Bury(thing);
        Lifecycle.GiveBack(tree);
    }

    /// <inheritdoc cref="DestroyNow(SceneObject?)"/>
    public static void DestroyNow(this Component? component)
    {
        if (!component.Exists())
            return;
        CheckNotTransform(component);
        component.Owner.ComponentList.Remove(component);
        component.IsEnding = true;
        Lifecycle.Disable(component);
        End(component);
    }

    /// <summary>The end of a frame: whatever was doomed goes, and so does what these callbacks doom.</summary>
    internal static void Run()
    {
        for (int i = 0; i < later.Count;)
        {
            if (later[i].Due > Time.PreciseNow && later[i].Thing.Exists())
            {
                i++;
                continue;
            }
            later[i].Thing.Destroy();
            later.RemoveAt(i);
        }
        RunDoomed();
    }

    internal static void RunDoomed()
    {
        // One after the other: a last callback may change the scene, and comes here again.
        while (doomed.TryDequeue(out var one))
        {
            if (one is SceneObject thing)
                thing.DestroyNow();
            else
                ((Component)one).DestroyNow();
        }
    }

    internal static void Reset()
    {
        doomed.Clear();
        later.Clear();
    }

    private static void End(Component component)
    {
        if (component.IsDestroyed || component.HasEnded)
            return;
        component.HasEnded = true;
        if (component.WasCreated)
            Lifecycle.Call(component, Callback.Destroyed);
        component.IsRunning = false;
        component.MarkDestroyed();
    }

    /// <summary>Also what the last callbacks may still have added.</summary>
    private static void Bury(SceneObject thing)
    {
        foreach (var component in thing.Components)
        {
            component.IsRunning = false;
            component.MarkDestroyed();
        }
        for (int i = 0; i < thing.Transform.ChildCount; i++)
            Bury(thing.Transform.Child(i).Owner);
        thing.MarkDestroyed();
    }

    private static void CheckNotTransform(Component component)
    {
        if (component is Transform)
            throw new InvalidOperationException($"{component} is the place of its object and cannot go alone. Destroy the object.");
    }
}
