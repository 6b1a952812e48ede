using Kvor.Services;
using Kvor.Tuning;

namespace Quellan.Pipes;

/// <summary>The owner of a segment's pipe network: whatever changes in it becomes one event, upon which the liquid finds its way anew.</summary>
public sealed partial class PipesController : Component
{
    [Service] private IUaService tuning;
    [Service] private ISoundsService sounds;
    [Service] private IGameEventService events;
    [Service] private IInputService input;
    [Service] private IPlayerDataService player;
    [Service] private IVibrationService vibration;

    private readonly List<Pipe> pipesOnLevel = [];
    private readonly List<ValveHandler> valvesOnLevel = [];

    private HoseInputManager? hoseInputManager;
    private ValveInputManager? valveInputManager;
    private PinInputManager? pinInputManager;

    /// <summary>What pipes lose while they are emptied is no news.</summary>
    private bool isLockedForWaterRouteUpdate;

    /// <summary>
    /// The route must be worked out anew: the connector that joined or left, the pipes of the segment, and the connector that lost its partner.
    /// Each may be none.
    /// </summary>
    public event Action<BaseConnector?, List<Pipe>?, BaseConnector?>? OnWaterRouteUpdated;

    /// <summary>The player plugged a hose in.</summary>
    public event Action? OnHoseConnected;

    /// <summary>Every pipe of the segment, hoses, tanks and funnels included, in the order of the hierarchy.</summary>
    public List<Pipe> ConnectedPipes => pipesOnLevel;

    /// <summary>Puts the network together. Called once, after the solver's own.</summary>
    public void Initialize()
    {
        tuning.Misc.OnUpdated += OnChangeConnectors;
        (hoseInputManager, valveInputManager, pinInputManager) = (new HoseInputManager(input), new ValveInputManager(input), new PinInputManager(input));
        hoseInputManager.OnHoseTaken += PickUp;
        hoseInputManager.OnHoseDropped += CalmDown;
        ValveHandler.OnPipeRotated += UpdateRoute;
        PinHandler.OnPinOpened += UpdateRoute;

        GetBelow(pipesOnLevel);
        GetBelow(hosesOnLevel);
        GetBelow(valvesOnLevel);
        ArrangeHoses();
        foreach (var pipe in pipesOnLevel)
            Join(pipe);

        // By then every connector knows its neighbours, and closed pins have taken theirs away.
        After(
            0.1f,
            () =>
            {
                OnWaterRouteUpdated.Raise(null, pipesOnLevel, null);
                Vibrate(HapticType.LightImpact);
            }
        );
    }

    /// <summary>
    /// The segment starts again. What still pours or is on its way ends first: otherwise it would arrive in the new run.
    /// </summary>
    public void ResetPipes()
    {
        Get<WaterEffectController>()?.Reset();
        isLockedForWaterRouteUpdate = true;
        foreach (var pipe in pipesOnLevel)
            pipe.Reset();
        isLockedForWaterRouteUpdate = false;
        foreach (var valve in valvesOnLevel)
            valve.Reset();
        OnWaterRouteUpdated.Raise(null, pipesOnLevel, null);
    }

    public void UpdateRoute() => OnWaterRouteUpdated.Raise(null, null, null);

    private void OnFunnelFull() => OnWaterRouteUpdated.Raise(null, pipesOnLevel, null);

    private void OnFunnelEmpty() => Get<WaterEffectController>()?.TurnInitLiquidOff();

    protected override void Destroyed()
    {
        if (hoseInputManager is null)
            return;
        hoseInputManager.Deinitialize();
        valveInputManager?.Deinitialize();
        pinInputManager?.Deinitialize();
        tuning.Misc.OnUpdated -= OnChangeConnectors;
        ValveHandler.OnPipeRotated -= UpdateRoute;
        PinHandler.OnPinOpened -= UpdateRoute;
    }

    private void Join(Pipe pipe)
    {
        // Joins found here reach the neighbours' lists and nobody else: the first route comes later.
        foreach (var connector in pipe.Connectors)
            connector.Initialize();
        pipe.SpawnHoseConnectors(lockedCheck: true);
        pipe.OnConnectedToAnotherPipeEvent += OnHoseHoleConnected;
        pipe.OnDisconnectedFromAnotherPipeEvent += OnHoseHoleDisconnected;
        if (pipe is Funnel funnel)
        {
            funnel.OnFunnelFull += OnFunnelFull;
            funnel.OnFunnelEmpty += OnFunnelEmpty;
        }
    }

    /// <summary>The player wears other hose ends now.</summary>
    private void OnChangeConnectors(IMisc misc)
    {
        foreach (var pipe in pipesOnLevel)
            pipe.SpawnHoseConnectors(lockedCheck: false);
    }

    private void After(float seconds, Action action) => Tween.After(seconds, action).EndsWith(this);

    private void Vibrate(HapticType type) => vibration.PlayVibration(type);
}
