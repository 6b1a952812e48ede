using Modules.Corvex.Ioc;

namespace Modules.UiKit;

/// <summary>Counts the strikes of one visit.</summary>
public class PowerMeterService
{
    public int MaxHits => 3;

    public int Hits { get; private set; }

    public virtual bool CanHit => Hits < MaxHits;

    public virtual void Reset() => Hits = 0;

    /// <returns>False when none is left.</returns>
    public virtual bool TryHit()
    {
        if (!CanHit)
            return false;
        Hits++;
        return true;
    }
}

/// <summary>The player strikes. The first strike is 1.</summary>
public sealed record PowerMeterOnHitStart(int hitCount) : IEvent;

/// <summary>The strike has landed: its prize belongs to the player.</summary>
public sealed record PowerMeterOnHit(int hitCount) : IEvent;

/// <summary>Everybody has seen how far it went.</summary>
public sealed record PowerMeterOnHitFinish(int hitCount) : IEvent;
