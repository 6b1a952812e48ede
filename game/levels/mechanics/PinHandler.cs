using Kvor.Services;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>Holds a joint shut: it takes the connectors under it out of play until its rod is pulled.</summary>
public sealed class PinHandler : Component, ITriggerListener
{
    [Service] private IAssetServices assets;

    private static readonly Vector3 farAway = new(100);

    private readonly List<(PipeConnector Connector, Vector3 Place)> connectorsUnder = [];

    [Authored] private SceneObject? pinHolder;

    private bool isPinOpen;

    /// <summary>A way is free, behind any pin.</summary>
    public static event Action? OnPinOpened;

    static PinHandler() => Runtime.AlsoReset(static () => OnPinOpened = null);

    public void TriggerEntered(Collider other)
    {
        if (isPinOpen || other.Get<PipeConnector>() is not { } connector || connectorsUnder.Exists(one => one.Connector == connector))
            return;
        // Pipes that turn meet other joints as they go.
        if (connector.GetAbove<ValveHandler>() is not null)
            return;
        connectorsUnder.Add((connector, connector.Transform.Position));
        // Each to a place of its own, or they would join there.
        connector.Transform.Position = (farAway + Transform.Position) * connectorsUnder.Count;
        connector.IsEffectEnabled = false;
    }

    /// <summary>The rod is out.</summary>
    public void OnFingerTouch()
    {
        if (isPinOpen || connectorsUnder.Count == 0)
            return;
        isPinOpen = true;
        Spurt();
        foreach (var (connector, place) in connectorsUnder)
        {
            connector.IsEffectEnabled = true;
            connector.Transform.Position = place;
        }
        OnPinOpened.Raise();
    }

    /// <summary>The liquid has waited behind the rod: it bursts out, and its front swells.</summary>
    private void Spurt()
    {
        var liquid = LiquidType.None;
        foreach (var (connector, _) in connectorsUnder)
            if (connector.GetAbove<Pipe>() is { } pipe)
            {
                pipe.PipeView?.Swell();
                if (liquid == LiquidType.None)
                    liquid = pipe.LiquidInPipe;
            }
        if (liquid == LiquidType.None || assets.VFXService.LoadConnectEffect(liquid)?.Copy(Transform.Parent) is not { } drops)
            return;
        drops.Transform.Position = Transform.Position with { Z = -3 };
        drops.Destroy(2);
    }

    protected override void Enabled()
    {
        if (pinHolder is not null)
            pinHolder.Transform.LocalPosition += new Vector3(0, 0, -5);
    }
}
