using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The door to everything authored. A path is the file's place below <c>content/</c> without its extension,
/// and gives the same object every time.
/// </summary>
public static partial class Assets
{
    // Content also loads on other threads: each takes its turn.
    private static readonly Dictionary<string, LoadedFile> loaded = new(StringComparer.Ordinal);

    // What is there already is answered at once, also while another thread reads something large: no frame may wait for that.
    private static readonly ConcurrentDictionary<(string Path, Type Kind), KnownAsset> ready = new();

    /// <summary>
    /// The asset at a path, or null where there is none of this kind. A template is asked for as a <see cref="SceneObject"/>
    /// or as one of the components of its root.
    /// </summary>
    public static T? Load<T>(string path)
        where T : class => (T?)(object?)Load(path, typeof(T));

    /// <summary>The settings that are named after their class.</summary>
    public static T? Load<T>()
        where T : Asset => Load<T>(typeof(T).Name);

    public static EngineObject? Load(string path) => Load<EngineObject>(path);

    /// <summary>Loads on another thread. The task is done as soon as the asset is there, also while the main thread sleeps.</summary>
    public static Task<T?> LoadInBackground<T>(string path)
        where T : class => Beside.Run(() => Load<T>(path));

    /// <inheritdoc cref="LoadInBackground{T}"/>
    public static Task<EngineObject?> LoadInBackground(string path) => LoadInBackground<EngineObject>(path);

    /// <summary>
    /// Lets go of one asset: whoever still holds it sees "none", and the next load reads the file anew.
    /// Templates stay, since what was copied from them may be in use.
    /// </summary>
    public static bool Unload(EngineObject? asset)
    {
        if (!asset.Exists() || asset is SceneObject or Component)
            return false;
        using var turn = Turn.Take();
        foreach (var file in loaded.Values)
            if (file.Forget(asset))
            {
                foreach (var (request, _) in ready)
                    if (request.Path == file.Path)
                        ready.TryRemove(request, out _);
                asset.Retire();
                return true;
            }
        return false;
    }

    /// <summary>
    /// Lets go of all that nothing refers to any more. Settings stay, since the game writes into some.
    /// The memory is collected beside the game, in the next second. Call it between levels.
    /// </summary>
    public static void ReleaseUnused()
    {
        using var turn = Turn.Take();
        foreach (var (request, known) in ready)
            if (!known.Loosen())
                ready.TryRemove(request, out _);
        // The game does not wait for what is being read beside it: that stays, with all that it is made of.
        var unfinished = loaded.Values.Where(static file => file.IsBeingRead).ToList();
        foreach (var (path, file) in loaded)
            if (!file.IsBeingRead && !unfinished.Exists(one => one.Uses(path)) && !file.Loosen())
                loaded.Remove(path);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>A copy of any asset that can be changed alone. A template's copy lives in the scene.</summary>
    public static T Copy<T>(T asset)
        where T : EngineObject =>
        asset switch
        {
            SceneObject template => (T)(object)template.Copy(),
            Component part => (T)(object)part.Copy(),
            _ => (T)ValueCopier.CopyAsset(asset),
        };

    /// <summary>Why a path gives nothing of a kind, and what is near it. Null where all is well, and where a file does not load: that has been told already.</summary>
    public static string? FindFault(string path, Type kind) =>
        ContentFolder.Find(path) is not [var file, ..] ? $"There is no '{path}'.{Similar.Hint(path, ContentFolder.PathsNear(path))}"
        : Load(path, kind) is not null || Load(path) is not { } other || other is ITemplateAsset && !typeof(Asset).IsAssignableFrom(kind) ? null
        : $"{file} is no {kind.Name} but a {other.GetType().Name}.";

    /// <summary>The names of all things of a kind that stand in a folder, "Prefabs/Rooms/", without those of the folders below it.</summary>
    public static IEnumerable<string> NamesIn<T>(string folder)
        where T : class =>
        ContentFolder.Files.Where(file => file.Path == folder + file.Name && Load<T>(file.Path) is not null).Select(static file => file.Name);

    /// <summary>Where something is written, for whoever complains of it: "content/Data/Shop/Data_Shop.yaml:12", without a line where the file has no such key.</summary>
    public static string PlaceOf(string path, string key)
    {
        using var turn = Turn.Take();
        return ContentFolder.Find(path) is not [var file, ..] ? path : Open(file).Tree?.FindBelow(key)?.Place ?? $"{file}";
    }

    /// <inheritdoc cref="PlaceOf(string, string)"/>
    public static string PlaceOf(EngineObject asset, string key)
    {
        using var turn = Turn.Take();
        return loaded.Values.FirstOrDefault(file => file.Holds(asset)) is { } file ? PlaceOf(file.Path, key) : $"{asset}";
    }

    internal static void Reset()
    {
        watcher?.Dispose();
        (watcher, Reloaded) = (null, null);
        using (Turn.TakeAlone())
        {
            ready.Clear();
            loaded.Clear();
        }
        ContentFolder.Reset();
    }

    internal static EngineObject? Load(string path, Type kind)
    {
        // What is being made must know all that it is made of, and its parts may ask for it before it is done.
        bool isPart = LoadedFile.IsAnyMadeHere;
        if (!isPart && ready.TryGetValue((path, kind), out var known) && known.Thing is { } thing)
            return thing;
        using var turn = Turn.Take();
        var asset = Find(path, kind);
        if (asset is not null && !isPart)
            ready[(path, kind)] = new KnownAsset(asset);
        return asset;
    }

    /// <summary>Loads a file, whose faults go to the log. False when nobody can.</summary>
    internal static bool Check(AssetFile file)
    {
        using var turn = Turn.Take();
        return Open(file).Check();
    }

    /// <summary>What the template or settings at a path say, for those who make something else of it.</summary>
    internal static ContentNode? FindTree(string path)
    {
        foreach (var file in ContentFolder.Find(path))
            if (Open(file).Tree is { Tag: null } tree)
                return tree;
        return null;
    }

    /// <summary>What stands in a file under one of its keys: "Liquids/Water.body". Null where that is no text.</summary>
    internal static string? FindValue(string name)
    {
        if (name.LastIndexOf('.') is not (> 0 and var dot))
            return null;
        using var turn = Turn.Take();
        foreach (var file in ContentFolder.Find(name[..dot]))
            if (Open(file).Tree?.Find(name[(dot + 1)..])?.Text is { } value)
                return value;
        return null;
    }

    /// <summary>Something that was read is made of it, as a shader is of what it includes.</summary>
    internal static bool IsPartOfOthers(AssetFile file)
    {
        using var turn = Turn.Take();
        return loaded.Any(other => other.Key != file.Key && other.Value.Uses(file.FullPath));
    }

    /// <summary>Everything that is written as text, before anything is made of it. What cannot be read is left out: it has complained already.</summary>
    internal static IEnumerable<ContentNode> Trees
    {
        get
        {
            foreach (var file in ContentFolder.Files)
            {
                ContentNode? tree;
                using (Turn.Take())
                    tree = Open(file) is { IsBroken: false } readable ? readable.Tree : null;
                if (tree is not null)
                    yield return tree;
            }
        }
    }

    /// <summary>Whoever asks is a part of it: it is not done.</summary>
    internal static bool IsBeingRead(AssetFile file) => Open(file) is { IsBeingRead: true, IsReadElsewhere: false };

    private static EngineObject? Find(string path, Type kind)
    {
        var files = ContentFolder.Find(path);
        foreach (var file in files)
            if (Open(file).As(kind) is { } asset)
                return asset;
        foreach (var file in files)
            if (Open(file).View(kind) is { } view)
                return view;
        return null;
    }

    private static LoadedFile Open(AssetFile file)
    {
        LoadedFile.NoteUse(file.Key);
        if (!loaded.TryGetValue(file.Key, out var open))
            loaded.Add(file.Key, open = new LoadedFile(file));
        return open;
    }
}
