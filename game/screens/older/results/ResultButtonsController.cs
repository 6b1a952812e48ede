using Modules.General;

namespace Kvor.Gui;

/// <summary>What an older result can offer, in one panel: more coins or stars, for a film or as a present, the fair, or just to go on.</summary>
public sealed class ResultButtonsController : Component
{
    private const float Seconds = 0.5f;

    [Authored] private CancellableRewardVideoButton getTicketsAdsButton;
    [Authored] private CancellableRewardVideoButton getStarsAdsButton;
    [Authored] private Button getTicketsFreeButton;
    [Authored] private Button getStarsFreeButton;
    [Authored] private Button continueButton;
    [Authored] private Button fairButton;
    [Authored] private Label[] ticketsCounters;

    private Action? continueAction;
    private Action? extraTicketsGotAction;
    private Action? starsGotAction;
    private Action? fairAction;
    private RewardedVideoShowingAdsState ticketsRewardShowingAdsState;
    private int extraTicketsReward = -1;

    public void SetCallbacks(Action? continueAction, Action? extraTicketsGotAction, Action? starsGotAction, Action? fairAction) =>
        (this.continueAction, this.extraTicketsGotAction, this.starsGotAction, this.fairAction) = (continueAction, extraTicketsGotAction, starsGotAction, fairAction);

    public void SetTicketsRewardShowingAdsState(RewardedVideoShowingAdsState state) => ticketsRewardShowingAdsState = state;

    public void SetExtraTicketsReward(int reward) => extraTicketsReward = reward;

    /// <exception cref="InvalidOperationException">Coins are offered, and nobody has said how many.</exception>
    public Tween Show(ResultScreen.ResultStateType state)
    {
        if (state == ResultScreen.ResultStateType.ShowCoinsReward)
            OfferTickets();
        else
            MakeContinueOnly();
        SetButtonsEnabled(true);
        Tweens.Kill(Transform);
        return Transform.ScaleTo(1, Seconds).Unscaled().EndsWith(this);
    }

    public void Hide(bool isAnimated)
    {
        SetButtonsEnabled(false);
        Tweens.Kill(Transform);
        if (isAnimated)
            Transform.ScaleTo(0, Seconds).Unscaled().EndsWith(this);
        else
            Transform.LocalScale = Vector3.Zero;
    }

    public void RefreshButtons(RewardedVideoShowingAdsState state, Button freeButton, CancellableRewardVideoButton adsButton)
    {
        adsButton.Owner.IsActive = state == RewardedVideoShowingAdsState.Rewarded;
        freeButton.Owner.IsActive = state == RewardedVideoShowingAdsState.FreeReward;
        continueButton.Owner.IsActive = state == RewardedVideoShowingAdsState.None;
    }

    public void MakeContinueOnly()
    {
        RefreshButtons(RewardedVideoShowingAdsState.None, getTicketsFreeButton, getTicketsAdsButton);
        HideStarsAndFair();
    }

    public void SetButtonsEnabled(bool isOn)
    {
        getTicketsAdsButton.SetEnabled(isOn);
        getStarsAdsButton.SetEnabled(isOn);
        foreach (var button in (ReadOnlySpan<Button>)[getTicketsFreeButton, getStarsFreeButton, continueButton, fairButton])
            button.IsEnabled = isOn;
    }

    protected override void Created()
    {
        Transform.LocalScale = Vector3.Zero;
        getTicketsAdsButton.Initialize("ResultCoinsReward");
        getStarsAdsButton.Initialize("ResultStarsReward");
    }

    protected override void Enabled()
    {
        foreach (var button in (ReadOnlySpan<CancellableRewardVideoButton>)[getTicketsAdsButton, getStarsAdsButton])
        {
            button.OnRewardedVideoButtonShow += OnVideoShown;
            button.OnSkipButtonClick += Skip;
        }
        continueButton.Clicked += Continue;
        getTicketsFreeButton.Clicked += TakeTickets;
        getStarsFreeButton.Clicked += TakeStars;
        fairButton.Clicked += GoToFair;
    }

    protected override void Disabled()
    {
        foreach (var button in (ReadOnlySpan<CancellableRewardVideoButton>)[getTicketsAdsButton, getStarsAdsButton])
        {
            button.OnRewardedVideoButtonShow -= OnVideoShown;
            button.OnSkipButtonClick -= Skip;
        }
        continueButton.Clicked -= Continue;
        getTicketsFreeButton.Clicked -= TakeTickets;
        getStarsFreeButton.Clicked -= TakeStars;
        fairButton.Clicked -= GoToFair;
    }

    private void OfferTickets()
    {
        if (ticketsRewardShowingAdsState != RewardedVideoShowingAdsState.None && extraTicketsReward < 1)
            throw new InvalidOperationException("More coins are offered, but not how many: call SetExtraTicketsReward first.");
        HideStarsAndFair();
        foreach (var counter in ticketsCounters)
            counter.Text = MoneyFormat.GetAdditionString(Math.Max(extraTicketsReward, 0));
        RefreshButtons(ticketsRewardShowingAdsState, getTicketsFreeButton, getTicketsAdsButton);
    }

    private void HideStarsAndFair() => getStarsAdsButton.Owner.IsActive = getStarsFreeButton.Owner.IsActive = fairButton.Owner.IsActive = false;

    private void OnVideoShown(CancellableRewardVideoButton button, AdActionResultType result)
    {
        if (result != AdActionResultType.Success)
            return;
        if (button == getTicketsAdsButton)
            TakeTickets();
        else
            TakeStars();
    }

    private void Skip()
    {
        getTicketsAdsButton.StopRewardRequest();
        getStarsAdsButton.StopRewardRequest();
        Continue();
    }

    private void Continue() => continueAction?.Invoke();

    private void TakeTickets() => extraTicketsGotAction?.Invoke();

    private void TakeStars() => starsGotAction?.Invoke();

    private void GoToFair() => fairAction?.Invoke();
}
