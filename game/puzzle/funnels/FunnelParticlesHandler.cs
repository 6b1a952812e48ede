using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>The mouth of a funnel: it catches drops, and when there are enough, hands them on one at a time.</summary>
public sealed partial class FunnelParticlesHandler : Component, IFlatTriggerListener
{
    private readonly List<LiquidParticle> particles = [];

    /// <summary>By the liquid as which they were caught.</summary>
    private readonly int[] countsByType = new int[Enum.GetValues<LiquidType>().Length];

    private int neededParticlesCount = 5;

    /// <summary>Seconds between two drops that pour out.</summary>
    private float deleteParticleDelay = 0.1f;

    /// <summary>Seconds after a catch in which fewer will do.</summary>
    [Authored] private float enableFunnelDelay = 2;

    /// <summary>Seconds without a drop after which it is empty.</summary>
    [Authored] private float disableFunnelDelay = 0.25f;

    private bool isFull;

    /// <summary>With the liquid that there is most of.</summary>
    public event Action<LiquidType>? OnFull;

    public event Action? OnEmpty;

    /// <summary>Empty, for a segment that begins or begins anew.</summary>
    public void Initialization()
    {
        Tweens.Kill(this);
        StopPouring();
        liquidOutputs.Clear();
        isFull = isSwallowing = false;
        var data = DataHub.Instance.SandLevelsData;
        (neededParticlesCount, deleteParticleDelay) = (data.ParticlesToActiveFunnel, data.DeleteParticleDelay);
        particles.Clear();
        Array.Clear(countsByType);
    }

    public void TriggerEntered(FlatCollider other)
    {
        if (other.Owner.Layer != LayerManager.WaterLayer || Funnel.IsFinalFunnelActive && !isSwallowing)
            return;
        if (other.Get<LiquidParticle>() is not { } drop || particles.Contains(drop))
            return;
        particles.Add(drop);
        if (isSwallowing)
            return;
        countsByType[(int)drop.Liquid]++;
        if (isFull)
            return;
        if (particles.Count >= neededParticlesCount)
            StartTransfer();
        else
            Tween.After(enableFunnelDelay, StartTransfer).For(this).EndsWith(this);
    }

    private void StartTransfer()
    {
        if (isFull || particles.Count == 0)
            return;
        isFull = true;
        if (liquidOutputs.Count > 0)
            TransferNextParticles();
        OnFull.Raise(GetBaseLiquidType());
    }

    /// <summary>Of two that are equally many the first in the list of liquids.</summary>
    private LiquidType GetBaseLiquidType()
    {
        var (most, count) = (LiquidType.Water, 0);
        for (int i = (int)LiquidType.Water; i < countsByType.Length; i++)
            if (countsByType[i] > count)
                (most, count) = ((LiquidType)i, countsByType[i]);
        return most;
    }
}
