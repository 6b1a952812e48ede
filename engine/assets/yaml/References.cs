namespace Engine;

/// <summary>What a text means where a thing is expected: a part of the same template, or an asset by its path.</summary>
internal static class References
{
    public static object Find(ContentNode node, Type type, SceneObject? from)
    {
        string path = node.Text!;
        bool mayBePart = type == typeof(SceneObject) || type.IsInterface || typeof(Component).IsAssignableFrom(type);
        if (mayBePart && from is not null && Parts.Find(from, node) is { } part)
            return type == typeof(SceneObject) ? part : part.Get(type) ?? throw new ContentFault(node, $"The part '{path}' has no {type.Name}.");
        if (Assets.Load(path, type) is { } asset)
            return asset;
        if (ContentFolder.Find(path) is [var file, ..])
            throw Broken(node, file, type);
        string where = mayBePart && from is not null ? "no part of this template and no asset" : "no asset";
        throw new ContentFault(node, $"'{path}' is {where}.{Similar.Hint(path, ContentFolder.PathsNear(path))}");
    }

    /// <summary>What gives nothing of this kind, although there is a file.</summary>
    public static ContentFault Broken(ContentNode node, AssetFile file, Type kind) =>
        Assets.Load(file.Path) is { } other ? new ContentFault(node, $"{file} is no {kind.Name} but a {other.GetType().Name}.")
        : Assets.IsBeingRead(file) ? new ContentFault(node, $"{file} needs this file, too. Only templates may refer to each other.")
        : new ContentFault(node, $"{file} does not load: see its own errors.") { IsSecond = true };
}
