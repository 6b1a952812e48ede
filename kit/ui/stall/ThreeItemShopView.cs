namespace Modules.UiKit;

/// <summary>The market stall itself, a room with its own camera: the player comes in, the seller greets him, and both wait in their own way.</summary>
public class ThreeItemShopView : Component
{
    private const float WalkSeconds = 0.75f;
    private const float BeforePlayer = -1;

    private static readonly int welcome = Animator.Parameter("Welcome");
    private static readonly int variance = Animator.Parameter("Variance");
    private static readonly int onBuy = Animator.Parameter("OnBuy");
    private static readonly int isWalking = Animator.Parameter("IsWalking");

    /// <summary>He stands on it, and comes in with it.</summary>
    [Authored] private Transform player;
    [Authored] private Animator seller;
    [Authored] private Transform cameraAnchor;

    private Vector3 savedPlayerLocalPosition;

    public Transform CameraAnchor => cameraAnchor;

    protected virtual Animator? Player => player.GetBelow<Animator>();

    protected Animator Seller => seller;

    /// <summary>The player has bought something.</summary>
    public virtual void PlayBuyingAnimation()
    {
        Tell(onBuy);
        ResetVariance();
    }

    /// <summary>Both wait again, and will soon be doing something.</summary>
    public virtual void ResetVariance()
    {
        // Not the player's way: who buys at once does not keep him from coming in.
        Tweens.Kill(seller);
        if (Player is { } somebody)
            LaunchVarianceAnimation(somebody, 8, 11);
        LaunchVarianceAnimation(seller, 5, 8);
    }

    /// <summary>Again and again, after so many seconds, until both begin anew.</summary>
    public virtual void LaunchVarianceAnimation(Animator animator, float cooldownMin, float cooldownMax) =>
        Tween
            .After(Chance.Between(cooldownMin, cooldownMax), () =>
            {
                animator.SetTrigger(variance);
                LaunchVarianceAnimation(animator, cooldownMin, cooldownMax);
            })
            .For(seller)
            .EndsWith(animator);

    protected override void Created() => savedPlayerLocalPosition = player.LocalPosition;

    protected override void Enabled()
    {
        Player?.SetBool(isWalking, true);
        player.LocalPosition = savedPlayerLocalPosition + new Vector3(0, 0, BeforePlayer);
        player.LocalMoveTo(savedPlayerLocalPosition, WalkSeconds, Ease.OutSine).For(this).EndsWith(this).OnComplete(Greet);
    }

    protected override void Disabled()
    {
        Tweens.Kill(this);
        Tweens.Kill(seller);
        Player?.SetBool(isWalking, false);
    }

    private void Greet()
    {
        Player?.SetBool(isWalking, false);
        Tell(welcome);
        ResetVariance();
    }

    private void Tell(int trigger)
    {
        Player?.SetTrigger(trigger);
        seller.SetTrigger(trigger);
    }
}
