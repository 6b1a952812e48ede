namespace Modules.UiKit;

public interface IRewardTicketsPanelSettings : IScreenSettings
{
    Sprite? RewardSprite { get; }

    int RewardAmount { get; }

    Action? HideCallback { get; }
}

/// <summary>For a popup that hands out tickets.</summary>
public sealed class RewardTicketsPanelSettings : IRewardTicketsPanelSettings
{
    public Sprite? RewardSprite { get; set; }
    public int RewardAmount { get; set; }
    public Action? HideCallback { get; set; }
}
