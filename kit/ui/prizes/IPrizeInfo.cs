using Modules.General;

namespace Modules.UiKit;

/// <summary>Something to win.</summary>
public interface IPrizeInfo
{
    string Id { get; }

    Sprite? Icon { get; }

    SceneObject? PreviewObject { get; }
}

/// <summary>A prize as it is authored. Its pictures are loaded when somebody asks for them.</summary>
public sealed class PrizeInfo : IPrizeInfo
{
    [Authored] private string id = "";
    [Authored] private AssetLink? icon;
    [Authored] private AssetLink? previewObject;

    public string Id => id;

    public Sprite? Icon => icon?.GetSprite();

    public SceneObject? PreviewObject => previewObject?.GetAsset() as SceneObject;

    public static implicit operator PrizeInfo(string id) => new() { id = id };
}

/// <summary>A prize of which no more is known than its id.</summary>
public sealed record SimplePrizeInfo(string Id) : IPrizeInfo
{
    public Sprite? Icon { get; init; }

    public SceneObject? PreviewObject { get; init; }
}
