namespace Modules.General;

/// <summary>Marks a template whose copies are used again.</summary>
public sealed class PoolableObject : Component
{
    internal SceneObject? Template { get; set; }
}

/// <summary>Makes and destroys objects, and keeps those that are marked with <see cref="PoolableObject"/> for the next time.</summary>
public static class ObjectPoolController
{
    private static readonly Dictionary<SceneObject, Stack<SceneObject>> resting = [];

    static ObjectPoolController() => Runtime.AlsoReset(resting.Clear);

    public static SceneObject Instantiate(SceneObject template, Vector3 position, Quaternion rotation)
    {
        if (template.Get<PoolableObject>() is null)
            return template.Copy(position, rotation);
        while (resting.TryGetValue(template, out var parked) && parked.TryPop(out var rested))
        {
            // A change of the scene takes resting ones along; of one that went to rest while its parent was destroyed, only the shell is left.
            if (!rested.Exists() || !rested.Get<PoolableObject>().Exists())
            {
                rested.Destroy();
                continue;
            }
            (rested.Transform.Position, rested.Transform.Rotation) = (position, rotation);
            rested.IsActive = true;
            return rested;
        }
        var copy = template.Copy(position, rotation);
        if (copy.Get<PoolableObject>() is { } mark)
            mark.Template = template;
        return copy;
    }

    /// <summary>Puts a pooled object to rest. Any other is destroyed; its children stay, since they may be pooled.</summary>
    public static void Destroy(SceneObject? obj)
    {
        if (!obj.Exists())
            return;
        if (obj.Get<PoolableObject>() is not { Template: { } template })
        {
            CustomDebug.LogWarning($"{obj} is not pooled and was destroyed.");
            obj.Transform.DetachChildren();
            obj.Destroy();
            return;
        }
        if (!obj.IsActive)
            return;
        obj.Transform.SetParent(null);
        obj.IsActive = false;
        if (!resting.TryGetValue(template, out var parked))
            resting[template] = parked = new Stack<SceneObject>();
        parked.Push(obj);
    }
}
