using Modules.General;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The older result of a level that was all about money: coins, and on it goes.</summary>
public sealed class ResultBonusScreen : UiScreen
{
    [Authored]
    private CoinsReward reward;

    private bool isPaying;

    protected override void OnShow()
    {
        base.OnShow();
        isPaying = false;
        var money = DataHub.Instance.Levels.SettingsMoney;
        reward.Begin(money.bonusMoneyReward, money.bonusMoneyMultiplier);
        reward.Show();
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
        if (isPaying)
            return;
        isPaying = true;
        reward.Pay(static () => GameManager.InstanceIfExist?.Sequencer?.CloseCurrentState());
    }

    private void OnVideoShown(CancellableRewardVideoButton button, AdActionResultType result)
    {
        if (result == AdActionResultType.Success && !isPaying)
            reward.AddExtra(Pay);
    }
}
