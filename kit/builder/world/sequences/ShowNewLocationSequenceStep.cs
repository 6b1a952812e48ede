/*
 * Waits for two events in turn: the end of the camera's flight starts the unlocking, and the end
 * of the unlocking completes the step. GoOn takes off both handlers before it reports completion,
 * so a later flight or unlock can't complete the step again.
 */
namespace Modules.Builder;

/// <summary>The camera flies to a place that was shut, and it opens.</summary>
public sealed class ShowNewLocationSequenceStep(LocationController newLocation) : BuilderSequenceStepBase
{
    private readonly BuilderEvents gameEventService = Events;

    public override void Run()
    {
        gameEventService.CameraMoveFinished += Open;
        gameEventService.StartCameraMove(new BuilderEvents.CameraMoveStartInfo(newLocation.CameraAnchor));
    }

    public override void Dispose()
    {
        gameEventService.CameraMoveFinished -= Open;
        gameEventService.LocationVisualUnlockFinished -= GoOn;
    }

    private void Open()
    {
        gameEventService.CameraMoveFinished -= Open;
        var lockVisual = newLocation.GetLockVisual();
        // Subscribed before the unlock starts, so that a finish raised within the next call is not
        // missed.
        gameEventService.LocationVisualUnlockFinished += GoOn;
        gameEventService.StartUnlockLocationVisual(newLocation.LocationId);
        lockVisual?.UnlockAnimated();
    }

    private void GoOn(string locationId)
    {
        Dispose();
        FireCompletedEvent();
    }
}
