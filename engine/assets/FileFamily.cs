using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// A file that stands for many: <c>Icon_[Fruit].yaml</c> is <c>Icon_Apple</c>, <c>Icon_Pear</c> and so on for every <c>Fruit</c> but None,
/// and <c>$Fruit</c> in its text is the one that was asked for.
/// </summary>
internal static partial class FileFamily
{
    /// <summary>Nobody for an ordinary file.</summary>
    public static IEnumerable<AssetFile> MembersOf(AssetFile file)
    {
        if (Brackets().Match(file.Path) is not { Success: true } brackets || ContentTypes.Find(brackets.Groups[1].Value, typeof(Enum)) is not [var kind])
            return [];
        return Enum.GetNames(kind)
            .Where(static name => name != "None")
            .Select(name => new AssetFile(file.Path.Replace(brackets.Value, name, StringComparison.Ordinal), file.FullPath) { Blank = ('$' + kind.Name, name) });
    }

    [GeneratedRegex(@"\[(\w+)\]")]
    private static partial Regex Brackets();
}
