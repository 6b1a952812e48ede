namespace Engine;

/// <summary>Tweens for rotations. Angles are degrees about x, y and z.</summary>
public static class Turning
{
    extension(IPlaced thing)
    {
        /// <summary>To some angles in the world, each the short way.</summary>
        public Tween TurnTo(Vector3 angles, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.WorldAngles, static (t, angles) => t.WorldAngles = angles, angles, seconds, easing, ShortWay);

        /// <summary>To a rotation in the world, on the straightest way.</summary>
        public Tween TurnTo(Quaternion rotation, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.Rotation, static (t, rotation) => t.Rotation = rotation, rotation, seconds, easing);

        /// <summary>To some angles in the parent, each the short way.</summary>
        public Tween LocalTurnTo(Vector3 angles, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.LocalAngles, static (t, angles) => t.LocalAngles = angles, angles, seconds, easing, ShortWay);

        public Tween LocalTurnTo(Quaternion rotation, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.LocalRotation, static (t, rotation) => t.LocalRotation = rotation, rotation, seconds, easing);

        /// <summary>Adds a turn about the thing's own axes, of any number of degrees.</summary>
        public Tween TurnBy(Vector3 angles, float seconds, Easing easing = default) =>
            thing.Animate(
                static t => t.LocalRotation,
                static (t, rotation) => t.LocalRotation = rotation,
                default,
                seconds,
                easing,
                (from, _, part) => from * Angles.ToRotation(angles * part)
            );

        /// <summary>Adds a turn about the world's axes, of any number of degrees.</summary>
        public Tween TurnInWorldBy(Vector3 angles, float seconds, Easing easing = default) =>
            thing.Animate(
                static t => t.Rotation,
                static (t, rotation) => t.Rotation = rotation,
                default,
                seconds,
                easing,
                (from, _, part) => Angles.ToRotation(angles * part) * from
            );
    }

    private static Vector3 ShortWay(Vector3 from, Vector3 to, float part) =>
        from + new Vector3(ShortTurn(from.X, to.X), ShortTurn(from.Y, to.Y), ShortTurn(from.Z, to.Z)) * part;

    /// <summary>Half a turn goes the way that the numbers say, even where rounding made it a little more.</summary>
    private static float ShortTurn(float from, float to)
    {
        const float half = 180.01f;
        float turn = (to - from) % 360;
        return turn > half ? turn - 360
            : turn < -half ? turn + 360
            : turn;
    }
}
