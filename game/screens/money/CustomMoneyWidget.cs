using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Coins come one after another, are counted up, and are felt.</summary>
public sealed class CustomMoneyWidget : MoneyWidget
{
    private const float StepSeconds = 0.01f;
    private const float CountSeconds = 0.4f;
    private const float HapticSeconds = 0.2f;

    [Service]
    private IVibrationService vibrations;

    public override void SetValueWithBounce(int value)
    {
        int from = MoneyCount;
        Tweens.Kill(Transform);
        vibrations.PlayVibration(HapticType.LightImpact, HapticSeconds);
        new Sequence()
            .Wait(0.7f)
            .Then(Transform.ScaleTo(new Vector3(1.1f, 1.1f, 1), 0.2f, Ease.OutQuint))
            .Then(Transform.ScaleTo(1, 0.1f, Ease.InQuint))
            .At(0.9f, Tween.Value(from, (float)value, CountSeconds, count => MoneyCount = (int)count, Ease.Linear))
            .Wait(0.15f)
            .Unscaled()
            .For(Transform)
            .EndsWith(this)
            .OnComplete(() => MoneyCount = value);
    }

    protected override float DelayOf(int coin) => coin * StepSeconds;
}
