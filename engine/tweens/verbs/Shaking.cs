namespace Engine;

/// <summary>Tweens that end where they began.</summary>
public static class Shaking
{
    extension(IPlaced thing)
    {
        /// <summary>Shakes the place in the parent.</summary>
        /// <param name="strength">How far along each axis.</param>
        /// <param name="vibrato">Swings in a second.</param>
        /// <param name="randomness">Degrees by which a swing may stray from straight back: 0 swings evenly, 180 anyhow.</param>
        /// <param name="fadeOut">Grows weaker towards the end; otherwise it stops with its last swing.</param>
        public Tween ShakePlace(float seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
            thing.Swing(
                static t => t.LocalPosition,
                static (t, place) => t.LocalPosition = place,
                seconds,
                Swings.Shake(strength, seconds, vibrato, randomness, fadeOut)
            );

        /// <summary>Shakes the angles in the parent, by so many degrees about each axis.</summary>
        /// <inheritdoc cref="ShakePlace"/>
        public Tween ShakeRotation(float seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
            thing.Swing(
                static t => t.LocalAngles,
                static (t, angles) => t.LocalAngles = angles,
                seconds,
                Swings.Shake(strength, seconds, vibrato, randomness, fadeOut)
            );

        /// <summary>Pushes it away, from where it swings back like a spring.</summary>
        /// <param name="elasticity">How far it swings to the other side: 0 not at all, 1 as far as it was pushed.</param>
        public Tween PunchPlace(Vector3 push, float seconds, int vibrato = 10, float elasticity = 1) =>
            thing.Swing(
                static t => t.LocalPosition,
                static (t, place) => t.LocalPosition = place,
                seconds,
                Swings.Punch(push, seconds, vibrato, elasticity)
            );

        /// <inheritdoc cref="PunchPlace"/>
        public Tween PunchScale(Vector3 push, float seconds, int vibrato = 10, float elasticity = 1) =>
            thing.Swing(
                static t => t.LocalScale,
                static (t, size) => t.LocalScale = size,
                seconds,
                Swings.Punch(push, seconds, vibrato, elasticity)
            );

        private Tween Swing(Func<Transform, Vector3> get, Action<Transform, Vector3> set, float seconds, Swings swings) =>
            thing.Animate(get, set, default, seconds, Ease.Linear, (from, _, part) => from + swings.At(part));
    }
}
