using YamlDotNet.Core;
using YamlDotNet.Core.Events;

namespace Engine;

/// <summary>Reads the text of a content file into nodes.</summary>
internal static class ContentText
{
    public const string Extension = ".yaml";

    public static ContentNode Parse(AssetFile file)
    {
        using var text = new StringReader(file.ReadText());
        var parser = new Parser(text);
        try
        {
            parser.Consume<StreamStart>();
            if (parser.Accept<StreamEnd>(out _))
                return new ContentNode(file, 1) { Text = "" };
            parser.Consume<DocumentStart>();
            var root = new Run(file, parser).Read();
            parser.Consume<DocumentEnd>();
            return parser.Accept<StreamEnd>(out _) ? root : throw new ContentFault(root, "A file holds one thing: what stands below '---' belongs into a file of its own.");
        }
        catch (YamlException fault)
        {
            throw new ContentFault(new ContentNode(file, (int)fault.Start.Line), $"This is no YAML: {fault.Message}");
        }
        catch (InvalidOperationException)
        {
            // The parser loses its way at the end of such a file, and says nothing about it.
            throw new ContentFault(new ContentNode(file, (int)(parser.Current?.Start.Line ?? 1)), "A bracket is opened here or above, and never closed.");
        }
    }

    private sealed class Run(AssetFile file, IParser parser)
    {
        /// <summary>Far deeper than any tree of the game; without a limit a file of brackets would overflow the stack.</summary>
        private const int DeepestNesting = 200;

        private readonly Dictionary<AnchorName, ContentNode> anchors = [];
        private int depth;

        public ContentNode Read()
        {
            if (parser.TryConsume<AnchorAlias>(out var alias))
                return anchors.TryGetValue(alias.Value, out var named) ? named : throw new YamlException(alias.Start, alias.End, $"nothing is named '&{alias.Value}'");
            var start = parser.Consume<NodeEvent>();
            var node = new ContentNode(file, (int)start.Start.Line) { Tag = start.Tag.IsEmpty ? null : start.Tag.Value.TrimStart('!') };
            if (++depth > DeepestNesting)
                throw new ContentFault(node, $"More than {DeepestNesting} things stand inside one another here. Is a bracket left open?");
            node = start switch
            {
                Scalar scalar => node with { Text = scalar.Value, IsQuoted = scalar.Style is not ScalarStyle.Plain },
                SequenceStart => node with { Items = ReadItems() },
                MappingStart => node with { Entries = ReadEntries() },
                _ => throw new YamlException(start.Start, start.End, "a value was expected"),
            };
            if (!start.Anchor.IsEmpty)
                anchors[start.Anchor] = node;
            depth--;
            return node;
        }

        private List<ContentNode> ReadItems()
        {
            var items = new List<ContentNode>();
            while (!parser.TryConsume<SequenceEnd>(out _))
                items.Add(Read());
            return items;
        }

        private List<(ContentNode Key, ContentNode Value)> ReadEntries()
        {
            var entries = new List<(ContentNode Key, ContentNode Value)>();
            while (!parser.TryConsume<MappingEnd>(out _))
            {
                var key = Read();
                if (key.Text is not null && entries.FirstOrDefault(entry => entry.Key.Text == key.Text).Key is { } first)
                    throw new ContentFault(key, $"'{key.Text}' is written twice: the first stands in line {first.Line}.");
                entries.Add((key, Read()));
            }
            return entries;
        }
    }
}
