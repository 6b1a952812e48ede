namespace Modules.Corvex.Ioc;

/// <summary>The container's own record of a registration. What happens to the descriptor later does not reach it.</summary>
internal sealed class ServiceEntity
{
    private volatile ICallSite? callSite;

    public ServiceEntity(
        ServiceLifetime lifetime,
        Type? implementationType,
        ServiceBinding[]? bindings,
        object? implementationInstance = null,
        Func<IServiceProvider, object?>? implementationFactory = null
    )
    {
        Lifetime = lifetime;
        ImplementationType = implementationType;
        Bindings = bindings ?? [];
        ImplementationInstance = implementationInstance;
        ImplementationFactory = implementationFactory;
    }

    public ServiceEntity(IServiceDescriptor descriptor)
        : this(
            descriptor.Lifetime,
            descriptor.ImplementationType,
            (ServiceBinding[]?)descriptor.Bindings?.Clone(),
            descriptor.ImplementationInstance,
            descriptor.ImplementationFactory
        )
    { }

    public ServiceLifetime Lifetime { get; }

    public Type? ImplementationType { get; }

    public ServiceBinding[] Bindings { get; }

    public object? ImplementationInstance { get; }

    public Func<IServiceProvider, object?>? ImplementationFactory { get; }

    /// <summary>The plan that makes an instance: worked out by the first resolution, and kept.</summary>
    public ICallSite? CallSite
    {
        get => callSite;
        set => callSite = value;
    }

    public bool ContainsServiceAbstraction(Type type) => TryGetServiceAbstraction(type, out _);

    public ServiceBinding GetServiceAbstraction(Type type) =>
        TryGetServiceAbstraction(type, out var binding) ? binding : throw InvalidAbstraction(type);

    /// <summary>The last binding counts where there are several for one abstraction.</summary>
    public bool TryGetServiceAbstraction(Type type, out ServiceBinding binding)
    {
        int index = Array.FindLastIndex(Bindings, candidate => candidate.Type == type);
        binding = index < 0 ? default : Bindings[index];
        return index >= 0;
    }

    public bool EqualsTo(IServiceDescriptor descriptor) =>
        Lifetime == descriptor.Lifetime
        && ImplementationType == descriptor.ImplementationType
        && ReferenceEquals(ImplementationInstance, descriptor.ImplementationInstance)
        && Equals(ImplementationFactory, descriptor.ImplementationFactory)
        && Bindings.AsSpan().SequenceEqual(descriptor.Bindings);

    /// <summary>Whether the registration can work at all. Registering does not ask: the first resolution will tell.</summary>
    public void Validate()
    {
        if (ImplementationType is null)
            throw new ArgumentNullException(nameof(ImplementationType));
        if (Bindings.Length == 0)
            throw new ArgumentException("Bindings is null or empty.");
        if (ImplementationInstance is not null)
            ValidateInstance(ImplementationType, ImplementationInstance);
        else if (ImplementationFactory is null && !CanBeMade(ImplementationType))
            throw new ArgumentException($"Cannot instantiate implementation type '{ImplementationType.FullName}'.");
        foreach (var binding in Bindings)
            if (!binding.Type.IsAssignableFrom(ImplementationType))
                throw InvalidAbstraction(binding.Type);
    }

    private void ValidateInstance(Type type, object instance)
    {
        CallSiteResolver.ValidateServiceImplementation(type, instance);
        if (ImplementationFactory is not null)
            throw new InvalidOperationException("Ambiguous between ImplementationInstance and ImplementationFactory.");
        if (Lifetime != ServiceLifetime.Singleton)
            throw new InvalidOperationException("A service implementation defined by ImplementationInstance can only be a singleton.");
    }

    private static bool CanBeMade(Type type) => type is { IsClass: true, IsAbstract: false, IsGenericTypeDefinition: false };

    private InvalidCastException InvalidAbstraction(Type abstraction)
    {
        string implementation = TypeNameHelper.GetTypeDisplayName(ImplementationType!);
        return new InvalidCastException(
            $"A service of type '{implementation}' cannot be resolved by type '{TypeNameHelper.GetTypeDisplayName(abstraction)}'. "
                + $"Ensure the service of type '{implementation}' inherits all required abstractions."
        );
    }
}
