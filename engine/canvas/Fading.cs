namespace Engine;

/// <summary>Tweens for what stands in interfaces. Those for places work as well: <c>button.ScaleTo(1, 0.2f)</c>.</summary>
public static class Fading
{
    extension(Graphic graphic)
    {
        public Tween FadeTo(float alpha, float seconds, Easing easing = default) =>
            Tween.To(graphic, static one => one.Alpha, static (one, alpha) => one.Alpha = alpha, alpha, seconds, easing);

        public Tween ColorTo(Color color, float seconds, Easing easing = default) =>
            Tween.To(graphic, static one => one.Color, static (one, color) => one.Color = color, color, seconds, easing);
    }

    extension(CanvasGroup group)
    {
        public Tween FadeTo(float alpha, float seconds, Easing easing = default) =>
            Tween.To(group, static one => one.Alpha, static (one, alpha) => one.Alpha = alpha, alpha, seconds, easing);
    }

    extension(CanvasRect rect)
    {
        /// <summary>To a place that counts from the anchors.</summary>
        public Tween SlideTo(Vector2 place, float seconds, Easing easing = default) =>
            Tween.To(rect, static one => one.AnchoredPosition, static (one, place) => one.AnchoredPosition = place, place, seconds, easing);

        public Tween SlideXTo(float x, float seconds, Easing easing = default) =>
            Tween.To(rect, static one => one.AnchoredPosition.X, static (one, x) => one.AnchoredPosition = one.AnchoredPosition with { X = x }, x, seconds, easing);

        public Tween SlideYTo(float y, float seconds, Easing easing = default) =>
            Tween.To(rect, static one => one.AnchoredPosition.Y, static (one, y) => one.AnchoredPosition = one.AnchoredPosition with { Y = y }, y, seconds, easing);
    }
}
