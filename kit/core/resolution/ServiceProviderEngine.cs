using System.Collections.Concurrent;

namespace Modules.Corvex.Ioc;

/// <summary>The container itself: its tables of registrations, and the way from a type to its service.</summary>
internal sealed class ServiceProviderEngine : IServiceContainer
{
    /// <summary>One lock for all plans: two threads that meet in a circle of registrations both get the error instead of waiting.</summary>
    private readonly Lock planning = new();

    /// <summary>Registrations by implementation type. Also the lock of both tables; nothing outside is called while it is held.</summary>
    private readonly Dictionary<Type, ServiceEntity> implementations = [];
    private readonly Dictionary<Type, ServiceEntityCollection> bindings = [];

    /// <summary>
    /// Answers that were found already, readable without a lock. Every change of the tables begins a new one,
    /// so a thread that was still looking things up can only write into the old one.
    /// </summary>
    private volatile ConcurrentDictionary<Type, ServiceLookup> lookups = NewLookups();
    private volatile bool isDisposed;

    public ServiceProviderEngine(ServiceContainerOptions options)
    {
        Options = options;
        RootScope = new ServiceProviderEngineScope(this);
        foreach (var type in (Type[])[typeof(IServiceProvider), typeof(IServiceContainer), typeof(IServiceScopeFactory)])
        {
            var binding = new ServiceBinding(type);
            var entity = new ServiceEntity(ServiceLifetime.Singleton, type, [binding]) { CallSite = new ConstantCallSite(this) };
            implementations[type] = entity;
            bindings[type] = default(ServiceEntityCollection).CheckAndAdd(entity, binding);
        }
    }

    public ServiceContainerOptions Options { get; }

    public CallSiteResolver Resolver { get; } = new();

    public ServiceProviderEngineScope RootScope { get; }

    public int Count => implementations.Count;

    // ---- registrations

    public void AddService(IServiceDescriptor descriptor)
    {
        CheckNotDisposed();
        var entity = new ServiceEntity(descriptor);
        ArgumentNullException.ThrowIfNull(entity.ImplementationType);
        lock (implementations)
        {
            if (implementations.ContainsKey(entity.ImplementationType))
                throw new InvalidOperationException(
                    $"Unable to add a new service of type '{TypeNameHelper.GetTypeDisplayName(entity.ImplementationType)}'. "
                        + "The service container already contains a service with the same type."
                );
            // All bindings are tested before any is made: a registration holds as a whole or not at all.
            var changes = Array.ConvertAll(entity.Bindings, binding => Find(binding.Type).CheckAndAdd(entity, binding));
            for (int i = 0; i < changes.Length; i++)
                bindings[entity.Bindings[i].Type] = changes[i];
            implementations.Add(entity.ImplementationType, entity);
            lookups = NewLookups();
        }
    }

    public bool RemoveService(IServiceDescriptor descriptor)
    {
        CheckNotDisposed();
        lock (implementations)
        {
            if (descriptor.ImplementationType is not { } type || !implementations.TryGetValue(type, out var entity) || !entity.EqualsTo(descriptor))
                return false;
            foreach (var binding in entity.Bindings)
            {
                var rest = Find(binding.Type).Remove(entity);
                if (rest.Empty)
                    bindings.Remove(binding.Type);
                else
                    bindings[binding.Type] = rest;
            }
            implementations.Remove(type);
            lookups = NewLookups();
            return true;
        }
    }

    // ---- services

    public object? GetService(Type serviceType) => GetService(serviceType, RootScope);

    public IServiceScope CreateScope()
    {
        CheckNotDisposed();
        return new ServiceProviderEngineScope(this);
    }

    public object? GetService(Type type, ServiceProviderEngineScope scope) => LookUp(type).GetService(scope);

    /// <summary>What asking for the type leads to, as registered now.</summary>
    public ServiceLookup LookUp(Type type)
    {
        CheckNotDisposed();
        return lookups.TryGetValue(type, out var lookup) ? lookup : CreateLookup(type);
    }

    private ServiceLookup CreateLookup(Type type)
    {
        // Taken before the tables are read: if they change meanwhile, what was read ends up in the old answers.
        var current = lookups;
        return current.GetOrAdd(type, new ServiceLookup(this, Plan(FindSafely(type).Last, null), ElementTypeOf(type)));
    }

    /// <summary>Plans whatever is needed to serve a parameter of this type; false where nothing is registered for it.</summary>
    public bool TryPlan(Type type, CallSiteChain chain)
    {
        if (Plan(FindSafely(type).Last, chain) is not null)
            return true;
        if (ElementTypeOf(type) is not { } elementType)
            return false;
        var entities = FindSafely(elementType);
        for (int i = 0; i < entities.Count; i++)
            Plan(entities[i], chain);
        return !entities.Empty;
    }

    public void Dispose()
    {
        isDisposed = true;
        RootScope.Dispose();
        lookups = NewLookups();
    }

    /// <summary>One service of each registration bound to the type, oldest first; nothing where there is none.</summary>
    public Array? GetAll(Type elementType, ServiceProviderEngineScope scope)
    {
        var entities = FindSafely(elementType);
        if (entities.Empty)
            return null;
        var services = Array.CreateInstance(elementType, entities.Count);
        for (int i = 0; i < services.Length; i++)
            services.SetValue(Plan(entities[i], null)!.Accept(Resolver, scope), i);
        return services;
    }

    private ICallSite? Plan(ServiceEntity? entity, CallSiteChain? chain)
    {
        if (entity is null || entity.CallSite is { } known)
            return entity?.CallSite;
        lock (planning)
            return entity.CallSite ??= CallSiteFactory.CreateCallSite(entity, this, chain);
    }

    private ServiceEntityCollection FindSafely(Type type)
    {
        lock (implementations)
            return Find(type);
    }

    private ServiceEntityCollection Find(Type type) => bindings.GetValueOrDefault(type);

    /// <summary>The T of IReadOnlyList, IReadOnlyCollection and IEnumerable, which an array of services can answer.</summary>
    private static Type? ElementTypeOf(Type type)
    {
        if (!type.IsConstructedGenericType)
            return null;
        var definition = type.GetGenericTypeDefinition();
        return
            definition == typeof(IReadOnlyList<>) || definition == typeof(IReadOnlyCollection<>) || definition == typeof(IEnumerable<>)
            ? type.GenericTypeArguments[0]
            : null;
    }

    private static ConcurrentDictionary<Type, ServiceLookup> NewLookups() => new(concurrencyLevel: 1, capacity: 31);

    private void CheckNotDisposed()
    {
        if (isDisposed)
            throw Gone();
    }

    private static ObjectDisposedException Gone() => new(nameof(IServiceContainer));
}
