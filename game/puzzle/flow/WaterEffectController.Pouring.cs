using Kvor.Services;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Liquid that pours out of open ends.</summary>
public sealed partial class WaterEffectController
{
    /// <summary>Seconds in which the last drops of an effect may still fall.</summary>
    [Authored] private float delayBeforeDestroy = 3;

    private readonly Dictionary<BaseConnector, SceneObject> waterEffects = [];
    private readonly Dictionary<BaseConnector, LiquidType> connectorsLiquidsTypes = [];

    /// <summary>The latest pass whose liquid has come there.</summary>
    private readonly Dictionary<BaseConnector, int> arrivedWith = [];

    /// <summary>Stops the pouring at a connector, now or some seconds later.</summary>
    public void TryRemoveWaterEffect(BaseConnector connector, float delay)
    {
        if (delay <= float.Epsilon)
        {
            StopPouring(connector);
            return;
        }
        int ended = passes;
        After(
            delay,
            () =>
            {
                // New liquid may have come by a shorter way, and overtaken the last drop: it pours on.
                if (arrivedWith.GetValueOrDefault(connector) <= ended)
                    StopPouring(connector);
            }
        );
    }

    private void StartPouring(BaseConnector connector, float delay)
    {
        int sent = passes;
        // By the time it gets there another one may be full.
        var funnel = StartingFunnel();
        if (delay <= float.Epsilon)
            CreateWater(connector, sent, funnel);
        else
            After(delay, () => CreateWater(connector, sent, funnel));
    }

    /// <param name="source">The funnel that the liquid comes from, if it does.</param>
    private void CreateWater(BaseConnector connector, int sent, Funnel? source)
    {
        // Cut off meanwhile, it still gives what is left in the pipe, and stops with the last drop.
        if (!connector.IsEffectEnabled || connector.Liquid == LiquidType.None)
            return;
        if (connector.IsConnected)
        {
            // Somebody plugged in while the liquid was on its way: it runs on.
            OnWaterRouteUpdated_UpdateWaterEffect(null, null, null);
            return;
        }
        arrivedWith[connector] = Math.Max(sent, arrivedWith.GetValueOrDefault(connector));
        if (waterEffects.ContainsKey(connector))
        {
            if (!connectorsLiquidsTypes.TryGetValue(connector, out var shown) || shown == connector.Liquid)
                return;
            ForgetEffect(connector);
        }
        ShowEffect(connector, source);
        connectorsLiquidsTypes[connector] = connector.Liquid;
        connector.IsPouring = true;
        if (!activeLiquidTypes.Contains(connector.Liquid))
            activeLiquidTypes.Add(connector.Liquid);
        TryStartLiquidSound();
    }

    private void ShowEffect(BaseConnector connector, Funnel? source)
    {
        if (GetPipeByConnector(connector) is not { } pipe)
            return;
        var template = assets.VFXService.LoadWaterEffect(connector.Liquid, connector.ConnectorType);
        if (template is null)
            return;
        var effect = template.Copy(pipe.ConnectorsTransform[connector]);
        waterEffects[connector] = effect;

        var sources = new List<LiquidSource>();
        effect.GetBelow(sources);
        if (sources.Count > 0 && connector.ConnectorType == ConnectorEffectType.Pipe && source is { IsFinal: false })
            source.TransferWater(sources, pipe.LiquidConverter);
        else
            foreach (var mouth in sources)
                mouth.Play();
        effect.GetBelow<ParticleEffect>()?.Play();
    }

    private Funnel? StartingFunnel() => InitialConnector is { } initial ? GetPipeByConnector(initial) as Funnel : null;

    private void StopPouring(BaseConnector connector)
    {
        if (!connector.IsPouring && !waterEffects.ContainsKey(connector))
            return;
        TryStopLiquidSound();
        connector.IsPouring = false;
        ForgetEffect(connector);
        TryStartLiquidSound();
    }

    /// <summary>What poured here is gone from the picture, the tables and the sound.</summary>
    private void ForgetEffect(BaseConnector connector)
    {
        if (waterEffects.Remove(connector, out var effect) && effect.Exists())
            EndEffect(effect);
        // The connector's own liquid may be another by now, or none.
        if (connectorsLiquidsTypes.Remove(connector, out var liquid) && !connectorsLiquidsTypes.ContainsValue(liquid))
            activeLiquidTypes.Remove(liquid);
    }

    private void EndEffect(SceneObject effect)
    {
        var sources = new List<LiquidSource>();
        effect.GetBelow(sources);
        foreach (var source in sources)
            source.Stop();
        foreach (var pipe in pipes)
            (pipe as Funnel)?.EndTransfer(sources);
        effect.GetBelow<ParticleEffect>()?.Stop();
        effect.Destroy(delayBeforeDestroy);
    }
}
