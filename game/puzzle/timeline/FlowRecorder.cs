using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Stands where a pipe's view would, and says in words what that one would show.</summary>
internal sealed class FlowRecorder : BaseFlowViewHandler
{
    public event Action<string>? Told;

    public override void FillPipe(BaseConnector connector, LiquidType liquidType, float duration) => Told.Raise($"{Name} fills with {liquidType}");

    public override void ReleasePipe(BaseConnector connector, float duration) => Told.Raise($"{Name} runs dry");

    public override void CustomReset() => Told.Raise($"{Name} is emptied");
}
