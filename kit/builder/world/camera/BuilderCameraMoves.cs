namespace Modules.Builder;

/// <summary>Flies the town's camera wherever the town's events send it.</summary>
public abstract class BuilderCameraMoves : Component
{
    protected const float MoveSeconds = 1;

    protected Camera GameCamera { get; private set; } = null!;

    protected Transform CameraTransform => GameCamera.GetOrAddShakesContainer().ShakesRoot;

    private static BuilderEvents Events => BuilderService.Service!.Events;

    protected override void Enabled()
    {
        GameCamera = BuilderController.Instance!.BuilderCamera;
        var sky = BuilderData.Instance.BuilderBackgroundGradient;
        (GameCamera.Backdrop, GameCamera.BackColor, GameCamera.BottomColor) = (Backdrop.Gradient, sky.At(0), sky.At(1));
        Events.CameraMoveStarted += BuilderEvents_OnCameraMoveStarted;
        Events.CameraMovedImmediately += BuilderEvents_OnCameraMovedImmediately;
    }

    protected override void Disabled()
    {
        Events.CameraMoveStarted -= BuilderEvents_OnCameraMoveStarted;
        Events.CameraMovedImmediately -= BuilderEvents_OnCameraMovedImmediately;
    }

    protected virtual void BuilderEvents_OnCameraMoveStarted(BuilderEvents.CameraMoveStartInfo startInfo)
    {
        var (rig, target) = (CameraTransform, startInfo.target);
        Tweens.Kill(rig);
        rig.MoveTo(target.position, MoveSeconds).With(rig.TurnTo(target.rotation, MoveSeconds)).Then(Events.FinishCameraMove);
    }

    protected virtual void BuilderEvents_OnCameraMovedImmediately(BuilderEvents.CameraAnchorInfo anchorInfo)
    {
        Tweens.Kill(CameraTransform);
        anchorInfo.ApplyToTransform(CameraTransform);
    }
}

/// <summary>Sees everything in one size.</summary>
public sealed class BuilderCameraController : BuilderCameraMoves;
