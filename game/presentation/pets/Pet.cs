/*
 * Moves the pet by its state. In each physics step Hover or the chase for coins pulls physicPoint
 * towards flyAroundNextPoint, copies it to the Transform and, on arrival, has FlyToNextPoint
 * choose another target. In the other states the step does nothing, and tweens are free to move
 * the pet. Hovering begins with FlyAround, which must set the centre, the point and lastHome
 * before the first step; on the unlock screen Created calls it.
 */
using Kvor.Services;
using Modules.General;
using Quellan.Data;

/// <summary>A small companion that flies. It hovers and rolls, or brings what is hidden in a level.</summary>
public sealed partial class Pet : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IAssetServices assets;
    [Service] private IPlayground playground;

    private const float FlipSeconds = 0.9f;
    private const float FlipHeight = 3;

    /// <summary>Part of the picture that it keeps to; on the right stand buttons.</summary>
    private const float RightMost = 0.8f;

    private static readonly int flip = Animator.Parameter("Flip");
    private static readonly int cheer = Animator.Parameter("Cheer");
    private static readonly int appear = Animator.Parameter("Appear");

    [Authored] private ParticleEffect? trailVFX;
    [Authored] private TrailRenderer? trailRenderer;

    /// <summary>In the window of a prize it hovers from the first moment, and shows off sooner.</summary>
    [Authored] private bool isOnUnlockScreen;

    /// <summary>
    /// While the pet is chasing, this holds its true place; what is written to Transform.Position
    /// alone is lost at the next step.
    /// </summary>
    private readonly PetPhysicPoint physicPoint = new();
    private PetState state;
    private float flyAroundRadius;
    private float flyAroundPower;
    private float flyAroundFlipTimeout;
    private double lastFlipTime;
    private Vector3 flyAroundCenter;
    private Vector3 flyAroundNextPoint;

    /// <summary>Where its parent was: a window that comes in, or a chest that hops, takes it along.</summary>
    private Vector3 lastHome;
    private Vector3 flipOffset;
    private Tween? flipSequence;
    private bool enableTrail = true;

    public enum PetState
    {
        None = 0,
        FlyingAround = 1,
        ShootingCoins = 2,
        PuttingCoins = 3,
    }

    private static PetsData Data => DataHub.Instance.Pets;

    private static Camera? GameCamera => GameManager.InstanceIfExist?.GameCamera;

    /// <summary>Hovers about the place where it is.</summary>
    public void FlyAround(bool enableTrail)
    {
        state = PetState.FlyingAround;
        this.enableTrail = enableTrail;
        flyAroundRadius = isOnUnlockScreen ? Data.FlyAroundUnlockRadius : Data.FlyAroundRadius;
        flyAroundPower = Data.FlyAroundSpeed * 0.001f;
        flyAroundFlipTimeout = Data.FlyAroundFlipTimeout;
        flyAroundCenter = physicPoint.position = Transform.Position;
        lastHome = Home;
        FlyToNextPoint();
    }

    /// <summary>One roll, up and down again. While one runs, another is not begun.</summary>
    public void BackFlip(float flipHeight)
    {
        if (flipSequence.IsActive)
            return;
        Get<Animator>()?.SetTrigger(flip);
        float initialY = Transform.Position.Y;
        var angles = Transform.LocalAngles;
        flipSequence = Tween
            .Value(0, flipHeight, FlipSeconds / 2, Lift, Ease.OutQuad)
            .Then(Tween.Value(flipHeight, 0, FlipSeconds / 2, Lift, Ease.InOutQuad))
            .EndsWith(this);
        Tween
            .Value(0, -360, FlipSeconds, turn => Transform.LocalAngles = angles with { Z = angles.Z + turn }, Ease.OutQuad)
            .OnComplete(() => Transform.LocalAngles = angles)
            .EndsWith(this);

        void Lift(float height)
        {
            // Hover rewrites the place in every step, so the height is handed over to be added
            // there; elsewhere it is counted from where the roll began.
            if (state == PetState.FlyingAround)
                flipOffset = new Vector3(0, height, 0);
            else
                Transform.Position = Transform.Position with { Y = initialY + height };
        }
    }

    /// <summary>It has something to be glad of.</summary>
    public void Cheer() => Get<Animator>()?.SetTrigger(cheer);

    public void PlaySpawnAnimation()
    {
        Get<Animator>()?.SetTrigger(appear);
        assets.VFXService.LoadVFXEffect(VFXEffectType.SkinChange_00)?.Copy(Transform).GetBelow<ParticleEffect>()?.Play();
    }

    public void StartTrailVfx() => SetTrail(isOn: true);

    public void StopTrailVfx() => SetTrail(isOn: false);

    protected override void Created()
    {
        trailRenderer ??= GetBelow<TrailRenderer>();
        StopTrailVfx();
        if (!isOnUnlockScreen)
            return;
        FlyAround(enableTrail: true);
        // Has to follow FlyAround, which sets the full timeout. With 10 seconds it becomes 5, of
        // which 4.95 count as gone, so the first roll comes almost at once.
        flyAroundFlipTimeout /= 2;
        lastFlipTime = Time.UnscaledNow - 0.99f * flyAroundFlipTimeout;
    }

    protected override void Enabled()
    {
        // The wait starts anew, so that time spent disabled does not set off a roll; the unlock
        // screen keeps its head start from Created.
        if (!isOnUnlockScreen)
            lastFlipTime = Time.UnscaledNow;
    }

    protected override void Step()
    {
        if (state == PetState.FlyingAround)
            Hover();
        else if (state == PetState.PuttingCoins)
        {
            Chase(flyPower);
            CheckArrival(PutDistance);
        }
    }

    private Vector3 Home => Transform.Parent?.Position ?? default;

    private void Hover()
    {
        // Centre, target and point shift together with the parent, so the pull between them stays
        // the same. Without a parent Home is zero and nothing shifts.
        var moved = Home - lastHome;
        lastHome += moved;
        flyAroundCenter += moved;
        flyAroundNextPoint += moved;
        physicPoint.position += moved;
        if (flyAroundRadius > 0)
        {
            Chase(flyAroundPower);
            // Half the radius, but 0.8 at most: a radius of 1 gives 0.5, one of 4 gives 0.8.
            CheckArrival(Math.Min(0.8f, flyAroundRadius * 0.5f));
            Transform.Position += flipOffset;
        }
        // A timeout of 0 or less means no rolls.
        if (flyAroundFlipTimeout <= 0 || Time.UnscaledNow <= lastFlipTime + flyAroundFlipTimeout)
            return;
        BackFlip(FlipHeight);
        // Shifts the next roll by up to 15 percent either way: with 10 seconds the gap is 8.5 to
        // 11.5.
        lastFlipTime = Time.UnscaledNow + flyAroundFlipTimeout * 0.3f * (0.5f - Chance.Between(0f, 1f));
    }

    private void FlyToNextPoint()
    {
        if (enableTrail)
            StartTrailVfx();
        if (state != PetState.FlyingAround)
        {
            FlyToNextCoin();
            return;
        }
        float angle = Chance.Between(0f, 1f) * MathF.Tau;
        var next = new Vector3(flyAroundCenter.X + flyAroundRadius * MathF.Cos(angle), flyAroundCenter.Y + flyAroundRadius * MathF.Sin(angle), Transform.Position.Z);
        // Seen at X 0.95, the target is brought back to 0.8 at the same depth; only its X changes.
        if (GameCamera is { } camera && camera.WorldToViewport(next) is { X: > RightMost } seen)
            next.X = camera.ViewportToWorld(seen with { X = RightMost }).X;
        flyAroundNextPoint = next;
    }

    private void Chase(float power)
    {
        var way = flyAroundNextPoint - physicPoint.position;
        float length = way.Length();
        // Close by, the pull shrinks to the distance left: with a power of 0.05, a way of 3 pulls
        // with 0.05 and one of 0.02 with 0.02. A length of 0 must not be divided by.
        var force = length > 0 ? way / length * Math.Min(power, length) : Vector3.Zero;
        // Integrate has emptied the old force, so this comes to 0.8 of the new one.
        physicPoint.force = Vector3.Lerp(physicPoint.force, force, 0.8f);
        physicPoint.Integrate();
        Transform.Position = physicPoint.position;
    }

    private void CheckArrival(float distance)
    {
        if (Vector2.Distance(flyAroundNextPoint.Flat, physicPoint.position.Flat) < distance)
            FlyToNextPoint();
    }

    private void SetTrail(bool isOn)
    {
        if (isOn)
            trailVFX?.Play();
        else
            trailVFX?.Stop();
        if (trailRenderer is { IsEnabled: true })
            trailRenderer.IsEmitting = isOn;
    }

    /// <summary>A mass that is pulled, and slows down by itself.</summary>
    public sealed class PetPhysicPoint
    {
        public Vector3 position;
        public Vector3 force;
        public Vector3 velocity;
        public Vector3 acceleration;
        /// <summary>
        /// At 0.98 a steady force builds up a speed of 50 times itself, at 0.95 of 20 times: force
        /// / (1 - damping).
        /// </summary>
        public float damping = 0.98f;

        /// <summary>One physics step.</summary>
        public void Integrate()
        {
            acceleration = force;
            velocity += force;
            position += velocity;
            velocity *= damping;
            force = Vector3.Zero;
        }
    }
}
