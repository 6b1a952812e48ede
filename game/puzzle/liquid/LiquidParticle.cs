using static Quellan.Pipes.BaseConnector;

/// <summary>One drop of loose liquid.</summary>
public sealed class LiquidParticle : Component
{
    public LiquidType Liquid { get; private set; } = LiquidType.Water;
}
