using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;
using static Modules.UiKit.UiScreenResultUnlock;

namespace Kvor.Gui;

/// <summary>A result for which no level has said what it pays: the coins of one star, and nothing to build.</summary>
public sealed class CustomResultUnlockSettings(ISequencer sequencer, ICurrencyService currency) : IResultUnlockSettings
{
    public int CurrentStarsCount { get; } = currency.GetStars();

    public int StarsReward => 0;

    public int CurrentShapeStarsCount => 0;

    public Func<int>? NextShapeStarsCount { get; } = static () => 0;

    public int CoinsReward { get; } = DataHub.Instance.Levels.SettingsMoney.maxMoneyReward;

    public int CoinsRewardMultiplier { get; } = DataHub.Instance.Levels.SettingsMoney.moneyMultiplier;

    public RewardImageSettings? RewardImageSettings { get; } = new();

    public Func<RewardImageSettings>? NextRewardImageSettings { get; } = static () => new RewardImageSettings();

    public bool FirstShowStarsReward => false;

    public StarsRewardType StarsRewardType => StarsRewardType.None;

    public bool FillBuilderRewardSettings => false;

    public Func<int>? GetCurrency { get; } = currency.GetMoney;

    public Action<int>? OnGetStars => null;

    public Action<int>? OnGetCoins { get; } = currency.EarnMoney;

    public Action? OnRewardComplete => null;

    public Action? OnHide { get; } = sequencer.CloseCurrentState;
}
