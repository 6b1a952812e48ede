namespace Quellan.Cameras;

/// <summary>Who follows whom, and the framing that is wanted.</summary>
/// <param name="ReferenceTargetToCameraMatrix">The camera's pose in the target's space.</param>
/// <param name="RotationEulerOffset">Degrees.</param>
public sealed record LocalCombinedFollowData(
    Transform TargetTransform,
    Transform CameraTransform,
    Matrix4x4 ReferenceTargetToCameraMatrix,
    Vector3 PositionOffset = default,
    Vector3 RotationEulerOffset = default
);

/// <summary>Poses between where the camera was and where it is wanted, all in the space of a target that moves and turns.</summary>
public sealed class LocalCombinedFollowEvaluator(LocalCombinedFollowData followData)
{
    private Matrix4x4 startRunTargetToCameraMatrix = Matrix4x4.Identity;

    public static Matrix4x4 TargetToCamera(Transform target, Transform camera) => camera.ToWorld * target.ToLocal;

    public void PrepareRun() => startRunTargetToCameraMatrix = TargetToCamera(followData.TargetTransform, followData.CameraTransform);

    public Vector3 GetPosition(float ratio)
    {
        var end = followData.ReferenceTargetToCameraMatrix.Translation + followData.PositionOffset;
        return followData.TargetTransform.PointToWorld(Vector3.Lerp(startRunTargetToCameraMatrix.Translation, end, Math.Clamp(ratio, 0, 1)));
    }

    public Quaternion GetRotation(float ratio)
    {
        var end = Angles.ToRotation(followData.RotationEulerOffset) * RotationOf(followData.ReferenceTargetToCameraMatrix);
        return followData.TargetTransform.Rotation * Quaternion.Lerp(RotationOf(startRunTargetToCameraMatrix), end, Math.Clamp(ratio, 0, 1));
    }

    /// <summary>How far the camera is from the pose that all framings share.</summary>
    public (Vector3 Position, Quaternion Rotation) GetReferenceOffsets()
    {
        var (target, camera) = (followData.TargetTransform, followData.CameraTransform);
        var reference = followData.ReferenceTargetToCameraMatrix;
        return (
            target.PointToLocal(camera.Position) - reference.Translation,
            Quaternion.Inverse(target.Rotation) * camera.Rotation * Quaternion.Inverse(RotationOf(reference))
        );
    }

    private static Quaternion RotationOf(Matrix4x4 pose) =>
        Angles.Look(new Vector3(pose.M31, pose.M32, pose.M33), new Vector3(pose.M21, pose.M22, pose.M23));
}
