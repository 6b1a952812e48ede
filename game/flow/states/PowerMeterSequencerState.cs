using Kvor.Gui;
using Modules.UiKit;

/// <summary>The strength tester, while there is a skin to win.</summary>
public sealed class PowerMeterSequencerState : SequencerState
{
    public override void OnEnter()
    {
        if (((MyPowerMeterSettings)Settings!).IsPowerMeterAvailable)
            base.OnEnter();
        else
            CloseState();
    }
}
