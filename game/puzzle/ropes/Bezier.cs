/// <summary>A smooth curve that a fixed number of points pull at: it never has a corner, however wild they are.</summary>
public sealed class Bezier
{
    private readonly int pointsCount;
    private readonly int precission;

    /// <summary>How hard each point pulls at each place of the curve.</summary>
    private readonly float[,] mullers;

    public Bezier(int pointsCount, int precission)
    {
        (this.pointsCount, this.precission) = (pointsCount, precission);
        mullers = new float[pointsCount, Math.Max(0, precission)];
        PrepareMullers();
    }

    public static float Factorial(int n)
    {
        float product = 1;
        for (int i = 2; i <= n; i++)
            product *= i;
        return product;
    }

    public List<Vector4> GetSpline(List<Vector4> nodes)
    {
        List<Vector4> spline = [];
        GetSpline(nodes, spline);
        return spline;
    }

    /// <summary>The same into the caller's list.</summary>
    public void GetSpline(List<Vector4> nodes, List<Vector4> spline)
    {
        if (nodes.Count != pointsCount)
            throw new ArgumentException("Wrong points count!");
        spline.Clear();
        for (int i = 0; i < precission; i++)
        {
            var place = Vector4.Zero;
            for (int j = 0; j < pointsCount; j++)
                place += nodes[j] * mullers[j, i];
            spline.Add(place);
        }
    }

    /// <summary>How something would have to turn that moves along the curve, as quaternions.</summary>
    public List<Vector4> GetRotationsAsVec4(List<Vector4> spline)
    {
        List<Vector4> rotations = [];
        for (int i = 1; i < precission - 1; i++)
        {
            var turn = Quaternion.Slerp(Along(spline[i - 1], spline[i]), Along(spline[i], spline[i + 1]), 0.5f);
            rotations.Add(new Vector4(turn.X, turn.Y, turn.Z, turn.W));
        }
        rotations.Insert(0, rotations[0]);
        rotations.Add(rotations[^1]);
        return rotations;

        static Quaternion Along(Vector4 from, Vector4 to) => Angles.Look((to - from).AsVector3());
    }

    private void PrepareMullers()
    {
        int degree = pointsCount - 1;
        for (int i = 0; i < precission; i++)
        {
            float t = precission > 1 ? i * (1f / (precission - 1)) : 0;
            for (int j = 0; j <= degree; j++)
                mullers[j, i] = Factorial(degree) / (Factorial(j) * Factorial(degree - j)) * MathF.Pow(t, j) * MathF.Pow(1 - t, degree - j);
        }
    }
}
