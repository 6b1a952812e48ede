using Kvor.Services;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>What the liquid that arrives means for those who wait.</summary>
public sealed partial class LevelSegment
{
    /// <summary>Of people at rest.</summary>
    private readonly Dictionary<Transform, Vector3> sizes = [];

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
            // A pet sees it when its people do.
            Tween.After(0.2f, CheerWithPet).EndsWith(this);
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

    /// <summary>Everybody sees where it goes, and faces tell before it is there.</summary>
    private void Foresee(BaseConnector outlet, LiquidType liquid)
    {
        if (isDecided)
            return;
        var accepted = finalConnectorsList[outlet];
        SegmentCharactersState?.Foresee(liquid == LiquidType.None ? null : accepted.Contains(liquid), isForPlumber: accepted.Contains(LiquidType.None));
    }

    /// <summary>Whoever waits for the liquid grows a little with excitement, and lets it out as it comes. From what he does not want he ducks away.</summary>
    private void Brace(BaseConnector outlet, LiquidType liquid)
    {
        var accepted = finalConnectorsList[outlet];
        bool isForPlumber = accepted.Contains(LiquidType.None);
        if (isDecided || isRoomless || (isForPlumber ? plumberSpawnPoint : girlSpawnPoint).spawnPoint is not { } place)
            return;
        if (!sizes.TryGetValue(place, out var size))
            sizes[place] = size = place.LocalScale;
        var braced = accepted.Contains(liquid) ? new Vector3(0.98f, 1.08f, 1) : new Vector3(1.06f, 0.86f, 1);
        place.ScaleTo(size * braced, 0.26f, Ease.OutCubic).Then().ScaleTo(size, 0.1f, Ease.InOutSine).EndsWith(this);
    }
}
