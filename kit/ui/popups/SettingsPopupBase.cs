using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.UiKit;

public interface IPopupSettingsSettings : IScreenSettings
{
    Func<bool> IsPrivacyPolicyAvailable { get; }
}

/// <summary>Shows the privacy button where the player was asked once.</summary>
public sealed class PopupSettingsSettings : IPopupSettingsSettings
{
    public Func<bool> IsPrivacyPolicyAvailable { get; } = static () => Services.GetService<IPrivacyManager>()?.IsPrivacyButtonAvailable == true;
}

public sealed record MusicValueChanged(bool isOn) : IEvent;

public sealed record SoundValueChanged(bool isOn) : IEvent;

public sealed record VibrationValueChanged(bool isOn) : IEvent;

/// <summary>Switches for music, sound and vibration, and the way to the terms.</summary>
public partial class SettingsPopupBase : UiPopup
{
    [Authored] private Button closeButton;
    [Authored] private SceneObject? optionalButtonsRoot;
    [Authored] private ButtonWithRoot privacyButton = new();
    [Authored] private Button vibrationButton;
    [Authored] private Button musicButton;
    [Authored] private Button soundButton;
    [Authored] private SceneObject enabledVibrationObject;
    [Authored] private SceneObject disabledVibrationObject;
    [Authored] private SceneObject enabledMusicObject;
    [Authored] private SceneObject disabledMusicObject;
    [Authored] private SceneObject enabledSoundObject;
    [Authored] private SceneObject disabledSoundObject;

    private IStatisticsManager? statisticsService;
    private ISoundManager? soundManager;

    protected override Button? BackButton => closeButton;

    public virtual IStatisticsManager? StatisticsService => statisticsService ??= Services.GetService<IStatisticsManager>();

    public virtual bool IsVibrationEnabled
    {
        get => StatisticsService?.IsVibrationEnabled ?? true;
        set
        {
            ShowSwitch(enabledVibrationObject, disabledVibrationObject, value);
            if (StatisticsService is { } statistics)
                statistics.IsVibrationEnabled = value;
            EventDispatcher.Dispatch(new VibrationValueChanged(value));
        }
    }

    public virtual bool IsMusicEnabled
    {
        get => StatisticsService?.IsMusicEnabled ?? true;
        set
        {
            ShowSwitch(enabledMusicObject, disabledMusicObject, value);
            if (StatisticsService is { } statistics)
                statistics.IsMusicEnabled = value;
            if (SoundManager is { } sounds)
                sounds.IsMusicEnabled = value;
            EventDispatcher.Dispatch(new MusicValueChanged(value));
        }
    }

    public virtual bool IsSoundEnabled
    {
        get => StatisticsService?.IsSoundEnabled ?? true;
        set
        {
            ShowSwitch(enabledSoundObject, disabledSoundObject, value);
            if (StatisticsService is { } statistics)
                statistics.IsSoundEnabled = value;
            if (SoundManager is { } sounds)
                sounds.IsSoundEnabled = value;
            EventDispatcher.Dispatch(new SoundValueChanged(value));
        }
    }

    private ISoundManager? SoundManager => soundManager ??= Services.GetService<ISoundManager>();

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        // Other hands may have turned the switches since the last time.
        ShowSwitches();
        bool hasPrivacy = ((IPopupSettingsSettings?)settings)?.IsPrivacyPolicyAvailable() ?? true;
        privacyButton.SetActiveIfSet(hasPrivacy);
        if (optionalButtonsRoot is not null)
            optionalButtonsRoot.IsActive = privacyButton.Root is not null && hasPrivacy;
    }

    protected override void Created()
    {
        base.Created();
        ShowSwitches();
    }

    protected override void Enabled()
    {
        base.Enabled();
        closeButton.Clicked += CloseButton_OnClick;
        privacyButton.AddListenerIfSet(PrivacyButton_OnClick);
        vibrationButton.Clicked += VibrationButton_OnClick;
        musicButton.Clicked += MusicButton_OnClick;
        soundButton.Clicked += SoundButton_OnClick;
    }

    protected override void Disabled()
    {
        closeButton.Clicked -= CloseButton_OnClick;
        privacyButton.RemoveListenerIfSet(PrivacyButton_OnClick);
        vibrationButton.Clicked -= VibrationButton_OnClick;
        musicButton.Clicked -= MusicButton_OnClick;
        soundButton.Clicked -= SoundButton_OnClick;
        base.Disabled();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Services.GetService<IUiAdsController>()?.TryShowSettingsScreenShowInterstitial(SettingsOpenAd_OnShow);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Services.GetService<IUiAdsController>()?.TryShowSettingsScreenHideInterstitial(SettingsHideAd_OnShow);
    }

    protected virtual void CloseButton_OnClick() => UiManager?.Hide(ItemType!, null, null);

    protected virtual void PrivacyButton_OnClick()
    {
        var privacy = Services.GetService<IPrivacyManager>();
        if (privacy?.TryShowWordsInsteadOfTerms() == true)
            return;
        if (!Network.IsReachable)
            UiManager?.PopupManager.Show<UiPopup>(UiPopupType.NoInternet, null, null);
        else
            privacy?.GetTermsAndPolicyURI(OpenTerms);
    }

    protected virtual void VibrationButton_OnClick() => IsVibrationEnabled = !IsVibrationEnabled;

    protected virtual void MusicButton_OnClick() => IsMusicEnabled = !IsMusicEnabled;

    protected virtual void SoundButton_OnClick() => IsSoundEnabled = !IsSoundEnabled;

    protected virtual void SettingsOpenAd_OnShow(AdActionResultType result) { }

    protected virtual void SettingsHideAd_OnShow(AdActionResultType result) { }

    private void OpenTerms(bool isKnown, string address)
    {
        if (!isKnown || !Application.OpenAddress(address))
            ShowMessage("Cannot receive Terms and Policy URL");
    }

    private void ShowMessage(string message) =>
        UiManager?.PopupManager.Show<UiPopup>(UiPopupType.Message, new PopupMessageSettings { Message = message }, null);

    private void ShowSwitches()
    {
        ShowSwitch(enabledVibrationObject, disabledVibrationObject, IsVibrationEnabled);
        ShowSwitch(enabledMusicObject, disabledMusicObject, IsMusicEnabled);
        ShowSwitch(enabledSoundObject, disabledSoundObject, IsSoundEnabled);
    }

    private static void ShowSwitch(SceneObject on, SceneObject off, bool isOn) => (on.IsActive, off.IsActive) = (isOn, !isOn);
}
