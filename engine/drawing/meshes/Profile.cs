namespace Engine;

/// <summary>Something that other shapes lie on.</summary>
internal interface IBody
{
    /// <summary>z of its front at a place seen from the front.</summary>
    float Front(float x, float y);

    /// <summary>Which way the front looks there.</summary>
    Vector3 Normal(float x, float y);
}

/// <summary>The outline of a turned body, to be shared by shapes that must fit: a belly and the clothes on it.</summary>
public sealed class Profile : Asset
{
    /// <summary>Radius and height.</summary>
    [Authored] private Vector2[] points = [];

    internal static Vector2[] Read(ContentValue value) => value.Text is null ? value.As<Vector2[]>() : value.As<Profile>().points;

    /// <summary>The sizes of a ball, or a profile.</summary>
    internal static IBody ReadBody(ContentValue value) =>
        value.IsList && value.Items.All(static item => item.Text is not null)
            ? new BallBody(value.As<Vector3>())
            : new TurnedBody(Curves.Through(Read(value), 5));

    private sealed record BallBody(Vector3 Radii) : IBody
    {
        public float Front(float x, float y) =>
            -Radii.Z * MathF.Sqrt(Math.Max(0.02f, 1 - x * x / (Radii.X * Radii.X) - y * y / (Radii.Y * Radii.Y)));

        public Vector3 Normal(float x, float y) => new Vector3(x, y, Front(x, y)) / (Radii * Radii);
    }

    private sealed record TurnedBody(Vector2[] Line) : IBody
    {
        public float Front(float x, float y)
        {
            float radius = Curves.RadiusAt(Line, y);
            return -MathF.Sqrt(Math.Max(0.01f, radius * radius - x * x));
        }

        public Vector3 Normal(float x, float y) => new(x, 0, Front(x, y));
    }
}
