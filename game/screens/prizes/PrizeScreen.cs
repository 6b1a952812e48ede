using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>What screens have in common that give something away. Whatever is won is paid when it is decided; they only show it afterwards.</summary>
public abstract class PrizeScreen : UiScreen
{
    [Service] private IShopService shop;

    private bool isLeaving;

    protected IShopService Shop => shop;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        isLeaving = false;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        (KitServices.GetService<IRewardsPool>() as CustomRewardsPool)?.ClearCachedRewards();
    }

    /// <summary>However often it is asked for, the screen closes once.</summary>
    protected void Leave()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        IsInteractable = false;
        CustomFade.Cover(CustomFade.FadeType.WaveFade, () => UiManager?.Hide(ItemType!, null, null));
    }

    /// <summary>Shows in the popup that everybody shares what the player has got already.</summary>
    protected void Present(Reward prize, Action? afterwards)
    {
        if (isLeaving)
            return;
        CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => UiManager?.Show(UiPopupType.Unlock, PopupUnlockSettings.For(prize, afterwards), null));
    }

    protected void At(float seconds, Action action) => Tween.After(seconds, action).For(this).Unscaled().EndsWith(this);
}
