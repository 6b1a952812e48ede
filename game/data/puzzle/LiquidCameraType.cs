namespace Quellan.Data;

/// <summary>Whom the camera follows while sand is dug.</summary>
public enum LiquidCameraType
{
    None = 0,
    FollowCenter = 1,
    FollowAverage = 2,
    FollowFirst = 3,
    FollowFirstN = 4,
}
