using Kvor.Services;
using Modules.General;
using Modules.UiKit;

/// <summary>What the result of a level shows here: its stars, and coins that a film multiplies. The stars buy nothing.</summary>
public sealed class CustomResultUnlockSettings(ISequencer sequencer, ICurrencyService currency) : IResultUnlockSettings
{
    public int CurrentStarsCount { get; } = currency.GetStars();

    public required int StarsReward { get; init; }

    public int CurrentShapeStarsCount => 1;

    public Func<int>? NextShapeStarsCount { get; } = static () => 1;

    public required int CoinsReward { get; init; }

    public RewardImageSettings? RewardImageSettings => null;

    public Func<RewardImageSettings>? NextRewardImageSettings => null;

    public required int CoinsRewardMultiplier { get; init; }

    public bool FirstShowStarsReward => false;

    public StarsRewardType StarsRewardType => StarsRewardType.Builder;

    public bool FillBuilderRewardSettings => true;

    public Func<int>? GetCurrency { get; } = currency.GetMoney;

    public Action<int>? OnGetStars => null;

    public required Action<int>? OnGetCoins { get; init; }

    public Action? OnRewardComplete { get; } = static () => CustomDebug.Log("OnRewardComplete");

    public Action? OnHide { get; } = sequencer.CloseCurrentState;
}
