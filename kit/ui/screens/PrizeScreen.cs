namespace Modules.UiKit;

/// <summary>What screens have in common that give something away. Whatever is won is paid when it is decided; they only show it afterwards.</summary>
public abstract class PrizeScreen : UiScreen
{
    /// <summary>From one popup to the next: the screen is seen in between, or it would flicker.</summary>
    private const float BetweenPopups = 0.4f;

    /// <summary>So long everybody sees the prize itself, before its popup comes.</summary>
    [Authored] private float popupDelay;

    /// <summary>Whoever is quick wins the next thing before he has seen the last one.</summary>
    private readonly Queue<Reward> presents = new();
    private bool isLeaving;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        isLeaving = false;
        presents.Clear();
    }

    /// <summary>However often it is asked for, the screen closes once.</summary>
    protected void Leave()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        IsInteractable = false;
        HideScreen();
    }

    protected virtual void HideScreen() => UiManager?.Hide(ItemType!, null, null);

    /// <summary>Shows in the popup that everybody shares what the player has got already, one thing after another.</summary>
    /// <param name="afterwards">When he has seen them all.</param>
    protected void Present(Reward prize, Action afterwards) =>
        At(popupDelay, () =>
        {
            presents.Enqueue(prize);
            if (presents.Count == 1)
                PresentNext(afterwards);
        });

    protected virtual void CreatePopupUnlock(IPopupUnlockSettings popupSettings) => UiManager?.Show(UiPopupType.Unlock, popupSettings, null);

    protected void At(float seconds, Action action) => Tween.After(seconds, action).For(this).EndsWith(this);

    private void PresentNext(Action afterwards)
    {
        if (!isLeaving)
            CreatePopupUnlock(PopupUnlockSettings.For(presents.Peek(), GoOn));

        void GoOn()
        {
            // The screen may have been opened anew under its popup.
            if (!presents.TryDequeue(out _))
                return;
            if (presents.Count > 0)
                At(BetweenPopups, () => PresentNext(afterwards));
            else
                afterwards();
        }
    }
}
