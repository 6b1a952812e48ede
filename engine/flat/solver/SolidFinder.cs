namespace Engine;

/// <summary>Finds where loose balls touch a solid that gives way to nobody, or will run into it within the step.</summary>
internal sealed class SolidFinder(LooseBodies loose, ContactList contacts)
{
    public void Find(FlatCollider solid, int number, float seconds)
    {
        var shape = solid.Shape;
        var touched = new Ball
        {
            Radius = shape.Radius,
            Mover = solid.Body?.Number ?? 0,
            Collider = number,
            Friction = solid.Friction,
            Bounce = solid.Bounce,
            IsDisplaced = shape.HasMoved,
            Id = (uint)(solid.CreationNumber * 4096),
        };
        if (shape.IsFilled)
            PushOut(shape, touched);
        foreach (ref readonly var side in shape.Sides)
        {
            touched.Id++;
            foreach (ref readonly var ball in Beside(side.From, side.To, shape.Radius))
                if (!ball.IsInside)
                    Meet(ball, side, ref touched, seconds);
        }
        if (shape.IsFilled)
            foreach (ref var ball in Beside(shape.Low, shape.High, 0))
                ball.IsInside = false;
    }

    private void Meet(in Ball ball, in Side side, ref Ball touched, float seconds)
    {
        float reach = ball.Radius + touched.Radius;
        if (Math.Min(side.From.Y, side.To.Y) > ball.Place.Y + reach + ball.Reach || Math.Max(side.From.Y, side.To.Y) < ball.Place.Y - reach - ball.Reach)
            return;
        float share = side.ShareAt(ball.Place);
        touched.Place = side.From + side.Along * Math.Clamp(share, 0, 1);
        var way = ball.Place - touched.Place;
        float distance = way.Length();
        if (distance - reach > ContactList.Near)
            MeetSoon(ball, side, ref touched, seconds);
        else if (distance > 0 && IsItsOwn(side, share, ball.Place))
            contacts.Add(ball, touched, way / distance, distance - reach);
    }

    /// <summary>The corner between two sides belongs to one of them, or drops that slide along would stumble over it.</summary>
    private static bool IsItsOwn(in Side side, float share, Vector2 place) =>
        share > 1 ? !side.HasNext : share >= 0 || !side.HasPrevious || Vector2.Dot(place - side.From, side.From - side.Previous) >= 0;

    /// <summary>A fast ball that would be on the other side before anybody looks again.</summary>
    private void MeetSoon(in Ball ball, in Side side, ref Ball touched, float seconds)
    {
        ref readonly var mover = ref loose.Movers[ball.Mover];
        var way = (mover.Velocity + mover.Pull * seconds) * seconds;
        if (side.From == side.To)
            MeetPointSoon(ball, way, touched);
        else
            MeetLineSoon(ball, way, side, ref touched);
    }

    private void MeetLineSoon(in Ball ball, Vector2 way, in Side side, ref Ball touched)
    {
        var normal = Vector2.Normalize(Side.TurnLeft(side.Along));
        float height = Vector2.Dot(ball.Place - side.From, normal);
        if (height < 0)
            (normal, height) = (-normal, -height);
        float gap = height - ball.Radius - touched.Radius;
        float fall = -Vector2.Dot(way, normal);
        if (gap < 0 || gap > fall)
            return;
        float share = side.ShareAt(ball.Place + way * (gap / fall));
        if (share is < 0 or > 1)
            return;
        touched.Place = side.From + side.Along * share;
        contacts.Add(ball, touched, normal, gap);
    }

    private void MeetPointSoon(in Ball ball, Vector2 way, in Ball touched)
    {
        float reach = ball.Radius + touched.Radius;
        float length = way.Length();
        var direction = way / length;
        float nearest = Vector2.Dot(touched.Place - ball.Place, direction);
        float depth = reach * reach - (touched.Place - ball.Place - direction * nearest).LengthSquared();
        if (!(nearest > 0 && depth > 0) || nearest - MathF.Sqrt(depth) > length)
            return;
        var normal = (ball.Place + direction * (nearest - MathF.Sqrt(depth)) - touched.Place) / reach;
        contacts.Add(ball, touched, normal, Vector2.Dot(ball.Place - touched.Place, normal) - reach);
    }

    /// <summary>Balls with their middle inside leave by the nearest side, and by no other.</summary>
    private void PushOut(FlatShape shape, Ball touched)
    {
        foreach (ref readonly var side in shape.Sides)
            foreach (ref var ball in Beside(side.From, side.To, 0))
                ball.IsInside ^= FlatShape.IsAbove(side, ball.Place);
        foreach (ref readonly var ball in Beside(shape.Low, shape.High, 0))
        {
            if (!ball.IsInside)
                continue;
            float nearest = float.PositiveInfinity;
            foreach (ref readonly var side in shape.Sides)
            {
                var place = side.Nearest(ball.Place);
                float distance = Vector2.DistanceSquared(place, ball.Place);
                if (distance < nearest)
                    (nearest, touched.Place) = (distance, place);
            }
            nearest = MathF.Sqrt(nearest);
            var normal = nearest > 1e-5f ? (touched.Place - ball.Place) / nearest : Vector2.UnitY;
            contacts.Add(ball, touched, normal, -nearest - ball.Radius);
        }
    }

    /// <summary>All balls that may matter to something between two points, counting from left to right only.</summary>
    private Span<Ball> Beside(Vector2 from, Vector2 to, float radius)
    {
        float reach = radius + loose.FarthestReach;
        int first = loose.FirstFrom(Math.Min(from.X, to.X) - reach - 2 * loose.WidestRadius);
        int end = loose.FirstFrom(Math.Max(from.X, to.X) + reach);
        return loose.Balls[first..Math.Max(first, end)];
    }
}
