namespace Quellan.Cameras;

/// <summary>One framing of a flight, seen from the target. Offsets come on top of the pose that all framings share.</summary>
public sealed class CameraFollowDistantlyConfig
{
    public Vector3 InitialOffset { get; set; }

    /// <summary>Degrees.</summary>
    public Vector3 InitialRotationOffset { get; set; }

    /// <summary>Where the camera ends beside its target. Only the last framing's counts.</summary>
    public Vector3 EndTargetOffset { get; set; }
}
