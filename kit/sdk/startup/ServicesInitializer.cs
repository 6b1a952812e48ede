using System.Collections.ObjectModel;
using System.Collections.Specialized;

namespace Modules.General;

/// <summary>
/// Base of a service that has several back ends: starts them one after the other, and tells once, on the main thread, how it went.
/// Back ends may report from any thread.
/// </summary>
public abstract class ServicesInitializer : IInitializationResultNotifier
{
    private readonly Lock serviceInitializationLock = new();
    private readonly List<IInitializable> initializingServices = [];
    private readonly ObservableCollection<IInitializable> availableServices = [];
    private bool isAnyServiceInitializationFailed;

    protected ServicesInitializer() => availableServices.CollectionChanged += AvailableServices_OnCollectionChanged;

    /// <summary>Failed where any back end ever failed; none where there was nothing to start.</summary>
    public event Action<InitializationStatus>? OnInitialized;

    /// <summary>Returns at once where a back end starts on a worker; the next ones then follow by themselves.</summary>
    public void Initialize(IReadOnlyList<IInitializable> services)
    {
        if (services.Count == 0)
        {
            BeforeInitializationCallback(InitializationStatus.None);
            OnInitialized.Raise(InitializationStatus.None, this);
            return;
        }
        var starting = new List<IInitializable>();
        lock (serviceInitializationLock)
            foreach (var service in services)
                if (!initializingServices.Contains(service))
                {
                    initializingServices.Add(service);
                    starting.Add(service);
                }
        // Made here where there is none: reports may come from threads that cannot make one.
        _ = Scheduler.Instance;
        _ = Start(starting);
    }

    /// <summary>Tells the start-up queue how the next start goes. Without one of its back ends a service is poorer, but the player gets his game.</summary>
    protected void ReportTo(Action onComplete, Action<IInitializableService, InitializationStatus> onError)
    {
        OnInitialized += Report;

        void Report(InitializationStatus status)
        {
            OnInitialized -= Report;
            if (status is InitializationStatus.Warning or InitializationStatus.Failed)
                onError((IInitializableService)this, InitializationStatus.Warning);
            else
                onComplete();
        }
    }

    /// <summary>Just before everybody hears of the end of a start.</summary>
    protected virtual void BeforeInitializationCallback(InitializationStatus status) { }

    /// <summary>Just after it. Not called where there was nothing to start.</summary>
    protected virtual void AfterInitializationCallback(InitializationStatus status) { }

    /// <summary>A back end can be used from now on, or no longer. Called on the thread that reported it.</summary>
    protected virtual void AvailableServices_OnCollectionChanged(object? sender, NotifyCollectionChangedEventArgs e) { }

    private async Task Start(List<IInitializable> starting)
    {
        // Otherwise the privacy manager tells them what the player agreed to.
        bool isConsentAvailable = Services.PrivacyManager is null;
        foreach (var service in starting)
        {
            Task? task = null;
            try
            {
                if (service.IsAsyncInitializationEnabled)
                {
                    service.PreInitialize();
                    task = Task.Run(() => Start(service, isConsentAvailable));
                    await task;
                }
                else
                {
                    Start(service, isConsentAvailable);
                }
            }
            catch (Exception fault)
            {
                Service_OnServiceInitialized(service, InitializationStatus.Failed);
                CustomDebug.Log($"Task {task?.Id} Exception Message {fault.Message}with StackTrace {fault.StackTrace}");
            }
        }
    }

    private void Start(IInitializable service, bool isConsentAvailable)
    {
        if (isConsentAvailable)
            service.SetUserConsent(true);
        // It may have been started in an earlier pass.
        service.OnServiceInitialized -= Service_OnServiceInitialized;
        service.OnServiceInitialized += Service_OnServiceInitialized;
        service.Initialize();
    }

    private void Service_OnServiceInitialized(IInitializable service, InitializationStatus status)
    {
        InitializationStatus overall;
        lock (serviceInitializationLock)
        {
            if (status == InitializationStatus.Failed)
            {
                isAnyServiceInitializationFailed = true;
                CustomDebug.LogError($"Service {service.GetType().Name} initialized with status {status}");
                availableServices.Remove(service);
            }
            else if (!availableServices.Contains(service))
            {
                availableServices.Add(service);
            }
            if (!initializingServices.Remove(service) || initializingServices.Count > 0)
                return;
            overall = isAnyServiceInitializationFailed ? InitializationStatus.Failed : InitializationStatus.Success;
        }
        Scheduler.Instance.CallMethodWithDelay(this, () => Finish(overall), 0);
    }

    private void Finish(InitializationStatus overall)
    {
        BeforeInitializationCallback(overall);
        OnInitialized.Raise(overall, this);
        AfterInitializationCallback(overall);
    }
}
