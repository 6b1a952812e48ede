using Modules.General;

namespace Modules.UiKit;

/// <summary>What the player has, and coins that fly there.</summary>
public class MoneyWidget : Component
{
    private const float BounceScale = 1.1f;
    private const float BounceSeconds = 0.09f;

    [Authored] private Label moneyText;
    [Authored] private Transform bounceRoot;
    [Authored] private Image currencyIcon;
    [Authored] private UiSoundPlayer? flightSoundPlayer;
    [Authored] private CanvasRect? visualMoneyTemplate;
    [Authored] private int visualMoneyCount = 8;
    [Authored] private float appearDuration = 0.5f;
    [Authored] private float flightDuration = 0.5f;

    /// <summary>How far the coins fan out, in units of the canvas.</summary>
    [Authored] private float radiusAppearMoney = 120;

    private readonly List<SceneObject> coins = [];
    private Tween? bounceTween;
    private Tween? flightMoneySequence;

    /// <summary>The sum when the coins on their way have arrived; nothing where the label says it already.</summary>
    private int? afterFlight;

    public event Action? OnFlightStart;
    public event Action? OnFlightEnd;

    /// <summary>The label says it, and nobody else keeps it.</summary>
    public virtual int MoneyCount
    {
        get => moneyText.Text.ParseInt(0);
        set => moneyText.Text = $"{value}";
    }

    /// <summary>Seconds until the first coin is all but there: it hurries at first and then glides in.</summary>
    protected float FirstArrival => appearDuration + flightDuration * 0.4f;

    public virtual void Initialize(int count) => MoneyCount = count;

    public virtual void SetValueWithBounce(int value)
    {
        MoneyCount = value;
        if (!bounceTween.IsActive)
            bounceTween = bounceRoot.ScaleTo(BounceScale, BounceSeconds, Ease.Linear).Then(bounceRoot.ScaleTo(1, BounceSeconds, Ease.Linear)).Unscaled().EndsWith(this);
    }

    /// <summary>Coins fly there first, and then they are counted.</summary>
    public virtual void SetValueAfterFlight(int value, Transform appearRoot)
    {
        CreateVisualMoney(appearRoot, 0);
        afterFlight = value;
    }

    /// <param name="count">0: as many as the widget is made for.</param>
    public virtual void CreateVisualMoney(Transform appearRoot, int count)
    {
        EndFlight();
        // Before everything on the way, as the widget itself.
        var from = appearRoot.Position with { Z = Transform.Position.Z };
        Tween burst = new Sequence();
        int number = visualMoneyTemplate is null ? 0 : count > 0 ? count : visualMoneyCount;
        for (int i = 0; i < number; i++)
            burst = burst.With(Fly(MakeCoin(from), from).Delayed(DelayOf(i)));
        flightMoneySequence = burst
            .At(appearDuration, () => flightSoundPlayer?.Play())
            .Unscaled()
            .EndsWith(this)
            .OnStart(() => OnFlightStart.Raise())
            .OnComplete(() =>
            {
                coins.Clear();
                int? sum = afterFlight;
                afterFlight = null;
                OnFlightEnd.Raise();
                if (sum is { } value)
                    SetValueWithBounce(value);
            });
    }

    /// <summary>How much later than the first a coin comes.</summary>
    protected virtual float DelayOf(int coin) => 0;

    protected override void Destroyed()
    {
        bounceTween.Kill();
        EndFlight();
    }

    /// <summary>The coins of a flight that is cut short go with it.</summary>
    private void EndFlight()
    {
        afterFlight = null;
        flightMoneySequence.Kill();
        foreach (var coin in coins)
            coin.OrNone()?.Destroy();
        coins.Clear();
    }

    private CanvasRect MakeCoin(Vector3 from)
    {
        var coin = visualMoneyTemplate!.Copy(Transform);
        coins.Add(coin.Owner);
        coin.Owner.IsActive = true;
        if (coin.Get<Image>() is { } image)
        {
            image.Sprite = currencyIcon.Sprite;
            coin.Size = ((CanvasRect)currencyIcon.Transform).Size;
        }
        coin.Position = from;
        coin.LocalScale = Vector3.Zero;
        return coin;
    }

    private Sequence Fly(CanvasRect coin, Vector3 from) =>
        coin.ScaleTo(1, appearDuration, Ease.OutQuart)
            .With(coin.MoveTo(from + Chance.InBall() * radiusAppearMoney, appearDuration, Ease.OutQuart))
            .Then(coin.MoveTo(currencyIcon.Transform.Position, flightDuration, Ease.OutQuart))
            .Then(coin.Owner.Destroy);
}
