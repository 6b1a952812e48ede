namespace Modules.General;

public static class RectExtension
{
    /// <summary>Grows or shrinks about its middle.</summary>
    public static Rect ScaleSizeBy(this Rect rect, float scale) => rect.ScaleSizeBy(scale, rect.Center);

    public static Rect ScaleSizeBy(this Rect rect, float scale, Vector2 pivotPoint) =>
        Rect.Between((rect.Min - pivotPoint) * scale + pivotPoint, (rect.Max - pivotPoint) * scale + pivotPoint);
}
