using static Modules.UiKit.UiScreenResultUnlock;

namespace Modules.UiKit;

/// <summary>What the result of a level shows and pays.</summary>
public interface IResultUnlockSettings : IScreenSettings
{
    /// <summary>Stars that the player had before.</summary>
    int CurrentStarsCount { get; }

    /// <summary>Earned by this level.</summary>
    int StarsReward { get; }

    /// <summary>How many stars the next prize costs.</summary>
    int CurrentShapeStarsCount { get; }

    /// <summary>The same for the one after it.</summary>
    Func<int>? NextShapeStarsCount { get; }

    int CoinsReward { get; }

    RewardImageSettings? RewardImageSettings { get; }

    Func<RewardImageSettings>? NextRewardImageSettings { get; }

    /// <summary>What a watched film makes of the coins.</summary>
    int CoinsRewardMultiplier { get; }

    /// <summary>The stars come before the coins.</summary>
    bool FirstShowStarsReward { get; }

    StarsRewardType StarsRewardType { get; }

    /// <summary>The next building says itself what it costs.</summary>
    bool FillBuilderRewardSettings { get; }

    Func<int>? GetCurrency { get; }

    /// <summary>Stars that come, or that a prize costs.</summary>
    Action<int>? OnGetStars { get; }

    /// <summary>Takes the coins that are to be paid, once.</summary>
    Action<int>? OnGetCoins { get; }

    /// <summary>The player has seen what his stars have won.</summary>
    Action? OnRewardComplete { get; }

    /// <summary>The player has seen enough.</summary>
    Action? OnHide { get; }
}

public partial class UiScreenResultUnlock
{
    /// <summary>What a player's stars are for.</summary>
    public enum StarsRewardType
    {
        None = 0,

        /// <summary>The next building of the town.</summary>
        Builder = 1,

        /// <summary>A thing that is given at once.</summary>
        Content = 2,
    }

    /// <summary>A prize before and after.</summary>
    public sealed record RewardImageSettings(Sprite? RewardImage = null, Sprite? RewardBackImage = null);
}

/// <inheritdoc cref="IResultUnlockSettings"/>
public sealed class ResultUnlockSettings : IResultUnlockSettings
{
    public int CurrentStarsCount { get; set; }
    public int StarsReward { get; set; }
    public int CurrentShapeStarsCount { get; set; }
    public Func<int>? NextShapeStarsCount { get; set; }
    public int CoinsReward { get; set; }
    public RewardImageSettings? RewardImageSettings { get; set; }
    public Func<RewardImageSettings>? NextRewardImageSettings { get; set; }
    public int CoinsRewardMultiplier { get; set; }
    public bool FirstShowStarsReward { get; init; }
    public StarsRewardType StarsRewardType { get; init; } = StarsRewardType.Builder;
    public bool FillBuilderRewardSettings { get; init; } = true;
    public Func<int>? GetCurrency { get; set; }
    public Action<int>? OnGetStars { get; set; }
    public Action<int>? OnGetCoins { get; set; }
    public Action? OnRewardComplete { get; set; }
    public Action? OnHide { get; set; }
}
