namespace Modules.Builder;

/// <summary>Tells the town when the player touches it and lets go. It stands on the town's screen.</summary>
public class BuilderScreenTouchZone : Component
{
    [Authored] private PointerTrigger touchZoneEventTrigger;

    private BuilderEvents events = null!;
    private bool isTouching;

    public virtual void BeginTouch()
    {
        if (isTouching)
            return;
        isTouching = true;
        events.BeginTouch();
    }

    public virtual void EndTouch()
    {
        if (!isTouching)
            return;
        isTouching = false;
        events.EndTouch();
    }

    protected override void Created() => events = BuilderService.Service!.Events;

    protected override void Enabled()
    {
        touchZoneEventTrigger.Down += _ => BeginTouch();
        touchZoneEventTrigger.Up += _ => EndTouch();
    }

    protected override void Disabled()
    {
        touchZoneEventTrigger.Clear();
        EndTouch();
    }
}
