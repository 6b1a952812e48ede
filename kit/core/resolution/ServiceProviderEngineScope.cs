using System.Collections.Concurrent;

namespace Modules.Corvex.Ioc;

/// <summary>The instances that live as long as this scope. The container's root scope holds the singletons.</summary>
internal sealed class ServiceProviderEngineScope(ServiceProviderEngine engine) : IServiceScope
{
    private readonly List<IDisposable> disposables = [];
    private readonly CallSiteChain underConstruction = new();
    private volatile bool isDisposed;

    public ServiceProviderEngine Engine => engine;

    public IServiceContainer ServiceContainer => engine;

    /// <summary>Instances by implementation type, so they outlive a registration that is replaced. Also the scope's lock.</summary>
    public ConcurrentDictionary<Type, object?> ResolvedServices { get; } = new(concurrencyLevel: 1, capacity: 11);

    public object? GetService(Type serviceType) => isDisposed ? throw Gone() : engine.GetService(serviceType, this);

    public object? GetOrCreate(ScopedCallSite callSite, CallSiteResolver resolver) =>
        ResolvedServices.TryGetValue(callSite.CacheKey, out object? service) ? service : Create(callSite, resolver);

    private object? Create(ScopedCallSite callSite, CallSiteResolver resolver)
    {
        var type = callSite.CacheKey;
        // Held while creating, so that nobody sees a second instance. Whoever comes back meanwhile is the same thread, and needs itself.
        lock (ResolvedServices)
        {
            if (ResolvedServices.TryGetValue(type, out object? service))
                return service;
            underConstruction.Add(type);
            try
            {
                service = resolver.Create(callSite.CallSite, type, this);
            }
            finally
            {
                underConstruction.Remove(type);
            }
            Capture(service);
            ResolvedServices[type] = service;
            return service;
        }
    }

    /// <summary>Remembers what has to be disposed with the scope.</summary>
    public void Capture(object? service)
    {
        if (service is not IDisposable disposable || ReferenceEquals(service, this))
            return;
        lock (ResolvedServices)
        {
            if (!isDisposed)
            {
                disposables.Add(disposable);
                return;
            }
        }
        // The scope ended while the service was made: nobody else would dispose it.
        disposable.Dispose();
        throw Gone();
    }

    public void Dispose()
    {
        lock (ResolvedServices)
        {
            if (isDisposed)
                return;
            isDisposed = true;
            for (int i = disposables.Count - 1; i >= 0; i--)
                disposables[i].Dispose();
            disposables.Clear();
            ResolvedServices.Clear();
        }
    }

    private static ObjectDisposedException Gone() => new(nameof(IServiceProvider));
}
