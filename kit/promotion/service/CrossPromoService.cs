using Modules.General;
using TaskExtensions = Http.TaskExtensions;

namespace Modules.CrossPromo;

#pragma warning disable CA1001 // A source of cancellations that has no timer holds nothing to give back.

/// <summary>Shows the makers' other games: it keeps one promotion of each kind ready, and tells what becomes of them.</summary>
public sealed class CrossPromoService
{
    private static CrossPromoService? instance;

    private readonly List<AdSourceDirector> adSourceDirectors = [];
    private IApiClient? apiClient;
    private ContentProvider? contentProvider;
    private EngineCancellationTokenSource? cancellationTokenSource;

    static CrossPromoService() => Runtime.AlsoReset(static () => instance = null);

    // Heard in the next frame, also by those who ask from the main thread.
    public event Action<AdType>? AdAvailable;
    public event Action<AdType>? AdStarted;
    public event Action<AdType, AdImpressionResult>? AdClosed;

    public static CrossPromoService Instance => instance ??= Services.GetService<CrossPromoService>() ?? new CrossPromoService();

    public IAdvertisingNecessaryInfo? GameData { get; private set; }

    public ICrossPromoAbTestData? AbTestData { get; private set; }

    public ICrossPromoTracker? Tracker { get; private set; }

    public bool IsInitialized => apiClient is not null;

    public ConnectionStatus ConnectionStatus => apiClient?.Status ?? ConnectionStatus.Disconnected;

    private static string CachePath => Path.Combine(Folders.PersistentData, "xpromo-cache");

    public void Initialize(ICrossPromoSettings settings, IAdvertisingNecessaryInfo gameData, ICrossPromoAbTestData abTestData, ICrossPromoTracker tracker)
    {
        if (IsInitialized)
        {
            Log("Cross-promo service is already initialized.");
            return;
        }
        cancellationTokenSource = new EngineCancellationTokenSource();
        GameData = Given(gameData, "to IAdvertisingNecessaryInfo is null");
        AbTestData = Given(abTestData, "to ICrossPromoAbTestData is null");
        Tracker = Given(tracker, "to CrossPromoTracker is null");
        tracker.Initialize();
        apiClient = Given(settings.CreateApiClient(), "ApiClient is null");
        contentProvider = new ContentProvider(CachePath, apiClient);
        if (!contentProvider.IsReady)
        {
            Log("Content provider is not ready.");
            return;
        }
        apiClient.AdSourcesConfigurationReceived += ApiClient_AdSourcesConfigurationReceived;
        apiClient.Disconnecting += ApiClient_Disconnecting;
        adSourceDirectors.Add(new AdSourceDirector(new InterstitialAdSource()));
        adSourceDirectors.Add(new AdSourceDirector(new InGameVideoAdSource()));
        ConnectWithCampaign(tracker);
    }

    public bool IsAdAvailable(AdType adType) => GetAdSource(adType)?.IsAdAvailable ?? false;

    public void ShowAd(AdType adType, string placement, Action<AdImpressionResult>? callback)
    {
        if (GetAdSource(adType) is { } source)
            source.ShowAd(placement, callback);
        else
            callback?.Invoke(new AdImpressionResult(AdImpressionStatus.NotSupported, placement));
    }

    public void ShowAd(AdType adType, Action<AdImpressionResult>? callback) => ShowAd(adType, $"{adType}", callback);

    public IAdSource? GetAdSource(AdType adType) => GetAdSourceDirector(adType)?.AdSource;

    public AdSourceDirector? GetAdSourceDirector(AdType adType) => adSourceDirectors.Find(director => director.AdSource.AdType == adType);

    public AdSourceDirector? GetAdSourceDirector(string identifier) =>
        adSourceDirectors.Find(director => string.Equals(director.AdSource.Identifier, identifier, StringComparison.InvariantCultureIgnoreCase));

    /// <summary>Asks once for the newest catalogue. Without an answer all stays as it is.</summary>
    public async void ReloadWaterfall()
    {
        if (apiClient is null || contentProvider is null || cancellationTokenSource is null)
            return;
        Log("ReloadWaterfall.");
        try
        {
            if (await apiClient.GetAdSourcesConfigurationAsync(cancellationTokenSource.Token) is not { } context)
                return;
            foreach (var director in adSourceDirectors)
            {
                director.AdSource.Refresh(context);
                director.StartLoadingCycle(contentProvider);
            }
        }
        catch (OperationCanceledException) { }
        catch (Exception fault)
        {
            Log($"The catalogue stays as it is: {fault.Message}");
        }
    }

    public void Connect() => apiClient?.Connect();

    public void Disconnect() => apiClient?.Disconnect();

    public void RaiseAdAvailableEvent(AdType adType) => TaskExtensions.PostToOnEngineThread(AdAvailable, adType);

    public void RaiseAdStartedEvent(AdType adType) => TaskExtensions.PostToOnEngineThread(AdStarted, adType);

    public void RaiseAdClosedEvent(AdType adType, AdImpressionResult result) => TaskExtensions.PostToOnEngineThread(AdClosed, adType, result);

    /// <summary>The server chooses by the campaign, so nobody asks it before that is known.</summary>
    private void ConnectWithCampaign(ICrossPromoTracker tracker)
    {
        if (tracker.CampaignName.Length > 0)
        {
            Connect();
            return;
        }
        tracker.OnConversionDataReceived += ConversionDataReceived;

        void ConversionDataReceived()
        {
            tracker.OnConversionDataReceived -= ConversionDataReceived;
            if (MainThread.IsCurrent)
                Connect();
            else
                MainThread.Post(Connect);
        }
    }

    private void ApiClient_AdSourcesConfigurationReceived(IAdSourcesConfigurationContext context)
    {
        Log("Ad sources configuration data received.");
        foreach (var adType in context.AffectedAdTypes)
        {
            if (GetAdSourceDirector(adType) is not { } director)
            {
                Log($"Missing ad source with type '{adType}'");
                continue;
            }
            Log($"Received data for ad source of type: {adType}");
            director.AdSource.Configure(context);
            director.StartLoadingCycle(contentProvider!);
        }
    }

    private void ApiClient_Disconnecting(IApiClient client)
    {
        Log("Disconnecting.");
        contentProvider?.SaveContext(force: true);
        cancellationTokenSource?.Cancel();
        foreach (var director in adSourceDirectors)
            _ = director.ShutdownLoadingCycle();
    }

    private static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.CrossPromoService, message);

#pragma warning disable CA2201 // Callers know this one.
    private static T Given<T>(T? value, string problem) => value ?? throw new NullReferenceException($"Failed to initialize cross-promo service due {problem}.");
#pragma warning restore CA2201
}
