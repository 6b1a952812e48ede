using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Coins come one after another, are counted up as they arrive, and are felt. What is paid is counted down at once.</summary>
public sealed class CustomMoneyWidget : MoneyWidget
{
    private const float StepSeconds = 0.01f;
    private const float CountSeconds = 0.4f;
    private const float HapticSeconds = 0.2f;

    [Service] private IVibrationService vibrations;

    private int sum;

    /// <summary>What it will say when all has been counted.</summary>
    public override int MoneyCount
    {
        get => sum;
        set => base.MoneyCount = sum = value;
    }

    public override void SetValueWithBounce(int value)
    {
        float arrival = value > sum ? FirstArrival : 0;
        int shown = base.MoneyCount;
        sum = value;
        Tweens.Kill(Transform);
        vibrations.PlayVibration(HapticType.LightImpact, HapticSeconds);
        Transform
            .ScaleTo(new Vector3(1.1f, 1.1f, 1), 0.2f, Ease.OutQuint)
            .Then(Transform.ScaleTo(1, 0.1f, Ease.InQuint))
            .At(0, Tween.Value(shown, (float)value, CountSeconds, count => base.MoneyCount = (int)count, Ease.Linear))
            .Delayed(arrival)
            .Unscaled()
            .For(Transform)
            .EndsWith(this)
            .OnComplete(() => base.MoneyCount = value);
    }

    public override void SetValueAfterFlight(int value, Transform appearRoot)
    {
        CreateVisualMoney(appearRoot, 0);
        SetValueWithBounce(value);
    }

    protected override float DelayOf(int coin) => coin * StepSeconds;
}
