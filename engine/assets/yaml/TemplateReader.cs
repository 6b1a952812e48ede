using System.Reflection;

namespace Engine;

/// <summary>
/// Builds a template out of a content file. Keys with a capital letter are components, the others say what the object is and where.
/// The whole tree is built before any field is filled in, so that references may lead anywhere.
/// </summary>
internal sealed class TemplateReader(List<ContentFault> faults)
{
    private static readonly string[] keys = ["from", "with", "name", "layer", "active", "children", "parameters"];

    /// <summary>Who is being built inside whom.</summary>
    [ThreadStatic]
    private static Stack<string>? nesting;

    private readonly List<(Component Component, ContentNode Fields)> unfilled = [];
    private readonly ValueReader values = new(faults);

    /// <param name="parameters">What the one that nests the file says about it.</param>
    /// <param name="begun">Gets the root as soon as it exists, since templates may refer to each other.</param>
    public SceneObject Read(ContentNode root, string name, IReadOnlyDictionary<string, ContentNode>? parameters = null, Action<SceneObject>? begun = null)
    {
        root = Parameters.Fill(root, parameters ?? Parameters.None);
        (nesting ??= new Stack<string>()).Push(root.File.Path);
        SceneObject template;
        try
        {
            template = Build(root, name, null, begun);
        }
        finally
        {
            nesting.Pop();
        }
        foreach (var (component, fields) in unfilled)
        {
            var reader = new ValueReader(faults, component.Owner);
            reader.Try(fields, () => reader.Fill(component, fields, (key, value) => TakeSwitch(component, key, value)));
        }
        return template;
    }

    private SceneObject Build(ContentNode node, string name, Transform? parent, Action<SceneObject>? begun = null)
    {
        if (!node.IsEmpty && node.Entries is null)
            throw new ContentFault(node, "An object is expected here: a map of its components, its place and its children.");
        IReadOnlyDictionary<string, ContentNode> given = Parameters.None;
        var made = node.Find("from") is { } from ? Nest(from, node, parent, out given) : new SceneObject(name, PlaceFor(node, parent), parent, isTemplate: true);
        made.Name = name;
        begun?.Invoke(made);
        Change(made, node, given);
        return made;
    }

    private void Change(SceneObject made, ContentNode node, IReadOnlyDictionary<string, ContentNode> given)
    {
        foreach (string key in made.Transform.ContentKeys)
            if (!given.ContainsKey(key) && node.Find(key) is { } value)
                values.Try(value, () => made.Transform.Take(key, new ContentValue(value, values)));
        foreach (var (key, value) in Entries(node))
            if (!given.ContainsKey(key.Text ?? ""))
                values.Try(value, () => Take(made, key, value));
    }

    /// <summary>Puts another template in, which then may be changed.</summary>
    private SceneObject Nest(ContentNode from, ContentNode node, Transform? parent, out IReadOnlyDictionary<string, ContentNode> given)
    {
        string path = from.Text ?? "";
        var tree = Assets.FindTree(path) ?? throw new ContentFault(from, $"There is no template '{path}'.{Similar.Hint(path, ContentFolder.PathsNear(path))}");
        if (nesting!.Contains(path))
            throw new ContentFault(from, $"'{path}' would stand inside itself: {string.Join(" in ", nesting)}.");
        given = Parameters.Given(tree, node);
        SceneObject made;
        if (given.Count > 0 || Assets.IsBeingRead(tree.File))
            made = new TemplateReader(faults).Read(tree, "", given);
        else if (Assets.Load<SceneObject>(path) is { } template)
            made = TreeCopy.Make(template);
        else
            throw References.Broken(from, tree.File, typeof(SceneObject));
        if (parent is not null)
            made.Settle(parent);
        return made;
    }

    private void Take(SceneObject made, ContentNode key, ContentNode value)
    {
        string name = key.Text ?? "";
        switch (name)
        {
            case "name":
                made.Name = (string)Scalars.Read(value, typeof(string));
                break;
            case "active":
                made.StartSwitched((bool)Scalars.Read(value, typeof(bool)));
                break;
            case "layer":
                int layer = Layers.Find(value.Text ?? "");
                if (layer < 0)
                    throw new ContentFault(value, $"There is no layer '{value.Text}'.{Similar.Hint(value.Text ?? "", Layers.Names)}");
                made.SetLayerBelow(layer);
                break;
            case "children":
                foreach (var (child, content) in Entries(value))
                    values.Try(content, () => Build(content, child.Text ?? "", made.Transform));
                break;
            case "with":
                foreach (var (part, changes) in Entries(value))
                    values.Try(changes, () => Change(Parts.FindBelow(made, part), changes, Parameters.None));
                break;
            case [>= 'A' and <= 'Z', ..]:
                AddComponents(made, key, value);
                break;
            default:
                if (!keys.Contains(name) && !made.Transform.ContentKeys.Contains(name))
                    throw new ContentFault(key, $"An object has no '{name}'.{Similar.Hint(name, keys.Concat(made.Transform.ContentKeys))}");
                break;
        }
    }

    /// <summary>A list stands for several components of the same class.</summary>
    private void AddComponents(SceneObject made, ContentNode key, ContentNode value)
    {
        var type = ComponentClass(key);
        if (typeof(Transform).IsAssignableFrom(type))
            return;
        var old = made.Components.Where(component => component.GetType() == type).ToList();
        var all = value.Items ?? [value];
        for (int i = 0; i < all.Count; i++)
            unfilled.Add((i < old.Count ? old[i] : made.Add(type), all[i]));
    }

    private static bool TakeSwitch(Component component, ContentNode key, ContentNode value)
    {
        if (key.Text != "enabled")
            return false;
        component.IsEnabled = (bool)Scalars.Read(value, typeof(bool));
        return true;
    }

    /// <summary>The place is of the class that a key names (<c>CanvasRect:</c>) or a component needs, or else like the parent's.</summary>
    private static Transform PlaceFor(ContentNode node, Transform? parent)
    {
        var type = parent?.GetType() ?? typeof(Transform);
        foreach (var (key, _) in node.Entries ?? [])
            if (key.Text is [>= 'A' and <= 'Z', ..] name && ContentTypes.Find(name, typeof(Component)) is [var named])
                type = typeof(Transform).IsAssignableFrom(named) ? named : named.GetCustomAttribute<NeedsPlaceAttribute>()?.Place ?? type;
        return (Transform)Activator.CreateInstance(type)!;
    }

    private static Type ComponentClass(ContentNode key) =>
        ContentTypes.Find(key.Text!, typeof(Component)) switch
        {
            [var one] when !one.IsAbstract => one,
            [] or [_] => throw new ContentFault(
                key,
                $"There is no component '{key.Text}'.{Similar.Hint(key.Text!, ContentTypes.Below(typeof(Component)).Select(static type => type.Name))}"
            ),
            var many => throw new ContentFault(key, $"'{key.Text}' is the name of several components. Write one of: {ContentTypes.FullNames(many)}."),
        };

    private static IReadOnlyList<(ContentNode Key, ContentNode Value)> Entries(ContentNode node) =>
        node.IsEmpty ? [] : node.Entries ?? throw new ContentFault(node, "Names with what belongs to them are expected here.");
}
