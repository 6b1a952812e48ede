using Kvor.Services;
using Modules.General;
using Quellan.Game;

namespace Quellan.Level;

/// <summary>A key in a pipe: liquid washes it out.</summary>
public sealed class LevelKey : LevelCollectible
{
    [Service] private IVibrationService vibration;

    /// <summary>It glows while it waits.</summary>
    [Authored] private ParticleEffect? idleVfx;

    /// <summary>Seconds of one turn.</summary>
    [Authored] private float rotationTime = 3;

    [Authored] private Ease rotationEase = Ease.Linear;

    public override CollectibleType ItemType => CollectibleType.Key;

    protected override IFlyCounter? Counter => GameScreen?.KeysCounter;

    public override void ResetState(float delay)
    {
        idleVfx?.Play();
        Get<TrailRenderer>()?.IsEmitting = false;
        base.ResetState(delay);
    }

    public void Fly()
    {
        if (IsCollected)
            return;
        Transform.Rotation = Quaternion.Identity;
        Get<TrailRenderer>()?.IsEmitting = true;
        vibration.PlayVibration(HapticType.LightImpact);
        Collect();
    }

    protected override void StartIdleAnimation()
    {
        Transform.LocalAngles = Vector3.Zero;
        this.TurnBy(new Vector3(0, 360, 0), rotationTime, rotationEase).Loops().EndsWith(this);
    }
}
