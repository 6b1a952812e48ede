namespace Engine;

/// <summary>One copying of an object tree: who became whom.</summary>
internal sealed class TreeCopy
{
    // A callback of a fresh copy may copy something else, and content also loads on other threads.
    [ThreadStatic]
    private static TreeCopy? spare;

    private readonly Dictionary<EngineObject, EngineObject> counterparts = [];
    private readonly List<(Component From, Component To)> components = [];

    /// <summary>The copy is a template of its own until it settles somewhere.</summary>
    public static SceneObject Make(SceneObject original)
    {
        if (original is null)
            throw new ArgumentNullException(nameof(original), "There is nothing to copy: the template is missing or did not load, which the log tells.");
        if (!original.Exists())
            throw new InvalidOperationException($"{original} was destroyed: it cannot be copied.");
        var run = spare ?? new TreeCopy();
        spare = null;
        var copy = run.Build(original, null);
        copy.Original = original.IsTemplate ? original : original.Original;
        foreach (var (from, to) in run.components)
        {
            (from as IAuthored)?.BeforeSaving();
            AuthoredFields.Copier(from.GetType())(from, to, run);
            (to as IAuthored)?.AfterLoading();
        }
        run.counterparts.Clear();
        run.components.Clear();
        spare = run;
        return copy;
    }

    /// <summary>
    /// Copies what has never been copied, and forgets it. The code for it is compiled meanwhile, beside the game:
    /// the first real copy costs a frame no more than the next.
    /// </summary>
    public static void CompileFor(SceneObject template)
    {
        if (IsNew(template))
            Make(template);
    }

    private static bool IsNew(SceneObject tree) =>
        tree.Components.Any(static component => AuthoredFields.IsNew(component.GetType())) || tree.Transform.Children.Any(static child => IsNew(child.Owner));

    /// <summary>What a reference of the original must be in the copy: a part of the tree, or the same as before.</summary>
    public object? Counterpart(object? reference) =>
        reference is EngineObject thing && counterparts.TryGetValue(thing, out var copy) ? copy : reference;

    private SceneObject Build(SceneObject original, Transform? parent)
    {
        var place = (Transform)New(original.Transform);
        place.StandLike(original.Transform);
        var copy = new SceneObject(original.Name, place, parent, isTemplate: true) { Layer = original.Layer };
        copy.StartSwitched(original.IsActive);
        counterparts.Add(original, copy);
        for (int i = 1; i < original.Components.Count; i++)
        {
            var component = New(original.Components[i]);
            component.IsEnabled = original.Components[i].IsEnabled;
            copy.Attach(component);
        }
        for (int i = 0; i < original.Transform.ChildCount; i++)
            Build(original.Transform.Child(i).Owner, place);
        return copy;
    }

    private Component New(Component original)
    {
        var copy = (Component)Activator.CreateInstance(original.GetType(), nonPublic: true)!;
        counterparts.Add(original, copy);
        components.Add((original, copy));
        return copy;
    }
}
