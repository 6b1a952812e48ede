namespace Modules.UiKit;

/// <summary>Scatters a handful of coins and has them fly to their place.</summary>
public class CoinsFlightController : Component
{
    [Authored] private Transform targetRoot;
    [Authored] private SceneObject coinTemplate;
    [Authored] private Curve flightOutCure;
    [Authored] private float flightOutTime;
    [Authored] private Curve flightCurve;
    [Authored] private float flightTime;
    [Authored] private float scaleTime;
    [Authored] private int flyingCoinsCount;
    [Authored] private float movementRandomSide;

    public CoinsFlightController()
        : this(5) { }

    protected CoinsFlightController(int flyingCoinsCount) => this.flyingCoinsCount = flyingCoinsCount;

    public float AnimationTime => flightOutTime + flightTime;

    public virtual void ProcessCoinsAnimation(Transform startTransform, Action? onFinished)
    {
        var coins = new List<SceneObject>();
        Tween flight = new Sequence();
        for (int i = 0; i < flyingCoinsCount; i++)
        {
            var coin = coinTemplate.Copy(targetRoot);
            coins.Add(coin);
            (coin.Name, coin.IsActive) = ($"Coin{i}", true);
            var place = coin.Transform;
            place.Position = startTransform.Position;
            place.LocalPosition = place.LocalPosition with { Z = 0 };
            place.LocalScale = Vector3.Zero;
            var offset = new Vector3(Chance.Between(-movementRandomSide, movementRandomSide), Chance.Between(-movementRandomSide, movementRandomSide), 0);
            flight = flight
                .At(0, place.ScaleTo(1, scaleTime))
                .At(0, place.LocalMoveTo(place.LocalPosition + offset, flightOutTime, flightOutCure))
                .At(flightOutTime, place.LocalMoveTo(Vector3.Zero, flightTime, flightCurve));
        }
        flight
            .For(this)
            .Unscaled()
            .OnComplete(() => Land(coins, onFinished));
    }

    /// <summary>All are there. They go first, and then whoever waits for them goes on.</summary>
    protected virtual void Land(List<SceneObject> coins, Action? onFinished)
    {
        foreach (var coin in coins)
            coin.OrNone()?.Destroy();
        onFinished?.Invoke();
    }

    /// <summary>A flight that nobody sees any more is over at once.</summary>
    protected override void Disabled() => Tweens.Complete(this);
}
