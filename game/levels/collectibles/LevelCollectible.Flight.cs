using Kvor.Services;
using Modules.General;
using Quellan.Game;

namespace Quellan.Level;

/// <summary>Picked up, it jumps towards the player and flies to its counter.</summary>
public abstract partial class LevelCollectible
{
    /// <summary>In front of everything in the segment.</summary>
    private const float ZOffsetOnShow = -10;

    /// <summary>So far from the lamp no shadow reaches the wall.</summary>
    private const float BehindWall = 60;

    private readonly List<Renderer> shadows = [];

    public virtual void Collect()
    {
        if (isCollected)
            return;
        isCollected = true;
        Tweens.Kill(Transform);
        if (GetBelow<FlatCollider>() is { } shape)
            shape.IsEnabled = false;

        vfx?.Play();
        this.MoveTo(Transform.Position + new Vector3(0, 2, ZOffsetOnShow), 0.5f, Ease.OutBack)
            .With(this.ScaleTo(originalScale * scaleOnShow, 0.5f))
            .With(this.TurnInWorldBy(new Vector3(0, 360, 0), 0.5f, Ease.InOutSine))
            .Then(() => Counter?.Show())
            .Wait(0.15f)
            .Then(FlyToCounter)
            .For(this)
            .EndsWith(this);
        vibration.PlayVibration(HapticType.LightImpact);
        OnCollect.Raise(this);
    }

    /// <summary>It has left the wall and flies over the interface.</summary>
    private void LoseShadow()
    {
        GetBelow(shadows);
        foreach (var one in shadows)
            one.ShadowLift -= BehindWall;
    }

    private void FindShadow()
    {
        foreach (var one in shadows)
            one.ShadowLift += BehindWall;
        shadows.Clear();
    }

    private void FlyToCounter()
    {
        LoseShadow();
        var counter = Counter;
        if (GameManager.InstanceIfExist?.GameCamera is not { } camera)
        {
            Arrive(counter);
            return;
        }
        // On the screen: the camera may move meanwhile.
        var start = camera.WorldToViewport(Transform.Position);
        var end = new Vector3(counter?.FlyTarget ?? new Vector2(0.5f, 1.1f), start.Z);
        Tween
            .Value(start, end, 0.6f, Show, Ease.OutQuad)
            .With(this.ScaleTo(originalScale, 0.6f, Ease.InOutSine))
            .Then(() => Arrive(counter))
            .For(this)
            .EndsWith(this);

        void Show(Vector3 viewport) => Transform.Position = camera.ViewportToWorld(viewport) with { Z = ZOffsetOnShow };
    }

    private void Arrive(IFlyCounter? counter)
    {
        counter?.Earn();
        Owner.IsActive = false;
    }
}
