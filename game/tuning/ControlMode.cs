namespace Kvor.Services;

/// <summary>Ways to steer what turns under the player's finger.</summary>
public enum ControlMode
{
    None = 0,
    InvisibleStick = 1,
    VisibleStick = 2,
    AutoRotate = 3,
    AutoRotateAndTilt = 4,
}
