using Modules.General;

namespace Modules.Builder;

public enum ItemGroupVfxType
{
    None = 0,

    /// <summary>Marks the plot while the player chooses.</summary>
    Spot = 1,

    /// <summary>Another look was picked.</summary>
    Switch = 2,

    /// <summary>It is built.</summary>
    Get = 3,
}

/// <summary>The effects of building, for each shape of a plot.</summary>
public sealed class BuilderVfxData : ScriptableSingleton<BuilderVfxData>
{
    [Authored] private Dictionary<string, Dictionary<ItemGroupVfxType, SceneObject>> vfx = [];

    public string[] VfxKeys => [.. vfx.Keys];

    public SceneObject? Get(string key, ItemGroupVfxType type) => vfx.GetValueOrDefault(key)?.GetValueOrDefault(type);

    /// <summary>A new one at its place; none where this shape has no such effect.</summary>
    public SceneObject? GetInstantiated(ItemGroupVfxAnchor anchor, ItemGroupVfxType type) => Get(anchor.Shape, type)?.Copy(anchor.Anchor);
}
