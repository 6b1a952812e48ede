using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.AbTest;

/// <summary>Draws once for each back end of the statistics whether this player sends all events or leaves the frequent ones out.</summary>
[InitQueueService(3, typeof(IEventsSamplingService), typeof(IAnalyticsManager), typeof(IAbTestService), typeof(IDataStateService))]
public sealed class SamplingService : IEventsSamplingService, IInitializableService
{
    private const string StoragePath = "app.sampling.new";

    private readonly Dictionary<string, bool> decisions = [];
    private readonly Dictionary<string, IReadOnlyList<string>> blockedEvents = [];
    private SamplingServiceStorage storage = new();

    [RequiredAbData]
    private ModulesSamplingAbTestData? samplingData;

    public bool IsBlockingEventsEnabledForModule(string moduleName) => decisions.GetValueOrDefault(moduleName);

    public IReadOnlyList<string> FindBlockedEventsListForModule(string moduleName) => blockedEvents.GetValueOrDefault(moduleName, []);

    public void InitializeService(IServiceContainer container, Action? onComplete, Action<IInitializableService, InitializationStatus>? onError)
    {
        if (
            container.GetService<IAnalyticsManager>() is not { } analytics
            || container.GetService<IAbTestService>() is not { } tests
            || container.GetService<IDataStateService>() is null
        )
        {
            onError?.Invoke(this, InitializationStatus.Failed);
            return;
        }
        storage = StoredRecord.Read<SamplingServiceStorage>(StoragePath) is { DataPerModule: not null } stored ? stored : new SamplingServiceStorage();
        // Where nobody has registered it, this throws, and the queue hears that the start failed.
        samplingData = tests.GetTestData<ModulesSamplingAbTestData>();
        foreach (var (module, data) in samplingData.SamplingTestDataPerModule)
            SetUp(module, data, analytics);
        Save();
        onComplete?.Invoke();
    }

    private void SetUp(string module, SamplingAbTestData data, IAnalyticsManager analytics)
    {
        if (storage.DataPerModule.GetValueOrDefault(module) is not { } drawn)
            storage.DataPerModule[module] = drawn = new SamplingServiceStorageDatum();
        drawn.EventSamplingData = data.SamplingDropEvents;
        blockedEvents[module] = data.SamplingDropEvents;
        if (drawn.IsEventSamplingEnabled is not { } decision || MayDrawAgain(decision))
        {
            decision = Chance.Between(0, 100) < data.SamplingDropPercent;
            drawn.IsEventSamplingEnabled = decision;
            if (!decision)
                analytics.SendEvent("analytics_join", new Dictionary<string, string> { ["module_name"] = module });
        }
        decisions[module] = decision;
    }

    /// <summary>The first back end that may use the further draw uses it up for all.</summary>
    private bool MayDrawAgain(bool decision)
    {
        if (decision || storage.IsEventSamplingMigrated || !samplingData!.IsSamplingMigrationAllowed)
            return false;
        return storage.IsEventSamplingMigrated = true;
    }

    private void Save()
    {
        DataStateService.Instance.Set(StoragePath, storage);
        CustomPrefs.Save();
    }
}
