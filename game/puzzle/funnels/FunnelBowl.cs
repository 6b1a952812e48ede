namespace Quellan.Pipes;

/// <summary>The walls of a funnel, which hold what it has caught until that has poured out again. What comes into their lower half is caught.</summary>
public sealed class FunnelBowl : Component
{
    private const float CatchingPart = 0.6f;

    /// <summary>Drops stop before the middle of the rim, or they would be seen on its other side.</summary>
    private const float Rim = 0.25f;

    /// <summary>So far above its end the neck is closed for them.</summary>
    private const float Plug = 0.4f;

    /// <summary>The right side, from the mouth down to the neck. The left one is its mirror image.</summary>
    [Authored] private Vector2[] side;

    [Authored] private EdgeCollider walls;
    [Authored] private FlatBox area;

    /// <summary>The upper ends of both walls, the right one first.</summary>
    [Authored] private Transform[] lips;

    protected override void Created()
    {
        Span<Vector2> line = stackalloc Vector2[side.Length * 2];
        for (int i = 0; i < side.Length; i++)
            line[i] = line[^(i + 1)] = new Vector2(side[i].X - Rim, Math.Max(side[i].Y, side[^1].Y + Plug));
        for (int i = side.Length; i < line.Length; i++)
            line[i].X *= -1;
        walls.SetPoints(line);

        var (mouth, neck) = (side[0], side[^1]);
        for (int i = 0; i < lips.Length; i++)
            lips[i].LocalPosition = new Vector3(i == 0 ? mouth.X : -mouth.X, mouth.Y, 0);
        float height = (mouth.Y - neck.Y) * CatchingPart;
        area.Size = new Vector2(mouth.X * 2, height);
        area.Transform.LocalPosition = new Vector3(0, neck.Y + height / 2, 0);
    }
}
