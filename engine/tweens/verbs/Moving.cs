namespace Engine;

/// <summary>Tweens that move things. Those for one axis leave the others to whoever else moves the thing.</summary>
public static class Moving
{
    extension(IPlaced thing)
    {
        public Tween MoveTo(Vector3 to, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.Position, static (t, place) => t.Position = place, to, seconds, easing);

        public Tween MoveXTo(float x, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.Position.X, static (t, x) => t.Position = t.Position with { X = x }, x, seconds, easing);

        public Tween MoveYTo(float y, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.Position.Y, static (t, y) => t.Position = t.Position with { Y = y }, y, seconds, easing);

        /// <summary>So far from where it is when this begins.</summary>
        public Tween MoveBy(Vector3 way, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.Position, static (t, place) => t.Position = place, way, seconds, easing, Added);

        public Tween LocalMoveTo(Vector3 to, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.LocalPosition, static (t, place) => t.LocalPosition = place, to, seconds, easing);

        public Tween LocalMoveXTo(float x, float seconds, Easing easing = default) =>
            thing.Animate(
                static t => t.LocalPosition.X,
                static (t, x) => t.LocalPosition = t.LocalPosition with { X = x },
                x,
                seconds,
                easing
            );

        public Tween LocalMoveYTo(float y, float seconds, Easing easing = default) =>
            thing.Animate(
                static t => t.LocalPosition.Y,
                static (t, y) => t.LocalPosition = t.LocalPosition with { Y = y },
                y,
                seconds,
                easing
            );

        /// <summary>To a place in some leaps, each so high above the straight way.</summary>
        public Tween JumpTo(Vector3 to, float height, int leaps, float seconds, Easing easing = default) =>
            thing.Animate(
                static t => t.Position,
                static (t, place) => t.Position = place,
                to,
                seconds,
                easing,
                (from, to, part) =>
                {
                    float leap = part * Math.Max(1, leaps) % 1;
                    return Vector3.Lerp(from, to, part) + Vector3.UnitY * (4 * height * leap * (1 - leap));
                }
            );
    }

    internal static Vector3 Added(Vector3 from, Vector3 way, float part) => from + way * part;
}
