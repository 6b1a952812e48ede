using static Quellan.Pipes.BaseConnector;

/// <summary>The upper edge of a room's frame. Spilled drops burst on it and run along it, and now and then one falls off above a hat.</summary>
public sealed class DripEdge : Component, ICollisionListener
{
    [Authored] private ParticleEffect splash;

    /// <summary>The one that gets through. Its gravity says how soon it meets the hat.</summary>
    [Authored] private ParticleEffect drip;

    /// <summary>Small drops out of each large one.</summary>
    [Authored] private int pieces = 3;

    /// <summary>Seconds from one that gets through to the next.</summary>
    [Authored] private float pause = 12;

    /// <summary>How far below the edge it goes on.</summary>
    [Authored] private float thickness = 1.8f;

    private readonly Color[] color = new Color[1];
    private double next;

    /// <summary>A hat has got a drop of this.</summary>
    public event Action<LiquidType>? OnHatMet;

    /// <summary>The top of the hat below, while its owner has nothing else to do.</summary>
    public Func<Vector3?>? FindHat { private get; set; }

    void ICollisionListener.CollisionBegan(in Collision collision)
    {
        if (collision.Other.Get<LiquidParticle>() is not { IsActive: true } drop)
            return;
        if (drop.IsEndless)
        {
            drop.Transform.Position -= new Vector3(0, thickness, 0);
            return;
        }
        color[0] = drop.Color;
        Burst(drop.Transform.Position, pieces);
        if (Time.Now >= next && FindHat?.Invoke() is { } hat)
            Drip(hat, drop);
        drop.DisableParticle();
    }

    protected override void Enabled() => next = Time.Now + pause / 2;

    private void Drip(Vector3 hat, LiquidParticle drop)
    {
        next = Time.Now + pause;
        var (start, paint, liquid) = (Transform.Position.Y + EdgeHeight - thickness, drop.Color, drop.Liquid);
        drip.Colors = [paint];
        drip.Transform.Position = new Vector3(hat.X, start, drip.Transform.Position.Z);
        drip.Emit(1);
        Tween.After(MathF.Sqrt(2 * Math.Max(0, start - hat.Y) / -drip.Gravity.Y), Meet).EndsWith(this);

        void Meet()
        {
            color[0] = paint;
            Burst(hat, 2 * pieces);
            OnHatMet.Raise(liquid);
        }
    }

    private float EdgeHeight => Get<EdgeCollider>() is { Points: [var first, ..] } ? first.Y : 0;

    private void Burst(Vector3 place, int count)
    {
        splash.Colors = color;
        splash.Transform.Position = place with { Z = splash.Transform.Position.Z };
        splash.Emit(count);
    }
}
