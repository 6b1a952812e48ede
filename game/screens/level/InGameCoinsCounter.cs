using Quellan.Data;

namespace Kvor.Gui;

public sealed class InGameCoinsCounter : InGameFakeCounter
{
    private const float Swelling = 1.22f;
    private const float SwellingSeconds = 0.12f;

    [Authored] private Label moneyLabel;

    /// <summary>Where coins arrive.</summary>
    [Authored] private CanvasRect flyTarget;

    public override Vector2 FlyTarget => AtHome(flyTarget.Position);

    public override void Earn() => Increase(DataHub.Instance.Levels.SettingsMoney.coinMoneyReward);

    protected override void UpdateGraphics() => moneyLabel.Text = MoneyFormat.GetString(Value);

    protected override void ShowIncreaseAnimation(int increment)
    {
        Transform.LocalScale = new Vector3(Swelling);
        this.ScaleTo(1, SwellingSeconds, Ease.OutQuad).EndsWith(this);
        Hide();
    }
}
