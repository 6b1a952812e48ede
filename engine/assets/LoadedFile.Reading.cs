namespace Engine;

/// <summary>How a file becomes an asset, and settings a template.</summary>
internal sealed partial class LoadedFile
{
    private static readonly Lazy<Dictionary<string, AssetReader>> readers = new(FindReaders);

    /// <summary>What settings have written as a template.</summary>
    private SceneObject? written;
    private bool wasWritten;

    private SceneObject? Template
    {
        get
        {
            if (asset is ITemplateAsset plan && !wasWritten)
            {
                wasWritten = true;
                written = (SceneObject?)Make(() => ReadValues(plan.WriteTemplate().ToNode(file)));
            }
            return asset as SceneObject ?? written;
        }
    }

    private void Read()
    {
        if (IsReadElsewhere)
            Turn.WaitWhile(static file => file.IsReadElsewhere, this);
        TakeHold();
        if (wasRead)
            return;
        wasRead = true;
        (written, wasWritten) = (null, false);
        uses.Clear();
        asset = Make(() => Tree is { } values ? ReadValues(values, root => asset = root) : Reader?.Read(file));
    }

    private EngineObject? Make(Func<EngineObject?> make)
    {
        (IsBeingRead, reader) = (true, Environment.CurrentManagedThreadId);
        var outer = current;
        current = this;
        EngineObject? made;
        try
        {
            made = make();
            Name(made);
            if (outer is null && made is SceneObject template && !MainThread.IsCurrent)
            {
                TreeCopy.CompileFor(template);
                Rehearsal.Add(template);
            }
        }
        catch (Exception fault)
        {
            // Once: a broken picture must not fill the log, and the game goes on as if it were missing.
            made = null;
            if (fault is ContentFaults { Faults: var all })
                foreach (var one in all)
                    Tell(one);
            else
                Tell(fault);
        }
        (IsBeingRead, current) = (false, outer);
        return made;
    }

    /// <param name="begun">Gets a template as soon as it exists.</param>
    private EngineObject? ReadValues(ContentNode values, Action<SceneObject>? begun = null)
    {
        var faults = new List<ContentFault>();
        var reader = new ValueReader(faults);
        EngineObject? made = null;
        reader.Try(values, () =>
            made = values.Tag is null ? new TemplateReader(faults).Read(values, file.Name, begun: begun) : (EngineObject?)reader.Read(values, typeof(EngineObject))
        );
        return faults.Count == 0 ? made : throw new ContentFaults(faults);
    }

    private void Tell(Exception fault)
    {
        string text = fault is ContentFault ? fault.Message : $"{file} does not load: {fault.Message}";
        if (fault is SecondFault or ContentFault { IsSecond: true })
            Log.Warning(text);
        else
            Log.Error(text);
    }

    private void Name(EngineObject? thing)
    {
        if (thing is { Name: "" })
            thing.Name = file.Name;
    }

    private static Dictionary<string, AssetReader> FindReaders()
    {
        var found = new Dictionary<string, AssetReader>();
        foreach (var type in ContentTypes.Below(typeof(AssetReader)))
        {
            var reader = (AssetReader)Activator.CreateInstance(type)!;
            foreach (string extension in reader.Extensions)
                if (!found.TryAdd(extension, reader))
                    throw new InvalidOperationException(
                        $"{type.Name} and {found[extension].GetType().Name} both read '{extension}'. One of them must let go."
                    );
        }
        return found;
    }
}
