using Kvor.Services;

namespace Kvor.Gui;

/// <summary>Shows what the player has, and notices every change by itself.</summary>
public sealed class AutomaticMoneyCounter : Component
{
    private const float CountSeconds = 0.3f;

    [Authored] private Label moneyLabel;
    [Authored] private CoinsFlightController? flightController;

    /// <summary>Where new coins come from.</summary>
    [Authored] private Transform? flyAnimationRoot;

    [Service] private ICurrencyService currencyService;
    [Service] private ISoundsService soundsService;

    private Vector3 initialLocalScale;
    private int savedAmount;

    public event Action<AutomaticMoneyCounter>? AnimationFinished;

    public void SetFlyAnimationRoot(Transform? root) => flyAnimationRoot = root;

    public bool IsAnimating() => Tweens.Any(this) || flightController?.IsAnimating() == true;

    public void SetAmount(int newAmount, bool shouldAnimate)
    {
        Tweens.Kill(this);
        int old = savedAmount;
        savedAmount = newAmount;
        if (!shouldAnimate)
        {
            moneyLabel.Text = MoneyFormat.GetString(newAmount);
            return;
        }
        if (old < newAmount)
        {
            soundsService.Play("money_flying");
            if (flightController is not null && flyAnimationRoot is not null)
            {
                // More may have come or gone while they fly.
                flightController.ProcessCoinsAnimation(flyAnimationRoot, () => Count(old, savedAmount));
                return;
            }
        }
        Count(old, newAmount);
    }

    protected override void Created() => initialLocalScale = Transform.LocalScale;

    protected override void Enabled() => SetAmount(currencyService.GetMoney(), shouldAnimate: false);

    protected override void Update()
    {
        if (currencyService.GetMoney() is var money && money != savedAmount)
            SetAmount(money, shouldAnimate: true);
    }

    protected override void Destroyed() => Tweens.Kill(this);

    private void Count(int from, int to)
    {
        Tweens.Kill(this);
        Transform.LocalScale = initialLocalScale;
        // Never quite the same bounce.
        float strength = Chance.Between(0.4f, 1f);
        Transform
            .ScaleTo(initialLocalScale + new Vector3(0.28f, 0.14f, 0) * strength, 0.18f * strength, Ease.OutQuint)
            .Then(Transform.ScaleTo(initialLocalScale, 0.09f * strength, Ease.InQuint))
            .At(0, Tween.Value((float)from, to, CountSeconds, count => moneyLabel.Text = MoneyFormat.GetString((int)count), Ease.Linear))
            .Unscaled()
            .For(this)
            .EndsWith(this)
            .OnComplete(() => AnimationFinished.Raise(this));
    }
}
