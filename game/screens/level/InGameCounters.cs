using Quellan.Data;

namespace Kvor.Gui;

public sealed class InGameCoinsCounter : InGameFakeCounter
{
    [Authored] private Label moneyLabel;

    protected override int Worth => DataHub.Instance.Levels.SettingsMoney.coinMoneyReward;

    protected override void UpdateGraphics(int value) => moneyLabel.Text = $"{value}";
}

/// <summary>No more than a chest room takes.</summary>
public sealed class InGameKeysCounter : InGameFakeCounter
{
    [Authored] private Label keysLabel;

    protected override int Worth => 1;

    protected override int Most => 3;

    protected override void UpdateGraphics(int value) => keysLabel.Text = $"{value}";
}
