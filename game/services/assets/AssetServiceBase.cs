namespace Kvor.Services;

/// <summary>Loads by path. Where nothing is stored at a path, the answer is nothing.</summary>
public abstract class AssetServiceBase(TemplatePool? pool = null)
{
    protected const string TemplatesRoot = "Prefabs/";
    protected const string TexturesRoot = "Textures/";

    /// <summary>Somebody asked for a path where nothing of that kind is.</summary>
    internal static event Action<string, Type>? Missed;

    public SceneObject? LoadTemplate(string path)
    {
        if (pool is not null && pool.TryGet(path, out var pooled))
            return pooled;
        var template = Load<SceneObject>(path);
        if (template is not null)
            pool?.TryAdd(path, template);
        return template;
    }

    public Sprite? LoadSprite(string path) => Load<Sprite>(path);

    private static T? Load<T>(string path)
        where T : EngineObject
    {
        var asset = Assets.Load<T>(path);
        if (asset is null)
            Missed.Raise(path, typeof(T));
        return asset;
    }
}
