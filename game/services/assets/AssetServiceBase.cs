namespace Kvor.Services;

/// <summary>Loads by path. Where nothing is stored at a path, the answer is nothing.</summary>
public abstract class AssetServiceBase(TemplatePool? pool = null)
{
    protected const string TemplatesRoot = "Prefabs/";
    protected const string TexturesRoot = "Textures/";

    public SceneObject? LoadTemplate(string path)
    {
        if (pool is null)
            return Assets.Load<SceneObject>(path);
        if (!pool.TryGet(path, out var template) && Assets.Load<SceneObject>(path) is { } loaded)
            pool.TryAdd(path, template = loaded);
        return template;
    }

    public Sprite? LoadSprite(string path) => Assets.Load<Sprite>(path);
}
