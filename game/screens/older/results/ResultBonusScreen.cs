using Modules.General;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The older result of a level that was all about money: coins, and on it goes.</summary>
public sealed class ResultBonusScreen : UiScreen
{
    public enum ResultStateType
    {
        None = 0,
        ShowCoinsReward = 1,
        HideCoinsReward = 2,
    }

    [Authored] private CoinsReward reward;

    private ResultStateType resultStateType;

    /// <exception cref="ArgumentOutOfRangeException">It is no state to be in.</exception>
    public void SetResultState(ResultStateType stateType)
    {
        resultStateType = stateType;
        switch (stateType)
        {
            case ResultStateType.ShowCoinsReward:
                reward.Show();
                break;
            case ResultStateType.HideCoinsReward:
                reward.Pay(static () => GameManager.InstanceIfExist?.Sequencer?.CloseCurrentState());
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(stateType), stateType, "A result shows coins, or pays them.");
        }
    }

    protected override void OnShow()
    {
        base.OnShow();
        var money = DataHub.Instance.Levels.SettingsMoney;
        reward.Begin(money.bonusMoneyReward, money.bonusMoneyMultiplier);
        SetResultState(ResultStateType.ShowCoinsReward);
    }

    protected override void Enabled()
    {
        base.Enabled();
        reward.Button.OnSkipButtonClick += Pay;
        reward.Button.OnRewardedVideoButtonShow += OnVideoShown;
    }

    protected override void Disabled()
    {
        reward.Button.OnSkipButtonClick -= Pay;
        reward.Button.OnRewardedVideoButtonShow -= OnVideoShown;
        base.Disabled();
    }

    private void Pay()
    {
        if (resultStateType != ResultStateType.HideCoinsReward)
            SetResultState(ResultStateType.HideCoinsReward);
    }

    private void OnVideoShown(CancellableRewardVideoButton button, AdActionResultType result)
    {
        if (result == AdActionResultType.Success && resultStateType == ResultStateType.ShowCoinsReward)
            reward.AddExtra(Pay);
    }
}
