namespace Modules.UiKit;

/// <summary>What the result of a level shows and pays.</summary>
public sealed class ResultUnlockSettings : IScreenSettings
{
    /// <summary>Earned by this level.</summary>
    public int StarsReward { get; set; }

    /// <summary>Those that the player had before.</summary>
    public int CurrentStarsCount { get; set; }

    /// <summary>How many stars the next prize costs.</summary>
    public int CurrentShapeStarsCount { get; set; }

    public Func<int>? NextShapeStarsCount { get; set; }

    public int CoinsReward { get; set; }

    /// <summary>What a watched film makes of the coins.</summary>
    public int CoinsRewardMultiplier { get; set; }

    public Func<int>? GetCurrency { get; set; }

    public Action<int>? OnGetStars { get; set; }

    /// <summary>Takes the coins that are to be paid, once.</summary>
    public Action<int>? OnGetCoins { get; set; }

    public Action? OnRewardComplete { get; set; }

    /// <summary>The player has seen enough.</summary>
    public Action? OnHide { get; set; }
}
