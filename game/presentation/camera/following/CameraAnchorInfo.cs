namespace Quellan.Cameras;

/// <summary>Where a camera stands and looks.</summary>
public sealed record CameraAnchorInfo(Vector3 Position, Quaternion Rotation)
{
    public static CameraAnchorInfo CreateWithTransform(Transform transform) => new(transform.Position, transform.Rotation);

    public void ApplyToTransform(Transform transform) => (transform.Position, transform.Rotation) = (Position, Rotation);
}
