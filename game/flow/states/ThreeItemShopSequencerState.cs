using Kvor.Gui;
using Modules.UiKit;

/// <summary>The market stall, as long as there is anything that the player lacks.</summary>
public sealed class ThreeItemShopSequencerState : SequencerState
{
    public override void OnEnter()
    {
        if (((MyThreeItemsShopScreenSettings)Settings!).IsShopAvailable)
            base.OnEnter();
        else
            CloseState();
    }
}
