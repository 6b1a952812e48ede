namespace Modules.UiKit;

public interface IPopupUnlockSettings : IScreenSettings
{
    Sprite? RewardSprite { get; }

    /// <summary>A template that is copied into the popup.</summary>
    SceneObject? RewardObject { get; }

    /// <summary>Makes the reward below a given parent. It wins over the template.</summary>
    Func<Transform, SceneObject>? RewardObjectFactory { get; }

    string? RewardObjectAnimatorStateName { get; }

    /// <summary>What players call it; empty for money.</summary>
    string RewardName { get; }

    /// <summary>Shown when it is more than one.</summary>
    int RewardAmount { get; }

    Action? OnScreenHide { get; }
}

public sealed class PopupUnlockSettings : IPopupUnlockSettings
{
    public Sprite? RewardSprite { get; set; }
    public SceneObject? RewardObject { get; set; }
    public Func<Transform, SceneObject>? RewardObjectFactory { get; set; }
    public string? RewardObjectAnimatorStateName { get; set; }
    public string RewardName { get; set; } = "";
    public int RewardAmount { get; set; }
    public Action? OnScreenHide { get; set; }

    /// <summary>A picture stands in for what has no figure.</summary>
    public static PopupUnlockSettings For(Reward reward, Action? onScreenHide) =>
        new()
        {
            RewardName = reward.DisplayName,
            RewardAmount = reward.Amount,
            RewardObject = reward.PreviewObject,
            RewardSprite = reward.PreviewObject is null ? reward.Icon : null,
            OnScreenHide = onScreenHide,
        };
}

public interface INewItemUnlockPanelSettings : IScreenSettings
{
    SceneObject? RewardObject { get; }

    Action? HideCallback { get; }
}

/// <summary>For panels that show one new thing.</summary>
public sealed class NewItemUnlockPanelSettings : INewItemUnlockPanelSettings
{
    public SceneObject? RewardObject { get; set; }
    public Action? HideCallback { get; set; }
}
