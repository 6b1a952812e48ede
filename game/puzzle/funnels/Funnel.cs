using Kvor.Services;

namespace Quellan.Pipes;

/// <summary>Catches loose liquid and, once there is enough, sends it on its way through the pipes behind it.</summary>
public sealed class Funnel : Pipe
{
    [Service] private IVibrationService vibration;

    // Found when it comes to life; without one of them it does not.
    private BaseConnector initConnector = null!;
    private IPipeSegment levelSegment = null!;
    private FunnelParticlesHandler funnelParticlesHandler = null!;

    /// <summary>Where the route began before any funnel was full, and what this one gave then.</summary>
    private BaseConnector? firstStart;
    private BaseConnector.LiquidType firstLiquid;

    /// <summary>One has caught what the segment is about: all others stop.</summary>
    public static bool IsFinalFunnelActive { get; private set; }

    static Funnel() => Runtime.AlsoReset(static () => IsFinalFunnelActive = false);

    /// <summary>The liquid ends here; otherwise it pours out again at the other end of the pipes.</summary>
    [field: Authored] public bool IsFinal { get; private set; } = true;

    public event Action? OnFunnelFull;

    public event Action? OnFunnelEmpty;

    /// <summary>From now on the route begins here, with the liquid that was caught most.</summary>
    public void InvokeFunnelFull(BaseConnector.LiquidType liquid)
    {
        LiquidConverter = liquid;
        levelSegment.InitConnector = initConnector;
        if (IsFinal)
        {
            IsFinalFunnelActive = true;
            funnelParticlesHandler.Swallow();
        }
        Vibrate();
        OnFunnelFull.Raise();
    }

    /// <summary>It gives nothing until it is full again, whatever else changes in the network.</summary>
    public void InvokeFunnelEmpty()
    {
        LiquidConverter = BaseConnector.LiquidType.None;
        levelSegment.InitConnector = initConnector;
        OnFunnelEmpty.Raise();
        Vibrate();
        if (initConnector.IsConnected)
            return;
        GetAbove<WaterEffectController>()?.TryRemoveWaterEffect(initConnector, 0);
        PipeView?.ReleasePipe(initConnector, 1);
    }

    /// <summary>What was caught pours out again at these sources, and nowhere else.</summary>
    /// <param name="converterType">What a pipe on the way makes of it; none for no change.</param>
    public void TransferWater(List<LiquidSource> outputs, BaseConnector.LiquidType converterType)
    {
        foreach (var source in outputs)
            source.ConverterLiquid = converterType;
        funnelParticlesHandler.AddOutputs(outputs);
    }

    /// <summary>These sources are going: what is left pours out at the others.</summary>
    public void EndTransfer(List<LiquidSource> outputs) => funnelParticlesHandler.RemoveOutputs(outputs);

    /// <summary>It has caught nothing yet.</summary>
    public override void Reset()
    {
        base.Reset();
        (LiquidConverter, levelSegment.InitConnector) = (firstLiquid, firstStart);
        Begin();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        initConnector = Connectors[0];
        levelSegment = Need(GetAbove<IPipeSegment>(evenInactive: true), "stand in a segment");
        (firstStart, firstLiquid) = (levelSegment.InitConnector, LiquidConverter);
        funnelParticlesHandler = Need<FunnelParticlesHandler>(GetBelow<FunnelParticlesHandler>(), "have an area below it that catches liquid");
        Begin();
    }

    private void Begin()
    {
        funnelParticlesHandler.Initialization();
        StopListening();
        funnelParticlesHandler.OnFull += InvokeFunnelFull;
        funnelParticlesHandler.OnEmpty += InvokeFunnelEmpty;
        levelSegment.OnComplete += LevelSegment_OnComplete;
        IsFinalFunnelActive = false;
    }

    private void LevelSegment_OnComplete()
    {
        if (levelSegment.WasSegmentCompletedSuccessfully)
            levelSegment.SetCharacters(CharactersState.SuccessfulFinish);
        StopListening();
    }

    private void StopListening()
    {
        funnelParticlesHandler.OnFull -= InvokeFunnelFull;
        funnelParticlesHandler.OnEmpty -= InvokeFunnelEmpty;
        levelSegment.OnComplete -= LevelSegment_OnComplete;
    }

    private T Need<T>(T? found, string rule)
        where T : class => found ?? throw new InvalidOperationException($"{this} must {rule}.");

    private void Vibrate() => vibration.PlayVibration(HapticType.LightImpact);
}
