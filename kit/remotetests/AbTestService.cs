using Modules.Corvex.Ioc;
using Modules.General;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

public enum AbTestServiceStatus
{
    None = 0,
    Starting = 1,
    Ready = 2,
}

/// <summary>
/// Brings the values of remote tests: the file that the server has, or the one of an earlier run, is laid over the records that the game has given.
/// Whatever goes wrong, the start goes on with what is known.
/// </summary>
[InitQueueService(-202, typeof(IAbTestService))]
public sealed class AbTestService : IAbTestService, IInitializableService
{
    private const string ServiceDataPath = "ab_service_data_storage";
    private const string TestUrlPath = "test_url_toggle_state";

    private static AbTestService? instance;

    private IApiClient? apiClient;

    static AbTestService() => Runtime.AlsoReset(static () => (instance, OnAbTestServiceInitialized) = (null, null));

    /// <summary>For whoever needs one where the game has none.</summary>
    public static AbTestService Instance => instance ??= new AbTestService();

    /// <summary>A start is over, well or not.</summary>
    public static event Action? OnAbTestServiceInitialized;

    public AbTestServiceStatus Status { get; private set; }

    public bool IsReady => Status == AbTestServiceStatus.Ready;

    public IDictionary<Type, IAbTestData> TestsData { get; set; } = new OrderedDictionary<Type, IAbTestData>();

    public IAbTestManifestModel? RemoteManifestModel { get; private set; }

    public string? CurrentGroupName => apiClient?.LocalManifestGroup;

    public bool ShouldUseTestUrl
    {
        get => AsksForTestFile;
        set => DataStateService.Instance.Set(TestUrlPath, value);
    }

    /// <summary>Testers read another file of the server.</summary>
    internal static bool AsksForTestFile => DataStateService.Instance.Get<bool>(TestUrlPath);

    public string GetDefaultGroupName() => AbTestManifest.DefaultGroupName;

    public void InitializeService(IServiceContainer container, Action? onComplete, Action<IInitializableService, InitializationStatus>? onError)
    {
        if (container.GetService<IAbTestServiceSettings>() is { } settings)
            Initialize(settings, onComplete);
        else
            onError?.Invoke(this, InitializationStatus.Failed);
    }

    /// <summary>The callback comes in any case.</summary>
    public async void Initialize(IAbTestServiceSettings settings, Action? callback)
    {
        try
        {
            await Start(settings);
        }
        catch (Exception fault)
        {
            Log.Exception(fault);
        }
        callback?.Invoke();
        OnAbTestServiceInitialized.Raise();
    }

    public T GetTestData<T>()
        where T : class
    {
        if (!IsReady)
            throw new InvalidOperationException("The service is not ready.");
        return TestsData.Values.OfType<T>().FirstOrDefault()
            ?? throw new KeyNotFoundException($"Test data of type '{typeof(T)}' does not exist in the collection.");
    }

    /// <summary>What cannot be read counts as absent.</summary>
    public IAbTestServiceData LoadServiceData() => StoredRecord.Read<AbTestServiceData>(ServiceDataPath) ?? new AbTestServiceData();

    public void SetManifest(IAbTestManifestModel? model, string groupName, JObject? groupData, string? eTag)
    {
        var manifest = new AbTestManifest
        {
            ETag = eTag,
            RemoteConfigVersion = model?.RemoteConfig?.Version,
            RemoteConfigData = model?.RemoteConfig?.Data,
            AbTestGroupName = groupName,
            AbTestData = groupData,
        };
        var stored = LoadServiceData();
        manifest.StoreIn(stored);
        SaveServiceData(stored);
        manifest.PopulateTestsData(TestsData);
    }

    public void ResetAbTestData()
    {
        DataStateService.Instance.Remove(ServiceDataPath);
        DataStateService.Instance.Remove(ApiClient.ManifestPath);
        CustomPrefs.DeleteAll();
    }

    /// <summary>Appends every value that the records take to a text file, as a form for somebody who writes a test.</summary>
    public static void DumpTestsData(string path, IEnumerable<IAbTestData> testData)
    {
        var all = new JObject();
        // Colours and vectors stand there as a test has to write them.
        var serializer = AbTestServiceUtils.CreateDefaultJsonSerializer(AbTestServiceUtils.CreateAdvancedJsonSerializerSettings());
        foreach (var record in testData)
            all.Merge(JObject.FromObject(record, serializer), new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Union });
        File.AppendAllText(path, all.ToString());
    }

    private static void SaveServiceData(IAbTestServiceData data)
    {
        DataStateService.Instance.Set(ServiceDataPath, (AbTestServiceData)data);
        CustomPrefs.Save();
    }

    private async Task Start(IAbTestServiceSettings settings)
    {
        if (Status != AbTestServiceStatus.None)
            throw new InvalidOperationException("Service is already running or starting.");
        Status = AbTestServiceStatus.Starting;
        TestsData = settings.TestsData;
        apiClient = settings.CreateApiClient();
        if (apiClient is not null)
        {
            var stored = LoadServiceData();
            (await Request(apiClient, stored, settings.ManifestRequestingTimeout))?.PopulateTestsData(TestsData);
            if (stored.IsModified)
                SaveServiceData(stored);
        }
        Status = AbTestServiceStatus.Ready;
    }

    private async Task<IAbTestManifest?> Request(IApiClient client, IAbTestServiceData stored, int seconds)
    {
        using var timeout = new CancellationTokenSource();
        if (seconds > 0)
            timeout.CancelAfter(TimeSpan.FromSeconds(seconds));
        try
        {
            var manifest = await client.RequestAbTestManifestAsync(stored, timeout.Token);
            RemoteManifestModel = (client as ApiClient)?.ManifestModel;
            return manifest;
        }
        catch (Exception fault)
        {
            Log.Exception(fault);
            return null;
        }
    }
}
