namespace Modules.General.HelperClasses;

/// <summary>Points on curves between two ends. Lists of points leave out the start and finish at the very end.</summary>
public static class Bezier
{
    public static Vector3 GetLinearPoint(Vector3 start, Vector3 end, float t) => start + t * (end - start);

    public static Vector3 GetQuadraticPoint(Vector3 start, Vector3 end, Vector3 pivot, float t)
    {
        float rest = 1 - t;
        return rest * rest * start + 2 * rest * t * pivot + t * t * end;
    }

    public static Vector3 GetCubicPoint(Vector3 start, Vector3 end, Vector3 pivot1, Vector3 pivot2, float t)
    {
        float rest = 1 - t;
        return rest * rest * rest * start + 3 * rest * rest * t * pivot1 + 3 * rest * t * t * pivot2 + t * t * t * end;
    }

    public static Vector3[] GetLinearCurve(Vector3 start, Vector3 end, int pointsCount) => Points(pointsCount, t => GetLinearPoint(start, end, t));

    public static Vector3[] GetQuadraticCurve(Vector3 start, Vector3 end, Vector3 pivot, int pointsCount) =>
        Points(pointsCount, t => GetQuadraticPoint(start, end, pivot, t));

    /// <param name="curviness">How far it bows to the side, in halves of its length; 0 is straight.</param>
    public static Vector3[] GetQuadraticCurve(Vector3 start, Vector3 end, float curviness, int pointsCount)
    {
        if (curviness == 0)
            return GetLinearCurve(start, end, pointsCount);
        var middle = start + (end - start) / 2;
        var half = middle - end;
        float side = Vector3.Distance(start, end) * 0.5f * curviness / MathF.Sqrt(half.X * half.X + half.Y * half.Y);
        return GetQuadraticCurve(start, end, new Vector3(middle.X - side * half.Y, middle.Y + side * half.X, 0), pointsCount);
    }

    public static Vector3[] GetCubicCurve(Vector3 start, Vector3 end, Vector3 pivot1, Vector3 pivot2, int points) =>
        pivot1.IsNear(pivot2) ? GetQuadraticCurve(start, end, pivot1, points) : Points(points, t => GetCubicPoint(start, end, pivot1, pivot2, t));

    private static Vector3[] Points(int count, Func<float, Vector3> at) => new Vector3[count].FillWith(i => at((i + 1) / (float)count));
}
