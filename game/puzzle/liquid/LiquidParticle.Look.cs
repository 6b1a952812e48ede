using Quellan.Data;

// What is seen of a drop: its colours, and a trail that joins it to the next one.
public sealed partial class LiquidParticle
{
    private static readonly int mainColor = Shader.Property("_Color");
    private static readonly int lightColor = Shader.Property("_ColorLight");
    private static readonly int darkColor = Shader.Property("_ColorDark");

    [Authored] private Transform? trail;

    /// <summary>A drop of a pond that is slower than this has no trail.</summary>
    [Authored] private float minTrailSpeed = 0.35f;

    [Authored] private float maxTrailScale = 5;

    private SpriteRenderer? trailRenderer;
    private List<SpriteRenderer>? renderers;

    private void Paint(in LiquidData.LiquidColorInfo colors)
    {
        int last = colors.baseColors.Count - 1;
        if (sourceInfo.colorIndex < 0)
        {
            color = colors.baseColors[Chance.Between(0, last + 1)];
        }
        else
        {
            sourceInfo.colorIndex = Math.Min(sourceInfo.colorIndex, last);
            color = colors.baseColors[sourceInfo.colorIndex] * (1 + (0.5f - Chance.Between(0f, 1f)) * colors.colorVariance);
        }
        // Black stands for "nobody has chosen one".
        var light = colors.lightColor == Color.Black || colors.lightColor == Color.Clear ? color * 1.5f : colors.lightColor;
        color.A *= alphaMultiplier;

        if (renderers is null)
            GetBelow(renderers = []);
        foreach (var renderer in renderers)
        {
            renderer.Color = color;
            if (renderer.Material is not { Properties: var values })
                continue;
            values.Set(mainColor, color);
            values.Set(lightColor, light);
            values.Set(darkColor, color * 0.5f);
        }
    }

    private void UpdateTrail()
    {
        if (trail is not { Owner.IsActive: true })
            return;
        var velocity = rigidBody.Velocity;
        float speed = velocity.Length();
        var along = Angles.About(Vector3.UnitZ, MathF.Atan2(-velocity.Y, -velocity.X) * Angles.ToDegrees);
        if (infinite)
        {
            speed = Math.Max(0, (speed - minTrailSpeed) * 1.2f);
            along = Quaternion.Lerp(trail.Rotation, along, 0.05f);
        }
        trail.Rotation = along;

        float smallness = 1 / (Transform.LocalScale.X + 0.01f);
        if (trailRenderer is not null)
            trailRenderer.Color = color.WithAlpha(color.A + smallness);
        var scale = trail.LocalScale;
        trail.LocalScale = scale.WithX(float.Lerp(scale.X, Math.Min(0.9f + speed * smallness, maxTrailScale), 0.01f));
    }
}
