using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Knows whom anybody can ask for: whoever is named by a content file or by the code. Names may be put together:
/// "Textures/Pipes/Sign_$liquid" in a file, "Prefabs/Rooms/Marks/" and a value in the code.
/// </summary>
internal sealed partial class NamedContent
{
    private readonly HashSet<string> inFiles = new(StringComparer.Ordinal);
    private readonly List<Regex> patterns = [];

    /// <summary>Texts of the code, and the names of its values.</summary>
    private readonly HashSet<string> inCode = new(StringComparer.Ordinal);

    /// <summary>Those of them that lead into a folder.</summary>
    private readonly List<string> ways = [];

    public NamedContent()
    {
        foreach (string text in Assets.Trees.SelectMany(static tree => tree.Texts).Select(static node => node.Text!))
            if (text.Contains('$') && text.Contains('/'))
                patterns.Add(new Regex($"^{Parameter().Replace(Regex.Escape(text), ".*")}$"));
            else
                inFiles.Add(text);
        foreach (var assembly in ContentTypes.Assemblies)
            inCode.UnionWith(TextsOf(assembly));
        inCode.UnionWith(ContentTypes.Below(typeof(Enum)).SelectMany(Enum.GetNames));
        ways.AddRange(inCode.Where(static text => text.IndexOf('/') is > 0 and var cut && cut < text.Length - 1));
    }

    public bool Has(AssetFile file) =>
        inFiles.Contains(file.Path)
        || inCode.Contains(file.Path)
        // "Liquids/" and a value.
        || file.Path.IndexOf('/') is > 0 and var cut && inCode.Contains(file.Path[..(cut + 1)]) && inCode.Contains(file.Path[(cut + 1)..])
        // Settings are named after their class.
        || ContentTypes.Find(file.Path, typeof(object)).Count > 0
        || ways.Exists(way => $"/{file.Path}".Contains($"/{way}", StringComparison.Ordinal))
        || patterns.Exists(pattern => pattern.IsMatch(file.Path))
        || Assets.IsPartOfOthers(file)
        // Plans are found in their folder.
        || Assets.Load(file.Path) is ITemplateAsset;

    private static List<string> TextsOf(Assembly assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly.Location));
        var reader = file.GetMetadataReader();
        var texts = new List<string>();
        for (var at = MetadataTokens.UserStringHandle(1); !at.IsNil; at = reader.GetNextHandle(at))
            texts.Add(reader.GetUserString(at));
        return texts;
    }

    [GeneratedRegex(@"\\\$\w+")]
    private static partial Regex Parameter();
}
