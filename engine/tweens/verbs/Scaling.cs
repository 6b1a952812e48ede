namespace Engine;

/// <summary>Tweens for sizes, relative to the parent.</summary>
public static class Scaling
{
    extension(IPlaced thing)
    {
        /// <summary>The same along all axes.</summary>
        public Tween ScaleTo(float size, float seconds, Easing easing = default) => thing.ScaleTo(new Vector3(size), seconds, easing);

        public Tween ScaleTo(Vector3 size, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.LocalScale, static (t, size) => t.LocalScale = size, size, seconds, easing);

        public Tween ScaleYTo(float y, float seconds, Easing easing = default) =>
            thing.Animate(static t => t.LocalScale.Y, static (t, y) => t.LocalScale = t.LocalScale with { Y = y }, y, seconds, easing);
    }
}
