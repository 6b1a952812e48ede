namespace Engine;

/// <summary>Covers the rim of a loose collider with balls: the solver knows nothing else that moves by itself.</summary>
internal static class BallMaker
{
    public static void Cover(FlatCollider collider, int number, List<Ball> balls)
    {
        var shape = collider.Shape;
        var ball = new Ball
        {
            Mover = collider.Body!.Number,
            Collider = number,
            Friction = collider.Friction,
            Bounce = collider.Bounce,
            Id = (uint)(collider.CreationNumber * 64),
        };
        if (shape.IsCircle)
        {
            balls.Add(ball with { Place = shape.Sides[0].From, Radius = shape.Radius });
            return;
        }
        var size = shape.High - shape.Low;
        float radius = Math.Clamp(Math.Min(size.X, size.Y) / 8, 0.01f, 0.2f);
        foreach (ref readonly var side in shape.Sides)
        {
            // Close enough together that nothing as wide as the body gets in between.
            int count = Math.Clamp((int)(side.Along.Length() / (radius * 4)), 1, 8);
            for (int i = 0; i < count; i++)
            {
                balls.Add(ball with { Place = Inside(side.From + side.Along * i / count, shape, radius), Radius = radius });
                ball.Id++;
            }
        }
    }

    /// <summary>Moved inwards by the radius, so that the ball does not stick out.</summary>
    private static Vector2 Inside(Vector2 point, FlatShape shape, float radius)
    {
        var middle = (shape.Low + shape.High) / 2;
        return point + Vector2.Clamp(middle - point, new Vector2(-radius), new Vector2(radius));
    }
}
