using Modules.AbTest;
using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.Privacy;

public enum PrivacyPluginResponse
{
    None = 0,
    AppInitializationAvailable = 1,
}

/// <summary>
/// Nothing that wants the player's data starts before he has answered. He is asked once, at the first start; what he says holds everywhere.
/// </summary>
[InitQueueService(-100, typeof(IPrivacyManager), typeof(IAdvertisingIdentifier))]
public sealed partial class ZorlPrivacyManager : SingletonComponent<ZorlPrivacyManager>, IPrivacyManager, IInitializableService
{
    /// <summary>Seconds that the start waits for the server's word on the player.</summary>
    private const float MostSecondsForUserStatus = 0.5f;

    private Action<PrivacyPluginResponse>? initCallback;
    private Action<string>? firebaseFetchIdCallback;
    private bool isDataGone;

    [RequiredAbData]
    private AbTestPopupData abTestPopupData = new();

    /// <summary>The player's data is gone.</summary>
    public static event Action? OnPersonalDataDeletingDetect;

    public bool IsPrivacyButtonAvailable => WasPrivacyPopupsShown;

    /// <summary>The server's word is kept until it was carried out, and then holds for this run: whoever starts the game after it is a new player.</summary>
    public bool WasPersonalDataDeleted
    {
        get => isDataGone || CustomPrefs.GetBool("was_personal_data_deleted");
        set => CustomPrefs.SetBool("was_personal_data_deleted", value);
    }

    /// <summary>They say what is sent, which depends on whether there is a server.</summary>
    private static string? WordsInsteadOfTerms =>
        ZorlPrivacySettings.TermsOfUseUri.Length > 0 ? null
        : PrivacyServer.Exists ? PrivacyWords.MessageWithServer
        : PrivacyWords.Message;

    private static bool IsOnline => ReachabilityHandler.Instance.NetworkStatus != NetworkStatus.NotReachable;

    public void InitializeService(IServiceContainer container, Action? onComplete, Action<IInitializableService, InitializationStatus>? onError) =>
        Initialize(
            response =>
            {
                if (response == PrivacyPluginResponse.AppInitializationAvailable)
                    onComplete?.Invoke();
                else
                    onError?.Invoke(this, InitializationStatus.Failed);
            },
            contentTexts: container.GetService<IPrivacyPopupContentTexts>()
        );

    /// <param name="fetchFirebaseIdCallback">Hears the id by which the statistics' library knows this installation, where it has one.</param>
    public void Initialize(Action<PrivacyPluginResponse> initializeCallback, Action<string>? fetchFirebaseIdCallback = null, IPrivacyPopupContentTexts? contentTexts = null)
    {
        AtTrackingManager.OnAuthorizationStatusChange += ChangeConsent;
        abTestPopupData = Services.AbTestService?.GetTestData<AbTestPopupData>() ?? abTestPopupData;
        PopupContentTexts = contentTexts ?? new DefaultPrivacyPopupContentTexts();
        (initCallback, firebaseFetchIdCallback) = (initializeCallback, fetchFirebaseIdCallback);
        FetchDeviceId();
        FetchIdfa(CheckShowingPopup);
    }

    protected override void Created()
    {
        base.Created();
        ReachabilityHandler.Instance.NetworkReachabilityStatusChanged += Network_OnChange;
        ZorlApplicationStateRegister.OnApplicationEnteredBackground += Application_OnBackground;
        Application.FocusChanged += Application_OnFocus;
    }

    protected override void Destroyed()
    {
        ReachabilityHandler.Instance.NetworkReachabilityStatusChanged -= Network_OnChange;
        ZorlApplicationStateRegister.OnApplicationEnteredBackground -= Application_OnBackground;
        Application.FocusChanged -= Application_OnFocus;
        AtTrackingManager.OnAuthorizationStatusChange -= ChangeConsent;
        Scheduler.InstanceIfExist?.UnscheduleAllMethodForTarget(this);
        base.Destroyed();
    }

    private void FetchDeviceId() => DeviceInfo.RequestDeviceId(id => DeviceId = id);

    /// <param name="then">Called when the server has said whether it still knows the player, or takes too long.</param>
    private void FetchIdfa(Action? then = null) =>
        Services
            .GetRequiredService<IAdvertisingIdentifier>()
            .GetAdvertisingIdentifier(
                id =>
                {
                    Idfa = id;
                    OnMain(() => CheckUserStatus(then, isResponseTimeLimited: true));
                },
                shouldResetCachedId: true
            );

    private void CheckShowingPopup()
    {
        if (WasPersonalDataDeleted)
        {
            TriggerDataDeletingActions();
        }
        else if (WasPrivacyPopupsShown)
        {
            TriggerInitCallback(IsUserConsentAvailable);
            if (WasIdfaSavedOnServer)
                CheckIdfa();
            else
                TrySendAgreement();
            FetchFirebaseId();
        }
        else if (IsOnline)
        {
            ZorlEeaLocationManager.RequestIsEeaLocation(new Answer<bool>(ProcessEeaCallback, IsLastPositionInEurope).Give);
        }
        else
        {
            AskOrGoOn(IsLastPositionInEurope);
        }
    }

    private void ProcessEeaCallback(bool isEEALocation)
    {
        IsLastPositionInEurope = isEEALocation;
        AskOrGoOn(isEEALocation);
    }

    private void AskOrGoOn(bool mustAsk)
    {
        if (mustAsk)
            ShowFirstSystemPopup();
        else
            TriggerInitCallback(true);
    }

    private void TriggerInitCallback(bool isConsentAvailable)
    {
        ConsentReceivers.Tell(isConsentAvailable);
        // A refusal counts for the engine's own statistics, too.
        EngineAnalytics.IsEnabled = isConsentAvailable;
        SendStartPopupsAnalytics();
        initCallback?.Invoke(PrivacyPluginResponse.AppInitializationAvailable);
    }

    private void ChangeConsent(UserAuthorizationStatus status) => ChangeConsent(status == UserAuthorizationStatus.Authorized);

    private void ChangeConsent(bool isConsentAvailable)
    {
        IsUserConsentAvailable = isConsentAvailable;
        EngineAnalytics.IsEnabled = isConsentAvailable;
        ConsentReceivers.Tell(isConsentAvailable);
    }

    /// <summary>Everything goes, progress included, and the game stands still until it ends.</summary>
    private void TriggerDataDeletingActions()
    {
        isDataGone = true;
        Preferences.KeepNoCopies();
        CustomPrefs.DeleteAll();
        // What is still written until then goes as well.
        Application.Quitting += CustomPrefs.DeleteAll;
        EngineAnalytics.CustomEvent("deleted_data_popup_show");
        ZorlActivity.ShowPopup(
            "Data removal",
            "Your data is being deleted. Please reinstall the game to start from the very beginning.",
            isCancelable: false,
            buttons: null,
            isBoldAcceptButton: false
        );
        EventDispatcher.Dispatch(new PrivacyPersonalDataDeletingDetected());
        OnPersonalDataDeletingDetect.Raise(this);
    }

    private void Application_OnBackground(bool isInBackground)
    {
        if (isInBackground || isDataGone)
            return;
        FetchDeviceId();
        CheckIdfa();
        CheckUserStatus(
            () =>
            {
                if (WasPersonalDataDeleted)
                    TriggerDataDeletingActions();
            },
            isResponseTimeLimited: false
        );
    }

    private void Network_OnChange(NetworkStatus status) =>
        OnMain(() =>
        {
            if (WasPrivacyPopupsShown && !WasIdfaSavedOnServer)
                TrySendAgreement();
        });

    /// <summary>Answers come from other threads.</summary>
    private void OnMain(Action action) => Scheduler.Instance.CallMethodWithDelay(this, action, 0);
}
