namespace Modules.General;

/// <summary>Where a cubic polynomial is zero.</summary>
public static class CubicFunction
{
    /// <summary>Measured by the size of the roots. Rounded factors tear a double root apart by as much.</summary>
    private const double SameRoot = 1e-3;

    /// <summary>The real roots of ax³ + bx² + cx + d, where a is not 0. A double root stands once.</summary>
    public static List<float> Solutions(float a, float b, float c, float d) => Solve(a, b, c, d).ConvertAll(static root => (float)root);

    internal static List<double> Solve(double a, double b, double c, double d)
    {
        var (p, q, r) = (b / a, c / a, d / a);
        double square = (p * p - 3 * q) / 9;
        double cube = (2 * p * p * p - 9 * p * q + 27 * r) / 54;
        double difference = cube * cube - square * square * square;
        if (difference < -1e-12 * cube * cube)
        {
            double angle = Math.Acos(cube / Math.Sqrt(square * square * square)) / 3;
            double reach = -2 * Math.Sqrt(square);
            return [.. new[] { 0, 1, -1 }.Select(turn => reach * Math.Cos(angle + turn * Math.Tau / 3) - p / 3)];
        }
        double first = -(cube < 0 ? -1 : 1) * Math.Cbrt(Math.Abs(cube) + Math.Sqrt(Math.Max(0, difference)));
        double second = first == 0 ? 0 : square / first;
        List<double> roots = [first + second - p / 3];
        // The other two are complex, and become one real root where their imaginary part vanishes.
        if (first != 0 && Math.Abs(first - second) < SameRoot * (Math.Abs(first) + Math.Abs(p / 3)))
            roots.Add(-(first + second) / 2 - p / 3);
        return roots;
    }
}
