using static Quellan.Pipes.BaseConnector;

/// <summary>Pours loose liquid, drop by drop.</summary>
public sealed class LiquidSource : Component
{
    public bool IsEmitting { get; private set; }

    /// <summary>What drops that were caught elsewhere become when they pour out here; none leaves them as they are.</summary>
    public LiquidType ConverterLiquid { private get; set; }

    public void Play() => IsEmitting = true;

    public void Stop() => IsEmitting = false;

    /// <summary>Pours a drop that was caught elsewhere.</summary>
    public void TransferParticle(LiquidParticle particle) { }
}
