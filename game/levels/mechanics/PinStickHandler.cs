using Kvor.Services;
using Modules.General;
using Quellan.Pipes;

/// <summary>A rod that can be pulled out, unless another one lies across its way. It runs through the holders that it opens.</summary>
public sealed class PinStickHandler : Component, ITapped, ITriggerListener
{
    [Service] private IAssetServices assets;
    [Service] private ILevelService levels;
    [Service] private IPlayerDataService player;
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    private const float PullSeconds = 0.22f;
    private const float WindUp = 0.3f;

    /// <summary>Where the middle of its ring is.</summary>
    private const float RingHeight = 2.5f;

    private static readonly List<RayHit> hits = [];

    private readonly List<PinHandler> pins = [];

    [Authored] private SceneObject pinStickModel;

    private float pinLength;
    private Tween? bounce;
    private Tween? hint;

    public bool IsReleased { get; private set; }

    public void TriggerEntered(Collider other)
    {
        if (other.Get<PinHandler>() is { } pin && !pins.Contains(pin))
            pins.Add(pin);
    }

    public void OnFingerTouch()
    {
        if (IsReleased || bounce.IsPlaying)
            return;
        hint?.OnComplete(null);
        TapHint.EndAll(this);
        player.WasPinTutorialCompleted = true;
        if (CanReleasePin(out var hitPoint, out float hitDistance))
            Release();
        else
            Knock(hitPoint, hitDistance);
    }

    /// <summary>The first rod of a player's life wriggles until he touches it.</summary>
    public void TryShowTutorial()
    {
        if (player.WasPinTutorialCompleted || IsReleased)
            return;
        var model = pinStickModel.Transform;
        hint = model.ScaleTo(1.15f, 0.5f, Ease.OutCubic).Then().ScaleTo(1, 0.5f, Ease.InCubic).EndsWith(this);
        hint.OnComplete(() => hint.Restart());
        (Get<TapHint>() ?? Owner.Add<TapHint>()).Show("tap to\npull out", RingHeight);
    }

    protected override void Enabled() => pinLength = Get<BoxCollider>()?.Size.Y ?? 0;

    /// <summary>Nothing that is still in its place lies across the way out.</summary>
    private bool CanReleasePin(out Vector3 hitPoint, out float hitDistance)
    {
        (hitPoint, hitDistance) = (default, 0);
        SpacePhysics.Cast(new Ray(Transform.Position, Transform.Up), hits, pinLength * 1.5f, Layers.Mask("PinMovement"));
        foreach (var hit in hits)
            if (hit.Collider.Get<PinStickHandler>() is { IsReleased: false } other && other != this)
            {
                (hitPoint, hitDistance) = (hit.Point, hit.Distance);
                return false;
            }
        return true;
    }

    private void Release()
    {
        IsReleased = true;
        sounds.Play("pin_open");
        vibration.PlayVibration(HapticType.MediumImpact);
        pinStickModel.Transform.LocalScale = new Vector3(0.9f);
        pinStickModel.ScaleTo(1, 0.3f, Ease.OutBack).EndsWith(this);
        foreach (var pin in pins)
            ShowEffect(VFXEffectType.Pin_Release, pin.Transform.Position);

        // A little in, to take a run; out along its length, and the liquid follows at once; then it is thrown away.
        this.MoveTo(Transform.Position - Transform.Up * WindUp, 0.08f, Ease.OutQuad)
            .Then(this.MoveTo(Transform.Position + Transform.Up * pinLength - new Vector3(0, 0, 3), PullSeconds, Ease.InQuad))
            .Then(Open)
            .Then(this.JumpTo(Transform.Position + Transform.Up * (3 * pinLength) - new Vector3(0, 40, 8), 4, 1, 0.9f, Ease.Linear))
            .With(this.TurnInWorldBy(new Vector3(0, 0, 320), 0.9f, Ease.Linear))
            .Then(() => Owner.IsActive = false)
            .EndsWith(this);
    }

    private void Open()
    {
        // As it flies away, it takes no tap that is meant for another.
        Get<BoxCollider>()?.IsEnabled = false;
        foreach (var pin in pins)
            pin.OnFingerTouch();
    }

    /// <summary>It bumps against the one that is in its way, and falls back.</summary>
    private void Knock(Vector3 hitPoint, float hitDistance)
    {
        float home = pinStickModel.Transform.LocalPosition.Y;
        bounce = pinStickModel
            .LocalMoveYTo(home + hitDistance - pinLength * 0.5f + 0.7f, 0.5f, Ease.OutBounce)
            .Then()
            .LocalMoveYTo(home, 0.5f, Ease.InSine)
            .At(0.22f, () =>
            {
                sounds.Play("pin_collision");
                vibration.PlayVibration(HapticType.MediumImpact);
                ShowEffect(VFXEffectType.Pin_Stack, hitPoint);
            })
            .EndsWith(this);
    }

    private void ShowEffect(VFXEffectType type, Vector3 place)
    {
        if (assets.VFXService.LoadVFXEffect(type) is not { } template)
            return;
        var effect = template.Copy(levels.ActiveLevel?.Transform);
        effect.Transform.Position = place with { Z = -10 };
        effect.Destroy(2);
    }
}
