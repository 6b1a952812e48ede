namespace Quellan.Cameras;

public static class Utils
{
    /// <summary>How far away a camera with perspective sees so much width, and no more.</summary>
    public static float GetDistanceToIncludeBoundsWidth(Camera camera, float boundsWidth) =>
        boundsWidth / 2 / (MathF.Tan(camera.FieldOfView * Angles.ToRadians / 2) * camera.Aspect);
}
