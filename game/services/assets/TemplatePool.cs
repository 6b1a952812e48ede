using System.Diagnostics.CodeAnalysis;

namespace Kvor.Services;

/// <summary>Templates that somebody keeps at hand, by their paths.</summary>
public sealed class TemplatePool
{
    private readonly Dictionary<string, SceneObject> pool = [];

    public bool TryGet(string path, [NotNullWhen(true)] out SceneObject? template) => pool.TryGetValue(path, out template);

    public bool TryAdd(string path, SceneObject template) => pool.TryAdd(path, template);

    public void UnloadAll()
    {
        foreach (var template in pool.Values)
            Assets.Unload(template);
        pool.Clear();
    }
}
