using Modules.Builder;

namespace Kvor.Town;

/// <summary>Far behind the town. They go along with the camera and fall back a little on the way; when it comes nearer to a thing, they stay as small as they are.</summary>
public sealed class FarClouds : Component
{
    /// <summary>So much of the camera's way they fall back.</summary>
    private const float FallsBack = 0.12f;

    private Transform town = null!;
    private Camera eye = null!;

    protected override void Created()
    {
        var controller = GetAbove<BuilderController>(evenInactive: true)!;
        (town, eye) = (controller.Transform, controller.BuilderCamera);
    }

    protected override void LateUpdate()
    {
        var way = eye.Transform.DirectionToLocal(eye.Transform.Position - town.Position) / town.Scale;
        Transform.LocalPosition = new Vector3(-FallsBack * way.X, -FallsBack * way.Y, Transform.LocalPosition.Z);
        float size = eye.OrthographicSize / CustomBuilderCameraController.SizeNormal;
        Transform.LocalScale = new Vector3(size, size, 1);
    }
}
