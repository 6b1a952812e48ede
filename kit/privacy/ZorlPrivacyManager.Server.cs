using Modules.Corvex;
using Modules.Firebase;
using Modules.General;

namespace Modules.Privacy;

// What the privacy server is told and asked. Where there is none, nobody is told anything.
public sealed partial class ZorlPrivacyManager
{
    private const string ActiveUser = "ACTIVE";

    private bool isAgreementSendScheduled;
    private bool isAddUserIdSendScheduled;
    private bool isAddFirebaseIdSendScheduled;

    public static string PlatformType =>
        PlatformInfo.AndroidTarget switch
        {
            AndroidTarget.GooglePlay => "ANDROID",
            AndroidTarget.Amazon => "AMAZON",
            AndroidTarget.Huawei => "HUAWEI",
            var other => throw new NotSupportedException($"Privacy plugin: android target {other} is not supported"),
        };

    // The members stand in the messages as they are written here, in this order.

    public sealed record AcceptMessage(string appId, string idfa, string idfv, string osType, bool targeting, string deviceId);

    public sealed record AcceptResponseMessage(string? id);

    public sealed record AddIDFAMessage(string appId, string idfa, string userId, string deviceId);

    public sealed record AddFirebaseIdMessage(string firebaseId, string userId);

    public sealed record CheckUserStateResponseMessage(bool targeting, string? userStatus);

    public async void GetTermsAndPolicyURI(Action<bool, string> callback)
    {
        string terms = ZorlPrivacySettings.TermsOfUseUri;
        if (UserId.Length == 0 || !PrivacyServer.Exists)
            callback(true, terms);
        else if (await PrivacyServer.Get($"/user/token/{Uri.EscapeDataString(UserId)}", isJson: false) is { } token)
            callback(true, $"{terms}?token={EscapeIfNeeded(token)}{(ZorlPrivacySettings.IsDebugBuild ? "&dev=true" : "")}");
        else
            callback(false, "");
    }

    /// <summary>Asks whether the server still keeps the player's data. The callback comes once, in any case.</summary>
    private async void CheckUserStatus(Action? callback, bool isResponseTimeLimited)
    {
        if (UserId.Length > 0 && DeviceId.Length > 0 && PrivacyServer.Exists && IsOnline)
        {
            if (isResponseTimeLimited)
                Scheduler.Instance.CallMethodWithDelay(this, Finish, MostSecondsForUserStatus);
            // Only a plain word deletes anything, or changes what the player has said: an answer without one is none.
            if (PrivacyServer.Read<CheckUserStateResponseMessage>(await PrivacyServer.Get($"/user/{Uri.EscapeDataString(UserId)}")) is { userStatus.Length: > 0 } state)
            {
                if (state.userStatus != ActiveUser)
                    WasPersonalDataDeleted = true;
                else if (state.targeting != IsUserConsentAvailable)
                    ChangeConsent(state.targeting);
            }
        }
        Finish();

        void Finish()
        {
            var once = callback;
            callback = null;
            once?.Invoke();
        }
    }

    private void TrySendAgreement()
    {
        if (isAgreementSendScheduled || !IsOnline || !PrivacyServer.Exists)
            return;
        isAgreementSendScheduled = true;
        SendAgreementMessage();
    }

    private async void SendAgreementMessage()
    {
        var message = new AcceptMessage(ZorlPrivacySettings.AppId, Idfa, DeviceInfo.UUID, PlatformType, IsUserConsentAvailable, DeviceId);
        if (PrivacyServer.Read<AcceptResponseMessage>(await PrivacyServer.Post("/user", message)) is not { id: { Length: > 0 } id })
        {
            Retry(SendAgreementMessage);
            return;
        }
        (SavedIdfa, SavedDeviceId, UserId) = (message.idfa, message.deviceId, id);
        WasIdfaSavedOnServer = WasDeviceIdSavedOnServer = true;
        isAgreementSendScheduled = false;
    }

    /// <summary>The server's copy of the ids follows the player's.</summary>
    private void CheckIdfa() =>
        Services
            .GetRequiredService<IAdvertisingIdentifier>()
            .GetAdvertisingIdentifier(
                id =>
                    OnMain(() =>
                    {
                        Idfa = id;
                        if (Idfa == SavedIdfa || isAddUserIdSendScheduled || !PrivacyServer.Exists)
                            return;
                        isAddUserIdSendScheduled = true;
                        SendAddUserIdMessage();
                    }),
                shouldResetCachedId: true
            );

    private async void SendAddUserIdMessage()
    {
        var message = new AddIDFAMessage(ZorlPrivacySettings.AppId, Idfa, UserId, DeviceId);
        if (message.idfa.Length > 0 && message.userId.Length > 0 && message.deviceId.Length > 0)
        {
            if (await PrivacyServer.Post("/user/idfa", message) is null)
            {
                Retry(SendAddUserIdMessage);
                return;
            }
            (SavedIdfa, SavedDeviceId) = (message.idfa, message.deviceId);
        }
        isAddUserIdSendScheduled = false;
    }

    /// <summary>The id by which the statistics' library knows this installation, where it has one.</summary>
    private void FetchFirebaseId() =>
        FirebaseManager.FetchInstanceId(id =>
            OnMain(() =>
            {
                if (id.Length == 0)
                    return;
                if (id != SavedFirebaseId && !isAddFirebaseIdSendScheduled && PrivacyServer.Exists)
                {
                    FirebaseId = id;
                    isAddFirebaseIdSendScheduled = true;
                    SendAddUserFirebaseIdMessage();
                }
                firebaseFetchIdCallback?.Invoke(id);
            })
        );

    private async void SendAddUserFirebaseIdMessage()
    {
        var message = new AddFirebaseIdMessage(FirebaseId, UserId);
        if (message.userId.Length > 0)
        {
            if (await PrivacyServer.Post("/user/firebase", message) is null)
            {
                Retry(SendAddUserFirebaseIdMessage);
                return;
            }
            SavedFirebaseId = message.firebaseId;
        }
        isAddFirebaseIdSendScheduled = false;
    }

    /// <summary>The server is asked as long as the game runs.</summary>
    private void Retry(Action send) => Scheduler.Instance.CallMethodWithDelay(this, send, ZorlPrivacySettings.SecondsForSendDataOnServer);

    /// <summary>The server may have made it fit for an address already.</summary>
    private static string EscapeIfNeeded(string token) =>
        token.All(static letter => char.IsAsciiLetterOrDigit(letter) || "-._~%".Contains(letter)) ? token : Uri.EscapeDataString(token);
}
