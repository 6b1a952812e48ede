using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Liquid that comes to an outlet of the segment.</summary>
public sealed partial class WaterEffectController
{
    /// <summary>From the first verdict on, reactions are heard and no liquid.</summary>
    private bool isFinalPipeCompleted;

    private void TellPipesWhatTheyAccept()
    {
        if (werePipesInitializedWithLiquids)
            return;
        foreach (var (connector, liquids) in finalConnectors)
            GetPipeByConnector(connector)?.InitializeWithFinalLiquids(liquids);
        werePipesInitializedWithLiquids = true;
    }

    private void CheckFinal(BaseConnector connector, LiquidType liquid)
    {
        if (liquid == LiquidType.None || connector.Liquid != liquid || !finalConnectors.TryGetValue(connector, out var accepted))
            return;
        if (GetPipeByConnector(connector) is not { } pipe || IsAwaited(pipe))
            return;
        if (isAllConnectorsRequire)
        {
            if (accepted.Contains(liquid) && !HaveAllWhatTheyAccept() || !OpenShower(liquid))
                return;
        }
        else if (accepted.Contains(LiquidType.None) && !isPlumberFailEnabled)
        {
            return;
        }
        isFinalPipeCompleted = true;
        TryStopLiquidSound();
        EndFlow();
        OnFinalPipeConnected.Raise(connector);
    }

    private bool HaveAllWhatTheyAccept()
    {
        foreach (var (connector, accepted) in finalConnectors)
            if (!accepted.Contains(connector.Liquid) || GetPipeByConnector(connector) is { } pipe && LeftToGo(pipe) > 0.01f)
                return false;
        return true;
    }

    /// <summary>False when it is open already: all has been said then.</summary>
    private bool OpenShower(LiquidType liquid)
    {
        if (GetBelow<ShowerConnector>() is not { } shower)
            return true;
        if (shower.IsPouring)
            return false;
        shower.Liquid = liquid;
        ShowEffect(shower, StartingFunnel());
        shower.IsPouring = true;
        return true;
    }
}
