namespace Engine;

/// <summary>
/// Copies templates and living objects. References between the parts of the original lead to the parts of the copy; all others stay shared.
/// Authored fields are in place before the first callback.
/// </summary>
public static class Copying
{
    /// <summary>A copy that stands in its parent as the original stands in its own.</summary>
    public static SceneObject Copy(this SceneObject original, Transform? parent = null)
    {
        var copy = TreeCopy.Make(original);
        copy.Settle(parent);
        return copy;
    }

    /// <summary>A copy at a place in the world, whoever its parent is.</summary>
    public static SceneObject Copy(this SceneObject original, Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        var copy = TreeCopy.Make(original);
        copy.Settle(parent, position, rotation);
        return copy;
    }

    /// <summary>Copies the whole object that carries a component, and answers the copy's component.</summary>
    public static T Copy<T>(this T original, Transform? parent = null)
        where T : Component
    {
        // Found first: callbacks of the copy may add and remove components.
        var copy = Counterpart(original, TreeCopy.Make(original.Owner));
        copy.Owner.Settle(parent);
        return copy;
    }

    /// <inheritdoc cref="Copy{T}(T, Transform?)"/>
    public static T Copy<T>(this T original, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : Component
    {
        var copy = Counterpart(original, TreeCopy.Make(original.Owner));
        copy.Owner.Settle(parent, position, rotation);
        return copy;
    }

    private static T Counterpart<T>(T original, SceneObject copy)
        where T : Component
    {
        var originals = original.Owner.Components;
        for (int i = 0; i < originals.Count; i++)
            if (originals[i] == original)
                return (T)copy.Components[i];
        throw new InvalidOperationException($"{original} is being destroyed: it cannot be copied any more.");
    }
}
