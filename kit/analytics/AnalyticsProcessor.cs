using System.Collections.Specialized;
using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.Analytics;

/// <inheritdoc cref="IAnalyticsProcessor"/>
[InitQueueService(1, typeof(IAnalyticsProcessor))]
public sealed class AnalyticsProcessor : ServicesInitializer, IAnalyticsProcessor, IInitializableService
{
    private readonly Dictionary<Type, IAnalyticsService> availableAnalyticsServices = [];

    public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError)
    {
        if (container.GetService<IAnalyticsManagerSettings>() is not { } settings)
        {
            onError(this, InitializationStatus.Failed);
            return;
        }
        ReportTo(onComplete, onError);
        Initialize(settings.Services);
    }

    public void Initialize(IReadOnlyList<IAnalyticsService> analyticsServices) =>
        DeviceInfo.RequestDeviceId(id =>
        {
            foreach (var service in analyticsServices)
                Try(service, () => service.SetDeviceId(id));
            base.Initialize(analyticsServices);
        });

    public T? GetService<T>()
        where T : class
    {
        if (availableAnalyticsServices.GetValueOrDefault(typeof(T)) is T service)
            return service;
        CustomDebug.LogError($"Service with type {typeof(T)} is empty");
        return null;
    }

    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        foreach (var type in availableAnalyticsServices.Keys)
            SendEvent(type, eventName, parameters);
    }

    public void SendEvent(Type type, string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        bool isWanted = IsWanted(type, eventName);
        EventLog.Tell(type, eventName, parameters, isWanted);
        if (isWanted && Find(type, "Can't send event to") is { } service)
            Try(service, () => service.SendEvent(eventName, parameters));
    }

    public void SetUserProperty(string name, string value)
    {
        foreach (var type in availableAnalyticsServices.Keys)
            SetUserProperty(type, name, value);
    }

    public void SetUserProperty(Type type, string name, string value)
    {
        if (IsWanted(type, name) && Find(type, "Can't set property in") is { } service)
            Try(service, () => service.SetUserProperty(name, value));
    }

    protected override void AvailableServices_OnCollectionChanged(object? sender, NotifyCollectionChangedEventArgs e)
    {
        foreach (var gone in e.OldItems?.OfType<IAnalyticsService>() ?? [])
            availableAnalyticsServices.Remove(gone.GetType());
        foreach (var come in e.NewItems?.OfType<IAnalyticsService>() ?? [])
            availableAnalyticsServices[come.GetType()] = come;
    }

    protected override void AfterInitializationCallback(InitializationStatus status) => CommonGameAnalyticsTracker.Initialize();

    /// <summary>Most players leave out what happens often.</summary>
    private static bool IsWanted(Type type, string name) =>
        Services.EventsSamplingService is not { } sampling
        || !sampling.IsBlockingEventsEnabledForModule(type.FullName!)
        || !sampling.FindBlockedEventsListForModule(type.FullName!).Contains(name);

    /// <summary>A back end that fails is its own loss: neither the others nor the game may suffer.</summary>
    private static void Try(IAnalyticsService service, Action call) => call.Raise(service);

    private IAnalyticsService? Find(Type type, string problem)
    {
        if (availableAnalyticsServices.TryGetValue(type, out var service))
            return service;
        CustomDebug.LogError($"{problem} service with type {type}. Service is not available");
        return null;
    }
}
