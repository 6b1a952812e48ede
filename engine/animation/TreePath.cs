namespace Engine;

/// <summary>Finds things below an object by their names: "Head/Hat". The first name may stand at any depth.</summary>
internal static class TreePath
{
    public static SceneObject? Find(SceneObject root, string path)
    {
        if (path == ".")
            return root;
        var at = root;
        foreach (string name in path.Split('/'))
        {
            at = Child(at, name) ?? (at == root ? Below(at, name) : null);
            if (at is null)
                return null;
        }
        return at;
    }

    private static SceneObject? Child(SceneObject parent, string name)
    {
        foreach (var child in parent.Transform.Children)
            if (child.Owner.Name == name)
                return child.Owner;
        return null;
    }

    private static SceneObject? Below(SceneObject parent, string name)
    {
        foreach (var child in parent.Transform.Children)
            if ((Child(child.Owner, name) ?? Below(child.Owner, name)) is { } found)
                return found;
        return null;
    }
}
