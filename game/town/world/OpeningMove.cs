using Modules.Builder;

namespace Kvor.Town;

/// <summary>
/// Something that happens while the camera is on its way to a place that opens: water runs there, a padlock springs open.
/// What the place itself does begins when the camera has arrived.
/// </summary>
public sealed class OpeningMove : Component
{
    /// <summary>Without one, the place in which it stands.</summary>
    [Authored] private LocationController? place;

    /// <summary>The trigger of how it is while the place is shut.</summary>
    [Authored] private string shut = "";

    [Authored] private string opens = "";

    /// <summary>Seconds after the camera has set out.</summary>
    [Authored] private float after;

    private LocationController leadsTo = null!;
    private Animator animator = null!;
    private bool isShut;

    private static IBuilderService Builder => BuilderService.Service!;

    protected override void Created() => (leadsTo, animator) = (place ?? GetAbove<LocationController>(evenInactive: true)!, Get<Animator>()!);

    protected override void Enabled()
    {
        isShut = !Builder.UnlockService.IsLocationUnlocked(leadsTo.LocationId);
        if (isShut && shut.Length > 0)
            animator.SetTrigger(shut);
        Builder.Events.CameraMoveStarted += SetOut;
        Builder.Events.LocationVisualUnlockStarted += Arrive;
    }

    protected override void Disabled()
    {
        Builder.Events.CameraMoveStarted -= SetOut;
        Builder.Events.LocationVisualUnlockStarted -= Arrive;
        Tweens.Kill(this);
    }

    private void SetOut(BuilderEvents.CameraMoveStartInfo way)
    {
        if (isShut && way.target.position == leadsTo.CameraAnchor.Position && Builder.UnlockService.IsLocationUnlocked(leadsTo.LocationId))
            Open(after);
    }

    private void Arrive(string locationId)
    {
        if (isShut && locationId == leadsTo.LocationId)
            Open(0);
    }

    private void Open(float delay)
    {
        isShut = false;
        Tween.After(delay, () => animator.SetTrigger(opens)).Unscaled(false).Tag(this);
    }
}
