namespace Kvor.Services;

/// <summary>How often the player has hit the power meter.</summary>
public interface IPowerMeterService
{
    int MaxHits { get; }

    int Hits { get; }

    /// <summary>False when all hits are used up.</summary>
    bool TryHit();

    bool CanHit();

    /// <summary>Something that it can give is not owned yet.</summary>
    bool HasLockedRewardItems();

    void Reset();
}
