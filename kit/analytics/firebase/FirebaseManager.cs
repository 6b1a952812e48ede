using Modules.General;

namespace Modules.Firebase;

/// <summary>The analytics and crash-reporting library as modules, one for each facility. It starts only when the player has said whether it may know him.</summary>
public static class FirebaseManager
{
    private static Dictionary<Type, IFirebaseModule> modules = MakeModules();
    private static bool isConsentSpecified;

    static FirebaseManager() =>
        Runtime.AlsoReset(static () =>
        {
            (OnInitialize, Sdk) = (null, new DesktopFirebaseSdk());
            (modules, isConsentSpecified) = (MakeModules(), false);
        });

    /// <summary>All modules have started.</summary>
    public static event Action? OnInitialize;

    /// <summary>Tests put another one here.</summary>
    internal static IFirebaseSdk Sdk { get; set; } = new DesktopFirebaseSdk();

    public static T? GetModule<T>()
        where T : class, IFirebaseModule => modules.GetValueOrDefault(typeof(T)) as T;

    public static void SetUserConsent(bool isConsentAvailable)
    {
        isConsentSpecified = true;
        GetModule<IFirebaseAnalytics>()?.SetUserConsent(isConsentAvailable);
    }

    public static async void Initialize(ZorlFirebaseSettings? settings)
    {
        if (!isConsentSpecified)
        {
            Log.Error("You should call SetUserConsent method before Initialize!");
            Application.Quit();
            return;
        }
        if (settings is not { ShouldSendGameAnalytics: true })
            modules[typeof(IFirebaseAnalytics)] = new FirebaseAnalyticsAttribution();
        foreach (var group in modules.Values.GroupBy(static module => module.InitializationPriority).OrderByDescending(static group => group.Key).ToList())
            await Task.WhenAll(group.Select(module => Start(module, settings)));
        OnInitialize.Raise();
    }

    /// <summary>The game starts without a facility that does not.</summary>
    private static async Task Start(IFirebaseModule module, ZorlFirebaseSettings? settings)
    {
        try
        {
            await module.Initialize(settings);
        }
        catch (Exception fault)
        {
            Log.Exception(fault, module);
        }
    }

    public static void LogEvent(string eventName, IReadOnlyDictionary<string, object>? parameters) => GetModule<IFirebaseAnalytics>()?.LogEvent(eventName, parameters);

    public static void SetUserProperty(string propertyName, string propertyValue) => GetModule<IFirebaseAnalytics>()?.SetUserProperty(propertyName, propertyValue);

    public static void SetScreenName(string screenName, string screenClass) => GetModule<IFirebaseAnalytics>()?.SetScreenName(screenName, screenClass);

    public static void SetUserId(string userId) => GetModule<IFirebaseAnalytics>()?.SetUserId(userId);

    public static void SetCrashlyticsUserMetadata(string dataKey, string dataValue) => GetModule<IFirebaseCrashlytics>()?.SetUserMetadata(dataKey, dataValue);

    public static void SetCrashlyticsUserId(string userId) => GetModule<IFirebaseCrashlytics>()?.SetUserId(userId);

    public static void LogException(Exception exception) => GetModule<IFirebaseCrashlytics>()?.LogException(exception);

    // What this game does not use answers neutrally.

    public static bool IsLoggedIn => GetModule<IFirebaseAuthentication>()?.IsLoggedIn ?? false;

    public static void SignIn(string token, Action<bool>? callback) => GetModule<IFirebaseAuthentication>()?.SignIn(token, callback);

    public static void SetUserData(string data, Action<bool>? callback) => GetModule<IFirebaseDatabase>()?.SetUserData(data, callback);

    public static void GetUserData(Action<string>? callback) => GetModule<IFirebaseDatabase>()?.GetUserData(callback);

    public static float GetRemoteSettingsFloat(string key) => GetModule<IFirebaseRemoteConfig>()?.GetRemoteSettingsFloat(key) ?? 0;

    public static int GetRemoteSettingsInt(string key) => GetModule<IFirebaseRemoteConfig>()?.GetRemoteSettingsInt(key) ?? 0;

    public static bool GetRemoteSettingsBool(string key) => GetModule<IFirebaseRemoteConfig>()?.GetRemoteSettingsBool(key) ?? false;

    public static string GetRemoteSettingsString(string key) => GetModule<IFirebaseRemoteConfig>()?.GetRemoteSettingsString(key) ?? "";

    /// <summary>The library's own id of this installation. Empty where it has none.</summary>
    public static void FetchInstanceId(Action<string>? callback) => GetModule<IFirebaseInstallations>()?.FetchInstanceId(callback);

    private static Dictionary<Type, IFirebaseModule> MakeModules() =>
        new()
        {
            [typeof(IFirebaseAnalytics)] = new FirebaseAnalyticsImplementation(),
            [typeof(IFirebaseAuthentication)] = new FirebaseAuthenticationDummy(),
            [typeof(IFirebaseCrashlytics)] = new FirebaseCrashlyticsImplementation(),
            [typeof(IFirebaseDatabase)] = new FirebaseDatabaseDummy(),
            [typeof(IFirebaseInitialization)] = new FirebaseInitializationImplementation(),
            [typeof(IFirebaseRemoteConfig)] = new FirebaseRemoteConfigDummy(),
            [typeof(IFirebaseInstallations)] = new FirebaseInstallationsDummy(),
        };
}
