/*
 * Two forms of one registration: the first takes the implementation as a Type, the second as a
 * type argument. In both, one constructor takes a lifetime and an optional factory, the other a
 * finished instance, so instance and factory are never both set. Bindings are kept as the array
 * that was passed in, so a later change to that array shows here as well.
 */
namespace Modules.Corvex.Ioc;

/// <summary>A registration as plain data.</summary>
public sealed class ServiceDescriptor : IServiceDescriptor
{
    public ServiceDescriptor(
        ServiceLifetime lifetime,
        Type implementationType,
        ServiceBinding[] bindings,
        Func<IServiceProvider, object?>? implementationFactory = null
    )
    {
        Lifetime = lifetime;
        ImplementationType = implementationType;
        Bindings = bindings;
        ImplementationFactory = implementationFactory;
    }

    /// <summary>
    /// Lifetime is not set here and keeps the zero value of ServiceLifetime, so reordering that
    /// enum would change what instances report.
    /// </summary>
    public ServiceDescriptor(object implementationInstance, ServiceBinding[] bindings)
    {
        ArgumentNullException.ThrowIfNull(implementationInstance);
        // The run-time type counts: a Dog passed in a variable of type Animal is registered as
        // Dog, while the generic form with Animal would say Animal.
        ImplementationType = implementationInstance.GetType();
        ImplementationInstance = implementationInstance;
        Bindings = bindings;
    }

    public ServiceLifetime Lifetime { get; }

    public Type ImplementationType { get; }

    public ServiceBinding[] Bindings { get; }

    public object? ImplementationInstance { get; }

    public Func<IServiceProvider, object?>? ImplementationFactory { get; }
}

/// <summary>A registration of <typeparamref name="TImplementation"/>, also where the given instance is of a derived class.</summary>
public sealed class ServiceDescriptor<TImplementation> : IServiceDescriptor
    where TImplementation : class
{
    public ServiceDescriptor(
        ServiceLifetime lifetime,
        ServiceBinding[] bindings,
        Func<IServiceProvider, TImplementation?>? implementationFactory = null
    )
    {
        Lifetime = lifetime;
        Bindings = bindings;
        ImplementationFactory = implementationFactory;
    }

    public ServiceDescriptor(TImplementation implementationInstance, ServiceBinding[] bindings)
    {
        ImplementationInstance = implementationInstance;
        Bindings = bindings;
    }

    public ServiceLifetime Lifetime { get; }

    public Type ImplementationType => typeof(TImplementation);

    public ServiceBinding[] Bindings { get; }

    public TImplementation? ImplementationInstance { get; }

    public Func<IServiceProvider, TImplementation?>? ImplementationFactory { get; }

    object? IServiceDescriptor.ImplementationInstance => ImplementationInstance;

    /// <summary>
    /// The same delegate passes without a wrapper, since Func is covariant in its result; this
    /// holds only for reference types, so the class constraint must stay.
    /// </summary>
    Func<IServiceProvider, object?>? IServiceDescriptor.ImplementationFactory => ImplementationFactory;
}
