namespace Engine;

/// <summary>Tweens for cameras and materials.</summary>
public static class Showing
{
    extension(Camera camera)
    {
        /// <summary>To half of the height that is seen, for a camera without perspective.</summary>
        public Tween ZoomTo(float size, float seconds, Easing easing = default) =>
            Tween.To(camera, static c => c.OrthographicSize, static (c, size) => c.OrthographicSize = size, size, seconds, easing);
    }

    extension(Material material)
    {
        /// <summary>One of its numbers: <c>material.FloatTo(Shader.Property("_CutOff"), 1, 0.5f)</c>.</summary>
        public Tween FloatTo(int property, float value, float seconds, Easing easing = default) =>
            Tween.To(
                material,
                m => m.Properties.GetFloat(property),
                (m, value) => m.Properties.Set(property, value),
                value,
                seconds,
                easing
            );
    }
}
