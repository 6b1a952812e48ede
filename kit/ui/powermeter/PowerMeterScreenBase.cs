using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.UiKit;

/// <summary>
/// A strength tester with three strikes: one is free, each other costs a film. The screen says that the player strikes, and hears from the machine
/// when the strike has landed and when it is over.
/// </summary>
public abstract class PowerMeterScreenBase : UiScreen
{
    [Authored] private MoneyWidget moneyCounter;
    [Authored] private Button closeButton;
    [Authored] private Button freeHitButton;
    [Authored] private RewardedVideoAdvertisingButton superHitRewardedButton;
    [Authored] private RewardedVideoAdvertisingButton megaHitRewardedButton;

    /// <summary>One for each strike.</summary>
    [Authored] private SoundSettings[] hitSoundSettings = [];

    /// <summary>Seconds from the press to the sound.</summary>
    [Authored] private float[] hitSoundDelays = [];

    private ISubscriptionToken? onHitStartToken;
    private ISubscriptionToken? onHitToken;
    private ISubscriptionToken? onHitFinishToken;

    protected override Button? BackButton => closeButton;

    protected PowerMeterService Strikes { get; private set; } = new();

    protected IPowerMeterSettings Settings { get; private set; } = null!;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        Settings = (IPowerMeterSettings)settings!;
        Strikes = new PowerMeterService();
        moneyCounter.Initialize(Settings.GetMoney());
        superHitRewardedButton.Initialize(Settings.Placement);
        megaHitRewardedButton.Initialize(Settings.Placement);
        UpdateUi(Strikes.Hits);
    }

    protected override void Enabled()
    {
        base.Enabled();
        freeHitButton.Clicked += FreeHitButton_OnClick;
        closeButton.Clicked += CloseButton_OnClick;
        superHitRewardedButton.OnRewardedVideoButtonShow += SuperHitRewardedButton_OnRewardedVideoButtonShow;
        superHitRewardedButton.OnSkipButtonClick += SuperHitRewardedButton_OnSkipButtonClick;
        megaHitRewardedButton.OnRewardedVideoButtonShow += MegaHitRewardedButton_OnRewardedVideoButtonShow;
        megaHitRewardedButton.OnSkipButtonClick += MegaHitRewardedButton_OnSkipButtonClick;
        onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => PowerMeter_OnHitStart(hit.hitCount));
        onHitToken = EventDispatcher.Subscribe<PowerMeterOnHit>(hit => PowerMeter_OnHit(hit.hitCount));
        onHitFinishToken = EventDispatcher.Subscribe<PowerMeterOnHitFinish>(hit => PowerMeter_OnHitFinish(hit.hitCount));
    }

    protected override void Disabled()
    {
        base.Disabled();
        freeHitButton.Clicked -= FreeHitButton_OnClick;
        closeButton.Clicked -= CloseButton_OnClick;
        superHitRewardedButton.OnRewardedVideoButtonShow -= SuperHitRewardedButton_OnRewardedVideoButtonShow;
        superHitRewardedButton.OnSkipButtonClick -= SuperHitRewardedButton_OnSkipButtonClick;
        megaHitRewardedButton.OnRewardedVideoButtonShow -= MegaHitRewardedButton_OnRewardedVideoButtonShow;
        megaHitRewardedButton.OnSkipButtonClick -= MegaHitRewardedButton_OnSkipButtonClick;
        ForgetStrike();
    }

    /// <summary>Whatever is still on its way counts no more.</summary>
    protected void ForgetStrike()
    {
        EventDispatcher.Unsubscribe(onHitStartToken);
        EventDispatcher.Unsubscribe(onHitToken);
        EventDispatcher.Unsubscribe(onHitFinishToken);
    }

    /// <summary>The prize of a strike; the first is 0.</summary>
    protected abstract Reward GetRewardItem(int index);

    /// <summary>Where that prize hangs.</summary>
    protected abstract Transform GetRewardPlace(int index);

    protected virtual void UpdateUi(int hits)
    {
        ShowButtons(hits);
        if (hits == Strikes.MaxHits)
            Hide();
    }

    /// <summary>One at a time, and none after the last strike.</summary>
    protected virtual void ShowButtons(int hits)
    {
        freeHitButton.Owner.IsActive = hits == 0;
        superHitRewardedButton.Owner.IsActive = hits == 1;
        megaHitRewardedButton.Owner.IsActive = hits == 2;
    }

    protected virtual void HideButtons()
    {
        freeHitButton.Owner.IsActive = false;
        superHitRewardedButton.Owner.IsActive = false;
        megaHitRewardedButton.Owner.IsActive = false;
    }

    protected virtual void Hide()
    {
        UiManager?.Hide(ItemType!, null, null);
        Settings.OnScreenHide?.Invoke();
    }

    protected virtual void PlayHitSound(int hit) => PlayHitSound(hitSoundSettings, hit);

    /// <summary>Each when the strike lands.</summary>
    protected void PlayHitSound(SoundSettings[] sounds, int hit)
    {
        if (hit < sounds.Length)
            Tween.After(hit < hitSoundDelays.Length ? hitSoundDelays[hit] : 0, () => sounds[hit].Play()).For(this).EndsWith(this);
    }

    /// <summary>Also while a strike is on its way: what has not landed pays nothing.</summary>
    protected virtual void CloseButton_OnClick()
    {
        superHitRewardedButton.StopRewardRequest();
        megaHitRewardedButton.StopRewardRequest();
        Hide();
    }

    protected virtual void FreeHitButton_OnClick() => Strike();

    protected virtual void SuperHitRewardedButton_OnRewardedVideoButtonShow(AdActionResultType result) => StrikeForFilm(result);

    protected virtual void MegaHitRewardedButton_OnRewardedVideoButtonShow(AdActionResultType result) => StrikeForFilm(result);

    protected virtual void SuperHitRewardedButton_OnSkipButtonClick() => CloseButton_OnClick();

    protected virtual void MegaHitRewardedButton_OnSkipButtonClick() => CloseButton_OnClick();

    protected virtual void PowerMeter_OnHitStart(int hits) => HideButtons();

    protected virtual void PowerMeter_OnHit(int hits)
    {
        var reward = GetRewardItem(hits - 1);
        Settings.OnRewardGet?.Invoke(reward);
        reward.MarkAsReceived();
    }

    protected virtual void PowerMeter_OnHitFinish(int hits) =>
        CreatePopupUnlock(PopupUnlockSettings.For(GetRewardItem(hits - 1), RewardTicketsPanel_OnPrepareClose));

    protected virtual void CreatePopupUnlock(IPopupUnlockSettings popupSettings) => UiManager?.Show(UiPopupType.Unlock, popupSettings, null);

    /// <summary>The prize was looked at.</summary>
    protected virtual void RewardTicketsPanel_OnPrepareClose()
    {
        int hits = Strikes.Hits;
        if (GetRewardItem(hits - 1).Type == RewardType.Currency)
            moneyCounter.SetValueAfterFlight(Settings.GetMoney(), GetRewardPlace(hits - 1));
        UpdateUi(hits);
    }

    private void StrikeForFilm(AdActionResultType result)
    {
        if (result == AdActionResultType.Success)
            Strike();
    }

    /// <exception cref="InvalidOperationException">None is left.</exception>
    private void Strike()
    {
        if (!Strikes.TryHit())
            throw new InvalidOperationException($"{this} has no strike left after {Strikes.Hits}.");
        PlayHitSound(Strikes.Hits - 1);
        EventDispatcher.Dispatch(new PowerMeterOnHitStart(Strikes.Hits));
    }
}

/// <summary>With a machine that stands on the screen itself.</summary>
public class PowerMeterScreen : PowerMeterScreenBase
{
    [Authored] private PowerMeterController powerMeterController;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        powerMeterController.Initialize(Settings, Strikes);
    }

    protected override Reward GetRewardItem(int index) => powerMeterController.Rewards[index];

    protected override Transform GetRewardPlace(int index) => powerMeterController.Slots[index].Transform;
}
