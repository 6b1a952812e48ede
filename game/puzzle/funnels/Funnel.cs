namespace Quellan.Pipes;

/// <summary>Catches loose liquid and, once there is enough, sends it on its way through the pipes behind it.</summary>
public sealed class Funnel : Pipe
{
    /// <summary>The liquid ends here; otherwise it pours out again at the other end of the pipes.</summary>
    [field: Authored]
    public bool IsFinal { get; private set; } = true;

    public event Action? OnFunnelFull;

    public event Action? OnFunnelEmpty;

    public void InvokeFunnelFull(BaseConnector.LiquidType liquid) => OnFunnelFull?.Invoke();

    public void InvokeFunnelEmpty() => OnFunnelEmpty?.Invoke();
}
