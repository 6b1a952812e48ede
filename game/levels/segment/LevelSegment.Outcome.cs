using Kvor.Services;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>What the liquid that arrives means for those who wait.</summary>
public sealed partial class LevelSegment
{
    private Vector3? sizeOfWaiting;

    public override void Complete(bool isSuccessfullyCompleted, LiquidType liquidType)
    {
        FinalLiquid = liquidType;
        // Where both burn, fire is what is seen.
        if (isSuccessfullyCompleted)
            foreach (var accepted in finalConnectorsList.Values)
                if (accepted.Contains(LiquidType.Fire) && accepted.Contains(LiquidType.Petrol))
                    FinalLiquid = LiquidType.Fire;
        EndHoseHint();
        isDecided = true;
        base.Complete(isSuccessfullyCompleted, liquidType);
    }

    private void OnFinalPipeConnected(BaseConnector connector)
    {
        var liquid = connector.Liquid;
        var accepted = finalConnectorsList[connector];
        IsPlumberFail = accepted.Contains(LiquidType.None);
        bool isSuccess = !IsPlumberFail && accepted.Contains(liquid);
        if (IsPlumberFail)
        {
            LevelResultsController?.UnsuccessfulFinish(LiquidType.None, plumberSpawnPoint);
        }
        else if (isSuccess)
        {
            LevelResultsController?.SuccessfulFinish(liquid, girlSpawnPoint);
            collectiblesHandler?.Stash();
        }
        else
        {
            LevelResultsController?.UnsuccessfulFinish(liquid, girlSpawnPoint);
            if (!KitServices.AbTestService.GetAbTestData().isNoFailTurnedOn)
                collectiblesHandler?.ResetCounts();
            BreakTanks(connector);
        }
        Complete(isSuccess, liquid);
    }

    private void BreakTanks(BaseConnector connector)
    {
        foreach (var pipe in pipesController.ConnectedPipes)
            if (pipe is Pump tank && tank.Connectors.Contains(connector))
                tank.Break();
    }

    /// <summary>Whoever waits for the liquid grows a little with excitement, and lets it out as it comes.</summary>
    private void HoldBreath()
    {
        if (isRoomless || girlSpawnPoint.spawnPoint is not { } place)
            return;
        var size = sizeOfWaiting ??= place.LocalScale;
        place.ScaleTo(size * new Vector3(0.98f, 1.08f, 1), 0.26f, Ease.OutCubic).Then().ScaleTo(size, 0.1f, Ease.InOutSine).EndsWith(this);
    }
}
