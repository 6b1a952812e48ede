using Modules.General;

namespace Modules.Builder;

/// <summary>A kind of trophy.</summary>
public sealed class TrophyData
{
    public string Title { get; init; } = "";

    /// <summary>Its templates, the first level first.</summary>
    public List<AssetLink> Levels { get; init; } = [];
}
