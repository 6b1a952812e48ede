using Kvor.Services;
using Quellan.Data;

/// <summary>Rolls to where money falls, and fills.</summary>
public sealed class CoinsCart : Component
{
    [Service] private IVibrationService vibration;

    /// <summary>It feels every so many coins: more could not be told apart.</summary>
    private const int CoinsForJolt = 5;

    private static readonly int leftMovement = Animator.Parameter("isMovingLeft");
    private static readonly int rightMovement = Animator.Parameter("isMovingRight");

    [Authored] private CartCoreCollisionHandler collisionHandler;
    [Authored] private CartViewHandler viewHandler;
    [Authored] private Transform finalEffectRoot;

    /// <summary>For a full one.</summary>
    [Authored] private SceneObject? effect;

    [Authored] private Animator animator;

    private Tween? movementTween;
    private bool isMovementFinished;
    private int coins;

    static CoinsCart() => Runtime.AlsoReset(static () => (OnCoinsCartSpawned, OnCoinsCartStopped) = (null, null));

    /// <summary>Any cart has come.</summary>
    public static event Action<CoinsCart>? OnCoinsCartSpawned;

    /// <summary>Any cart has rolled away.</summary>
    public static event Action<CoinsCart>? OnCoinsCartStopped;

    /// <summary>The first coin is in.</summary>
    public event Action? OnBegun;

    public event Action<CoinsCart>? OnFilled;

    public Collider Collider => collisionHandler.CoreCollider;

    /// <summary>From 0 to 1.</summary>
    public float FillPercent { get; private set; }

    public bool IsFilled => FillPercent >= 1;

    /// <summary>Coins may still fall into it.</summary>
    public bool ShouldCheckFillPercent => !IsFilled && !isMovementFinished;

    /// <param name="isFinalMovement">Then it is out of sight, and gone.</param>
    public void PerformMovement(Vector3 target, float speed, bool isFinalMovement = false)
    {
        var start = Transform.Position;
        animator.SetBool(start.X > target.X ? leftMovement : rightMovement, true);
        // It goes a little too far before it rests; its wheels stop then.
        movementTween = Transform
            .MoveTo(target, Vector3.Distance(start, target) / speed, DataHub.Instance.DungeonData.MovementCurve)
            .Then(EndRolling)
            .EndsWith(this);
        if (isFinalMovement)
            movementTween.OnComplete(Leave);
    }

    public void StopMovement()
    {
        movementTween.Kill();
        movementTween = null;
        EndRolling();
    }

    public void TakeDiver() => animator.SetTrigger("Diver");

    protected override void Created() => collisionHandler.OnFillPercentUpdated += TakeCoin;

    protected override void Started() => OnCoinsCartSpawned.Raise(this);

    private void Leave()
    {
        isMovementFinished = true;
        OnCoinsCartStopped.Raise(this);
    }

    private void EndRolling()
    {
        animator.SetBool(leftMovement, false);
        animator.SetBool(rightMovement, false);
    }

    private void TakeCoin(float fill)
    {
        if (IsFilled)
            return;
        FillPercent = Math.Min(1, fill);
        viewHandler.UpdateFillPercent(FillPercent);
        if (++coins == 1)
            OnBegun.Raise();
        if (!IsFilled)
        {
            if (coins % CoinsForJolt == 0)
                animator.SetTrigger("Coin");
            return;
        }
        animator.SetTrigger("Full");
        effect?.Copy(finalEffectRoot);
        vibration.PlayVibration(HapticType.MediumImpact);
        OnFilled.Raise(this);
    }
}
