namespace Engine;

/// <summary>What content names by a path is there, also where it is only looked for when a player gets that far.</summary>
internal sealed class PathsRule : ContentRule
{
    public override IEnumerable<string> FindFaults()
    {
        var folders = ContentFolder.Files.Select(static file => file.Path[..(file.Path.IndexOf('/') + 1)]).ToHashSet();
        return Assets.Trees.SelectMany(static tree => tree.Texts).Where(IsMissing).Select(static node => $"{node.Place}: {Assets.FindFault(node.Text!, typeof(EngineObject))}");

        bool IsMissing(ContentNode node) =>
            node.Text is { } text
            && text.IndexOf('/') is > 0 and var cut
            && folders.Contains(text[..(cut + 1)])
            && !text.Contains('$')
            && ContentFolder.Find(text).Count == 0
            && Assets.FindValue(text) is null;
    }
}
