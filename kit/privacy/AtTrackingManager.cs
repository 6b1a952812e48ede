using Modules.AbTest;
using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.Privacy;

/// <summary>What the player answered to the system's own question about tracking. This system asks none, so it stays open.</summary>
[InitQueueService(-101, typeof(IAtTrackingManager))]
public sealed class AtTrackingManager : IAtTrackingManager, IInitializableService
{
    private static IAtTrackingManager? instance;

    private UserAuthorizationStatus? currentUserAuthorizationStatus;

    [RequiredAbData]
    private AbTestPopupData abTestPopupData = new();

    static AtTrackingManager() =>
        Runtime.AlsoReset(static () =>
        {
            instance = null;
            OnAuthorizationRequestDone = OnAuthorizationStatusChange = null;
        });

    /// <summary>For a system that asks.</summary>
    public static event Action? BeforeAuthorizationRequestStarted
    {
        add { }
        remove { }
    }

    public static event Action<UserAuthorizationStatus>? OnAuthorizationRequestDone;

    public static event Action<UserAuthorizationStatus>? OnAuthorizationStatusChange;

    public static IAtTrackingManager Instance
    {
        get
        {
            if (Services.AtTrackingManager is { } registered)
                return registered;
            CustomDebug.LogWarning("Services.AtTrackingManager is null.");
            return instance ??= new AtTrackingManager();
        }
    }

    public UserAuthorizationStatus AuthorizationStatus
    {
        get => currentUserAuthorizationStatus ?? UserAuthorizationStatus.NotDetermined;
        private set
        {
            if (currentUserAuthorizationStatus == value)
                return;
            currentUserAuthorizationStatus = value;
            OnAuthorizationStatusChange.Raise(value);
        }
    }

    public bool IsIDFAAvailable => AuthorizationStatus == UserAuthorizationStatus.Authorized;

    /// <inheritdoc cref="BeforeAuthorizationRequestStarted"/>
    public static void RequestTrackingAuthorization() { }

    public static void OnGetConversionData(int status) => OnAuthorizationRequestDone.Raise((UserAuthorizationStatus)status);

    public void InitializeService(IServiceContainer container, Action? onComplete, Action<IInitializableService, InitializationStatus>? onError) =>
        Initialize(onComplete);

    public void Initialize(Action? onComplete)
    {
        abTestPopupData = Services.AbTestService?.GetTestData<AbTestPopupData>() ?? abTestPopupData;
        OnAuthorizationRequestDone += Settle;
        Settle(UserAuthorizationStatus.NotDetermined);

        void Settle(UserAuthorizationStatus status)
        {
            AuthorizationStatus = status;
            OnAuthorizationRequestDone -= Settle;
            onComplete?.Invoke();
        }
    }
}
