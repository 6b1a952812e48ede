using Quellan.Data;

/// <summary>Sends carts to their stops, the next one when the last is full, and counts what they are worth.</summary>
public sealed class CartsController : Component
{
    /// <summary>A full cart is looked at for a moment.</summary>
    private const float RestSeconds = 0.3f;

    private readonly List<CoinsCart> carts = [];
    private readonly CartsProgressCounter progressCounter = new();
    private float cartsSpeed;
    private Transform startPoint = null!; // all three come with Initialize
    private Transform endPoint = null!;
    private Transform[] cartsTargetPoints = [];
    private int currentCartIndex = -1;
    private bool canSpawnCarts;

    /// <summary>One rolls in.</summary>
    public event Action? OnCartCame;

    /// <summary>The first coin is in it.</summary>
    public event Action? OnCartBegun;

    public event Action<int>? OnCartFilled;

    /// <summary>The last one is full.</summary>
    public event Action? OnFinalCartStopped;

    /// <summary>Those that are to be seen, the oldest first.</summary>
    public IReadOnlyList<CoinsCart> Carts => carts;

    /// <summary>Where coins fall into them.</summary>
    public List<Collider> CartsColliders => carts.ConvertAll(static cart => cart.Collider);

    /// <summary>Of all that have been counted.</summary>
    public int LevelReward => progressCounter.LevelProgress;

    /// <param name="speed">In units a second.</param>
    public void Initialize(float speed, Transform startPoint, Transform endPoint, Transform[] targetPoints) =>
        (cartsSpeed, this.startPoint, this.endPoint, cartsTargetPoints) = (speed, startPoint, endPoint, targetPoints);

    public void StartCartsSpawn()
    {
        canSpawnCarts = true;
        SpawnCart();
    }

    public void StopCartsSpawn()
    {
        canSpawnCarts = false;
        foreach (var cart in carts)
            cart.StopMovement();
    }

    /// <summary>Full ones count by themselves. Once no coin comes any more, what is in the others is paid, too.</summary>
    public void CountLeftCartsProgress()
    {
        foreach (var cart in carts)
            if (cart.ShouldCheckFillPercent)
                progressCounter.ApplyCartProgress(cart.FillPercent);
    }

    /// <summary>Somebody has jumped into the last one.</summary>
    public void ShowDiver() => carts[^1].TakeDiver();

    protected override void Enabled() => CoinsCart.OnCoinsCartStopped += Remove;

    protected override void Disabled() => CoinsCart.OnCoinsCartStopped -= Remove;

    private void SpawnCart()
    {
        currentCartIndex++;
        var template = DataHub.Instance.DungeonData.CoinsCartTemplate ?? throw new InvalidOperationException("Data/Dungeon/Data_Dungeon names no cart.");
        var cart = template.Copy(startPoint.Position, Quaternion.Identity, Transform).Get<CoinsCart>()!;
        carts.Add(cart);
        cart.OnBegun += () => OnCartBegun.Raise();
        cart.OnFilled += Cart_OnFilled;
        cart.PerformMovement(cartsTargetPoints[currentCartIndex].Position, cartsSpeed);
        OnCartCame.Raise();
    }

    private void Cart_OnFilled(CoinsCart cart)
    {
        // It may have been filled on its way.
        cart.StopMovement();
        progressCounter.ApplyCartProgress(cart.FillPercent);
        OnCartFilled.Raise(currentCartIndex);
        if (currentCartIndex == cartsTargetPoints.Length - 1)
        {
            canSpawnCarts = false;
            OnFinalCartStopped.Raise();
            return;
        }
        Tween.After(RestSeconds, () => SendAway(cart)).EndsWith(this);
    }

    private void SendAway(CoinsCart cart)
    {
        cart.PerformMovement(endPoint.Position, cartsSpeed, isFinalMovement: true);
        if (canSpawnCarts)
            SpawnCart();
    }

    private void Remove(CoinsCart cart)
    {
        if (carts.Remove(cart))
            cart.Owner.Destroy();
    }
}
