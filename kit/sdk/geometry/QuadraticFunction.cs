namespace Modules.General;

/// <summary>Where a polynomial of the fourth degree is zero.</summary>
public static class QuadraticFunction
{
    /// <summary>Rounding leaves about this much of what should be 0.</summary>
    private const double Rounding = 1e-7;

    /// <summary>The four roots of x⁴ + bx³ + cx² + dx + e. Those that are not real stand as NaN in their places.</summary>
    /// <param name="a">Not used: divide the others by the leading factor first.</param>
    public static List<float> Solutions(float a, float b, float c, float d, float e) => Solve(b, c, d, e).ConvertAll(static root => (float)root);

    private static List<double> Solve(double b, double c, double d, double e)
    {
        double odd = b * b * b / 8 - b * c / 2 + d;
        // Measured by the size of the roots: where they lie evenly about 0, rounding is all that is left of b and d.
        double size = Math.Abs(b) + Math.Sqrt(Math.Abs(c)) + Math.Cbrt(Math.Abs(d)) + Math.Sqrt(Math.Sqrt(Math.Abs(e)));
        if (Math.Abs(odd) <= Rounding * size * size * size)
            return SolveEven(b, c, d, e);
        double y = CubicFunction.Solve(1, -c, b * d - 4 * e, -((b * b - 4 * c) * e + d * d))[0];
        double middle = Root(b * b / 4 - c + y, b * b / 4 + Math.Abs(c) + Math.Abs(y));
        double even = b * b / 2 - c - y;
        double square = b * b / 2 + Math.Abs(c) + Math.Abs(y);
        double first = Root(even - 2 * odd / middle, square);
        double second = Root(even + 2 * odd / middle, square);
        return
        [
            (-b / 2 + middle + first) / 2,
            (-b / 2 + middle - first) / 2,
            (-b / 2 - middle + second) / 2,
            (-b / 2 - middle - second) / 2,
        ];
    }

    /// <summary>Seen from its middle, at -b/4, the curve is the same on both sides: the square of the distance solves a quadratic equation.</summary>
    private static List<double> SolveEven(double b, double c, double d, double e)
    {
        double middle = -b / 4;
        double p = c - 3 * b * b / 8;
        double r = e - b * d / 4 + b * b * c / 16 - 3 * b * b * b * b / 256;
        double spread = Root(p * p - 4 * r, p * p + 4 * Math.Abs(r));
        double far = Root((spread - p) / 2, Math.Abs(p) + spread);
        double near = Root((-p - spread) / 2, Math.Abs(p) + spread);
        return [middle + far, middle - far, middle + near, middle - near];
    }

    /// <summary>A double root gives 0 here, and rounding must not push it below.</summary>
    private static double Root(double value, double size) => Math.Sqrt(Math.Abs(value) < Rounding * size ? 0 : value);
}
