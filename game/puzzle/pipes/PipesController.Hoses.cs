using Kvor.Services;

namespace Quellan.Pipes;

/// <summary>What happens when hoses are plugged in and pulled out, and which of them lies in front.</summary>
public sealed partial class PipesController
{
    private readonly PlumberVoice joy = PlumberVoice.OfJoy();
    private readonly PlumberVoice effort = PlumberVoice.OfEffort();

    /// <summary>The first is drawn in front of all others.</summary>
    private readonly List<CorrugatedHose> hosesOnLevel = [];

    /// <summary>Draws a hose in front of the others.</summary>
    public void ProcceedHoseConnection(CorrugatedHose hose)
    {
        hosesOnLevel.Remove(hose);
        hosesOnLevel.Insert(0, hose);
        ArrangeHoses();
    }

    private void PickUp()
    {
        SetCharacters(CharactersState.HosePickUp, () => SetCharacters(CharactersState.HoseInHands));
        Vibrate(HapticType.LightImpact);
        if (effort.IsDue())
            effort.Speak(player, sounds);
    }

    private void CalmDown() => SetCharacters(CharactersState.Idle);

    private void SetCharacters(CharactersState state, Action? onComplete = null) => Get<ISegment>()?.SetCharacters(state, onComplete);

    private void ArrangeHoses()
    {
        for (int i = 0; i < hosesOnLevel.Count; i++)
            hosesOnLevel[i].GetBelow<ElasticRopeController>()?.UpdateZPos(i);
    }

    /// <param name="connectedHose">The hose end that joined; none for a rigid joint.</param>
    /// <param name="hose">The connector on the other side.</param>
    private void OnHoseHoleConnected(HoseConnector? connectedHose, BaseConnector hose)
    {
        if (isLockedForWaterRouteUpdate)
            return;
        if (connectedHose is { IsMovableConnector: true })
        {
            SetCharacters(CharactersState.HoseConnected, CalmDown);
            // At an outlet he waits for what comes of it.
            if (joy.IsDue() && Get<IPipeSegment>()?.IsOutlet(hose) != true)
                joy.Speak(player, sounds);
            sounds.Play("click_1");
            Vibrate(HapticType.MediumImpact);
            events.LevelEvents.ConnectHose();
            if (connectedHose.GetAbove<CorrugatedHose>() is { } owner)
                ProcceedHoseConnection(owner);
            OnHoseConnected.Raise();
        }
        // Between two dry ends nothing begins to flow.
        if (connectedHose is { IsPouring: true } || hose.IsPouring)
            After(0, () => OnWaterRouteUpdated.Raise(connectedHose, pipesOnLevel, null));
    }

    /// <param name="disconnectedHose">The connector that left.</param>
    /// <param name="hose">The one on the other side.</param>
    private void OnHoseHoleDisconnected(BaseConnector disconnectedHose, BaseConnector hose)
    {
        if (isLockedForWaterRouteUpdate)
            return;
        if (disconnectedHose is HoseConnector { IsMovableConnector: true })
        {
            if (disconnectedHose.GetAbove<CorrugatedHose>() is { } owner)
                ProcceedHoseConnection(owner);
            OnWaterRouteUpdated.Raise(disconnectedHose, pipesOnLevel, hose);
        }
        else if (hose.GetAbove<ValveHandler>() is not null)
        {
            After(
                0.01f,
                () =>
                {
                    OnWaterRouteUpdated.Raise(null, null, hose);
                    OnWaterRouteUpdated.Raise(null, null, disconnectedHose);
                }
            );
        }
    }
}
