namespace Engine;

/// <summary>A content file and what was made of it.</summary>
internal sealed partial class LoadedFile(AssetFile file)
{
    /// <summary>What is being made on this thread.</summary>
    [ThreadStatic]
    private static LoadedFile? current;

    private readonly HashSet<string> uses = [];
    private readonly Dictionary<Type, EngineObject> views = [];
    private readonly List<(Type? View, WeakReference Thing)> loose = [];
    private EngineObject? asset;
    private ContentNode? tree;
    private bool isTreeWanted;
    private bool wasRead;
    private int reader;

    private AssetReader? Reader => readers.Value.GetValueOrDefault(file.Extension.ToLowerInvariant());

    public bool IsBeingRead { get; private set; }

    /// <summary>Another thread is in the middle of it, beside the game that asks.</summary>
    public bool IsReadElsewhere => IsBeingRead && reader != Environment.CurrentManagedThreadId && MainThread.IsCurrent;

    /// <summary>What a text of values says, before anything is made of it.</summary>
    public ContentNode? Tree
    {
        get
        {
            isTreeWanted = true;
            return file.Extension == ContentText.Extension ? tree ??= ContentText.Parse(file) : null;
        }
    }

    /// <summary>The asset itself, or a component of a template's root.</summary>
    public EngineObject? As(Type kind)
    {
        Read();
        if (kind.IsInstanceOfType(asset))
            return asset;
        if (typeof(Asset).IsAssignableFrom(kind) || Template is not { } template)
            return null;
        return kind == typeof(SceneObject) ? template : template.Get(kind);
    }

    /// <summary>This thread is in the middle of making an asset.</summary>
    public static bool IsAnyMadeHere => current is not null;

    /// <summary>Remembers a file that the asset in the making depends on.</summary>
    public static void NoteUse(string fullPath) => current?.uses.Add(fullPath);

    public bool Holds(EngineObject thing) => asset == thing;

    public bool Uses(string fullPath) => fullPath == file.FullPath || uses.Contains(fullPath);

    public bool IsOnDisk => File.Exists(file.FullPath);

    public bool IsBroken => wasRead && asset is null && loose.Count == 0;

    public string Path => file.Path;

    /// <summary>
    /// Reads the file again. Whoever holds the asset holds the new edition, but for templates: their copies live on as they are.
    /// Where the file is broken now, the old edition stays.
    /// </summary>
    public bool Renew()
    {
        TakeHold();
        var old = asset;
        (asset, tree, wasRead) = (null, null, false);
        Read();
        if (asset is null)
        {
            asset = old;
            return false;
        }
        if (old is not (null or SceneObject) && old.GetType() == asset.GetType())
        {
            old.Become(asset);
            asset = old;
        }
        foreach (var (kind, view) in views)
            if (Reader?.View(asset, kind) is { } fresh)
                view.Become(fresh);
        return true;
    }

    public bool Check()
    {
        Read();
        _ = Template;
        return file.Extension == ContentText.Extension || Reader is not null;
    }

    public EngineObject? View(Type kind)
    {
        Read();
        if (asset is null || views.TryGetValue(kind, out var known) || Reader?.View(asset, kind) is not { } view)
            return asset is null ? null : views.GetValueOrDefault(kind);
        Name(view);
        return views[kind] = view;
    }

    /// <summary>False where it has made no such thing. Otherwise it is read anew: an asset and its views are made of one another.</summary>
    public bool Forget(EngineObject thing)
    {
        if (loose.Exists(one => one.Thing.Target == thing))
            TakeHold();
        if (asset != thing && !views.ContainsValue(thing))
            return false;
        views.Clear();
        (asset, wasRead) = (null, false);
        return true;
    }

    /// <summary>Holds everything but settings so lightly that it goes when nobody else holds it. False when all has gone already.</summary>
    public bool Loosen()
    {
        (written, wasWritten) = (null, false);
        // Others are made of some texts again and again. Most are asked for once.
        if (!isTreeWanted)
            tree = null;
        isTreeWanted = false;
        if (loose.Count > 0)
            return loose.Exists(static one => one.Thing.IsAlive);
        if (asset is null or Asset)
            return true;
        loose.Add((null, new WeakReference(asset)));
        foreach (var (kind, view) in views)
            loose.Add((kind, new WeakReference(view)));
        views.Clear();
        asset = null;
        return true;
    }

    /// <summary>Somebody asks for it again: what is still there stays.</summary>
    private void TakeHold()
    {
        if (loose.Count == 0)
            return;
        foreach (var (kind, thing) in loose)
            if (thing.Target is EngineObject alive)
            {
                if (kind is null)
                    asset = alive;
                else
                    views[kind] = alive;
            }
        loose.Clear();
        wasRead = asset is not null;
    }
}
