namespace Quellan.Data;

/// <summary>Levels where liquid runs through sand that the player digs.</summary>
public sealed class SandLevelsData : Asset
{
    [Authored] private int particlesToActivateFunnel = 25;

    public int ParticlesToActiveFunnel => particlesToActivateFunnel;

    /// <summary>Seconds until a drop that has reached the funnel is gone.</summary>
    [field: Authored] public float DeleteParticleDelay { get; } = 0.1f;

    // ---- the camera

    [field: Authored] public LiquidCameraType CameraType { get; } = LiquidCameraType.FollowFirstN;
    [field: Authored] public float CameraSpeed { get; } = 0.3f;
    [field: Authored] public float CameraOffset { get; } = -5;

    /// <summary>Drops at the very front.</summary>
    [field: Authored] public int ParticlesToFollow { get; } = 10;

    /// <summary>Seconds until the camera leaves for the room.</summary>
    [field: Authored] public float RoomCameraDelay { get; } = 1;

    /// <summary>The same where an announcement is read first.</summary>
    [field: Authored] public float RoomCameraDelayAnnouncer { get; } = 1.8f;

    [field: Authored] public float RoomCameraSpeed { get; } = 30;

    /// <summary>Slower liquid is silent.</summary>
    [field: Authored] public float PlaySoundLiquidSpeed { get; } = 0.05f;

    // ---- ledges

    /// <summary>How far those in the sand reach up and back.</summary>
    [field: Authored] public float SandVolumeOffset { get; } = 0.4f;

    /// <summary>Which way those of the stones lean: degrees, from the right on counter-clockwise.</summary>
    [field: Authored] public int VolumeAngle { get; } = 45;

    /// <summary>How far they reach aside and back.</summary>
    [field: Authored] public float VolumeOffset { get; } = 0.4f;

    /// <summary>A second, flat band behind each stone.</summary>
    [field: Authored] public bool EnableShadow { get; }

    [field: Authored] public int ShadowAngle { get; } = -90;
    [field: Authored] public float ShadowOffset { get; } = 0.2f;
}
