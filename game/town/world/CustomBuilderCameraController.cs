using Modules.Builder;

namespace Kvor.Town;

/// <summary>Sees whole places from far, and single things from near.</summary>
public sealed class CustomBuilderCameraController : BuilderCameraMoves
{
    /// <summary>Half of the height that is seen of a whole place.</summary>
    public const float SizeNormal = 1.6f;

    /// <summary>The same for a single thing.</summary>
    [Authored] private float zoomSize = 1;

    /// <summary>From these places whole places are seen.</summary>
    [Authored] private Transform[] listAnchorsBase = [];

    protected override void BuilderEvents_OnCameraMoveStarted(BuilderEvents.CameraMoveStartInfo startInfo)
    {
        Tweens.Kill(GameCamera);
        GameCamera.ZoomTo(IsOverview(startInfo.target.position) ? SizeNormal : zoomSize, MoveSeconds);
        base.BuilderEvents_OnCameraMoveStarted(startInfo);
    }

    protected override void BuilderEvents_OnCameraMovedImmediately(BuilderEvents.CameraAnchorInfo anchorInfo)
    {
        Tweens.Kill(GameCamera);
        GameCamera.OrthographicSize = SizeNormal;
        base.BuilderEvents_OnCameraMovedImmediately(anchorInfo);
    }

    private bool IsOverview(Vector3 place) => Array.Exists(listAnchorsBase, anchor => Vector3.DistanceSquared(anchor.Position, place) < 1e-10f);
}
