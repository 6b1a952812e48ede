namespace Modules.UiKit;

/// <summary>Asks once in the life of an installation how many stars the game deserves.</summary>
public class RateUsPopup : UiPopup
{
    /// <summary>So many stars are worth a page in the store.</summary>
    private const int GoodRating = 4;

    [Authored] private Button closePopupButton;

    /// <summary>Another way to close it.</summary>
    [Authored] private Button nextStateButton;

    [Authored] private StateButton rateStateButton;

    /// <summary>The first star first.</summary>
    [Authored] private List<StarButton> starButtons = [];

    private readonly List<Action> starListeners = [];
    private int currentRateStars;

    protected override Button? BackButton => closePopupButton;

    static RateUsPopup() => Runtime.AlsoReset(static () => OnExit = null);

    /// <summary>It was closed by one of its buttons.</summary>
    public static event Action? OnExit;

    /// <summary>The chosen stars, for those who react to them.</summary>
    protected virtual void Rated(int stars) { }

    /// <returns>False when the player was asked before, or the game has no such popup: nobody will hear of its end.</returns>
    public static bool Show()
    {
        var settings = RateUsSettings.Instance;
        if (settings.WasGameRateShown)
            return false;
        settings.WasGameRateShown = true;
        return Modules.UiKit.UiManager.Instance?.PopupManager.Show<RateUsPopup>(UiPopupType.RateUs, null, null) is not null;
    }

    public virtual void ClosePopup()
    {
        UiManager?.Hide(ItemType!, null, null);
        OnExit.Raise();
    }

    protected override void Enabled()
    {
        base.Enabled();
        for (int i = 0; i < starButtons.Count; i++)
        {
            int star = i;
            starListeners.Add(() => Choose(star));
            starButtons[i].button.Clicked += starListeners[i];
        }
        closePopupButton.Clicked += ClosePopup;
        nextStateButton.Clicked += ClosePopup;
        rateStateButton.activeButton.Clicked += Rate;
    }

    protected override void Disabled()
    {
        for (int i = 0; i < starButtons.Count; i++)
            starButtons[i].button.Clicked -= starListeners[i];
        starListeners.Clear();
        closePopupButton.Clicked -= ClosePopup;
        nextStateButton.Clicked -= ClosePopup;
        rateStateButton.activeButton.Clicked -= Rate;
        base.Disabled();
    }

    protected override void Started()
    {
        currentRateStars = 0;
        foreach (var star in starButtons)
            star.fillStar.Owner.IsActive = false;
        ShowRateButton(false);
    }

    private void Choose(int index)
    {
        if (currentRateStars == 0)
            foreach (var star in starButtons)
                if (star.bounceAnimator is { } bounce)
                    bounce.IsEnabled = false;
        for (int i = 0; i < starButtons.Count; i++)
            starButtons[i].fillStar.Owner.IsActive = i <= index;
        currentRateStars = index + 1;
        ShowRateButton(true);
        Rated(currentRateStars);
    }

    private void Rate()
    {
        if (currentRateStars < GoodRating)
            RateUsService.Instance?.SetRated();
        else
            RateUsService.Instance?.RateApp();
        ClosePopup();
    }

    private void ShowRateButton(bool isReady) => (rateStateButton.activeButton.Owner.IsActive, rateStateButton.inactiveButtonRoot.IsActive) = (isReady, !isReady);

    public sealed record StateButton(Button activeButton, SceneObject inactiveButtonRoot);

    public sealed record StarButton(Button button, Animator? bounceAnimator, Graphic fillStar);
}

/// <summary>A question with two buttons, for games that want no stars.</summary>
public abstract class RateUsLightPopupBase : UiPopup
{
    [Authored] private Button closeButton;
    [Authored] private Button rateButton;

    protected override Button? BackButton => closeButton;

    protected override void Enabled()
    {
        base.Enabled();
        closeButton.Clicked += CloseButton_OnClick;
        rateButton.Clicked += RateButton_OnClick;
    }

    protected override void Disabled()
    {
        closeButton.Clicked -= CloseButton_OnClick;
        rateButton.Clicked -= RateButton_OnClick;
        base.Disabled();
    }

    protected virtual void CloseButton_OnClick() { }

    protected virtual void RateButton_OnClick() { }
}
