/// <summary>The upper edge of a room's frame. Spilled drops burst on it, and only now and then one gets through and meets a hat.</summary>
public sealed class DripEdge : Component, ICollisionListener
{
    [Authored]
    private ParticleEffect splash;

    /// <summary>Small drops out of each large one.</summary>
    [Authored]
    private int pieces = 3;

    /// <summary>Seconds from one that gets through to the next.</summary>
    [Authored]
    private float pause = 6;

    /// <summary>How far below the edge it goes on.</summary>
    [Authored]
    private float thickness = 1.8f;

    private readonly Color[] color = new Color[1];
    private double next;

    void ICollisionListener.CollisionBegan(in Collision collision)
    {
        if (collision.Other.Get<LiquidParticle>() is not { IsActive: true } drop)
            return;
        if (drop.IsEndless || Time.Now >= next)
        {
            if (!drop.IsEndless)
                next = Time.Now + pause;
            drop.Transform.Position -= new Vector3(0, thickness, 0);
            return;
        }
        color[0] = drop.Color;
        splash.Colors = color;
        splash.Transform.Position = drop.Transform.Position with { Z = splash.Transform.Position.Z };
        splash.Emit(pieces);
        drop.DisableParticle();
    }

    protected override void Enabled() => next = Time.Now + pause / 2;
}
