namespace Engine;

/// <summary>Everything that lives: the roots of the running scene and those that survive it.</summary>
public static class World
{
    private static readonly List<Transform> roots = [];

    public static IReadOnlyList<Transform> Roots => roots;

    internal static List<Transform> RootsList => roots;

    /// <summary>The first active component of a kind, in the order of the hierarchy.</summary>
    public static T? First<T>(bool evenInactive = false)
        where T : class
    {
        foreach (var root in roots)
            if (root.Owner.GetBelow<T>(evenInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All of a kind, in the order of the hierarchy, into a list of the caller's, which is cleared first.</summary>
    public static void All<T>(List<T> found, bool evenInactive = false)
        where T : class
    {
        found.Clear();
        foreach (var root in roots)
            root.Owner.Collect(found, evenInactive);
    }

    /// <summary>The first active object with a name.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var root in roots)
            if (Find(root, name) is { } found)
                return found;
        return null;
    }

    /// <summary>Ends the running scene, all its callbacks included, and then builds the next one. What survives scene changes stays.</summary>
    public static void ChangeScene(Action build)
    {
        Clear(keepSurvivors: true);
        build();
    }

    /// <summary>Destroys everything in order, as at the end of the game.</summary>
    public static void Clear(bool keepSurvivors = false)
    {
        // Callbacks may take other roots with them or bring new ones: look afresh each time.
        for (int i = 0; i < roots.Count;)
        {
            var root = roots[i].Owner;
            if (keepSurvivors && root.SurvivesSceneChange)
                i++;
            else
                root.DestroyNow();
        }
        // What was to go at the end of this frame belongs to the old scene as well.
        Destruction.RunDoomed();
    }

    private static SceneObject? Find(Transform at, string name)
    {
        if (!at.Owner.IsActiveInHierarchy)
            return null;
        if (at.Owner.Name == name)
            return at.Owner;
        for (int i = 0; i < at.ChildCount; i++)
            if (Find(at.Child(i), name) is { } found)
                return found;
        return null;
    }
}
