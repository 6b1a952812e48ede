namespace Modules.Builder;

/// <summary>A finger that points at something to touch, until the player has done it once.</summary>
public class BuilderFreeLookTutorial : Component
{
    private const float TapSeconds = 0.3f;

    [Authored] private Transform tutorialFingerTemplate;

    private BuilderEvents builderEvents = null!;
    private Transform? bounceTransform;
    private bool isFreeLook;

    protected override void Created() => builderEvents = BuilderService.Service!.Events;

    protected override void Enabled()
    {
        builderEvents.FreeLookTutorialRequested += BuilderEvents_OnFreeLookTutorialRequested;
        builderEvents.HidePreparing += BuilderEvents_OnHidePreparing;
        builderEvents.CameraFreeLookSetActive += BuilderEvents_OnCameraFreeLookSetActive;
    }

    protected override void Disabled()
    {
        builderEvents.FreeLookTutorialRequested -= BuilderEvents_OnFreeLookTutorialRequested;
        builderEvents.HidePreparing -= BuilderEvents_OnHidePreparing;
        builderEvents.CameraFreeLookSetActive -= BuilderEvents_OnCameraFreeLookSetActive;
        Dispose();
    }

    protected virtual void Dispose()
    {
        Tweens.Kill(this);
        bounceTransform.OrNone()?.Owner.Destroy();
        bounceTransform = null;
        builderEvents.CameraZoomedIn -= BuilderEvents_OnCameraZoomedIn;
        builderEvents.CameraMoveFinished -= BuilderEvents_OnCameraMoveFinished;
    }

    protected virtual void BuilderEvents_OnFreeLookTutorialRequested(Transform lookAt)
    {
        if (bounceTransform is not null)
            throw new InvalidOperationException($"{this} points at something already.");
        builderEvents.FreeLookTutorialRequested -= BuilderEvents_OnFreeLookTutorialRequested;
        bounceTransform = tutorialFingerTemplate.Copy(lookAt);
        bounceTransform.Position = lookAt.GetBelow<BuilderFreeLookTarget>()!.Transform.Position;
        bounceTransform.Owner.IsActive = false;
        if (isFreeLook)
            BuilderEvents_OnCameraMoveFinished();
        else
            builderEvents.CameraMoveFinished += BuilderEvents_OnCameraMoveFinished;
    }

    protected virtual void BuilderEvents_OnCameraMoveFinished()
    {
        builderEvents.CameraMoveFinished -= BuilderEvents_OnCameraMoveFinished;
        if (bounceTransform is not { } finger)
            return;
        finger.Owner.IsActive = true;
        finger.Rotation = BuilderController.Instance!.CameraRig.Rotation;
        finger.ScaleTo(0.8f, TapSeconds, Ease.InCubic).Then().ScaleTo(1, TapSeconds, Ease.OutCubic).Loops().Tag(this).EndsWith(this);
        builderEvents.CameraZoomedIn += BuilderEvents_OnCameraZoomedIn;
    }

    protected virtual void BuilderEvents_OnCameraZoomedIn() => Dispose();

    protected virtual void BuilderEvents_OnHidePreparing() => Dispose();

    protected virtual void BuilderEvents_OnCameraFreeLookSetActive(bool isActive)
    {
        isFreeLook = isActive;
        // It does not point into what the town itself has to show.
        if (bounceTransform.Exists() && Tweens.Any(this))
            bounceTransform.Owner.IsActive = isActive;
    }
}
