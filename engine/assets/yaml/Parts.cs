namespace Engine;

/// <summary>Finds the part of a template that a reference names.</summary>
internal static class Parts
{
    /// <summary>
    /// The nearest object of that name: first below the one that asks, then below its parent, and so on.
    /// More of the path ("Left/Socket") tells apart those of the same name; "." is the object itself, ".." its parent.
    /// </summary>
    public static SceneObject? Find(SceneObject from, ContentNode reference)
    {
        string path = reference.Text!;
        if (path == ".")
            return from;
        if (path == "..")
            return from.Transform.Parent?.Owner;
        for (var within = from.Transform; within is not null; within = within.Parent)
            if (Nearest(within, reference) is { } found)
                return found;
        return null;
    }

    /// <summary>A part that must be there.</summary>
    public static SceneObject FindBelow(SceneObject whole, ContentNode reference) =>
        Nearest(whole.Transform, reference)
        ?? throw new ContentFault(reference, $"{whole} has no part '{reference.Text}'.{Similar.Hint(reference.Text ?? "", NamesBelow(whole.Transform))}");

    private static SceneObject? Nearest(Transform within, ContentNode reference)
    {
        var found = new List<SceneObject>();
        Search(within, reference.Text!.Split('/'), found);
        if (found.Count < 2)
            return found.FirstOrDefault();
        string all = string.Join(", ", found.Select(static one => one.PathName));
        throw new ContentFault(reference, $"There are {found.Count} parts '{reference.Text}': {all}. Write more of the path.");
    }

    private static IEnumerable<string> NamesBelow(Transform place) => place.Children.SelectMany(static child => NamesBelow(child).Prepend(child.Owner.Name));

    /// <summary>All that are equally near, level by level.</summary>
    private static void Search(Transform within, string[] names, List<SceneObject> found)
    {
        List<Transform> level = [within];
        while (level.Count > 0 && found.Count == 0)
        {
            found.AddRange(level.Where(place => Fits(place, names)).Select(static place => place.Owner));
            level = [.. level.SelectMany(static place => place.Children)];
        }
    }

    private static bool Fits(Transform? place, string[] names)
    {
        for (int i = names.Length - 1; i >= 0; i--, place = place.Parent)
            if (place is null || place.Owner.Name != names[i])
                return false;
        return true;
    }
}
