namespace Modules.Corvex.Ioc;

/// <summary>A registration that is still being written down.</summary>
public abstract class FluentDescriptorBase(IServiceContainer container) : IServiceDescriptor
{
    private readonly List<ServiceBinding> abstractions = [];

    public virtual ServiceLifetime Lifetime { get; protected set; } = ServiceLifetime.Singleton;

    public virtual Type? ImplementationType { get; protected set; }

    public virtual ServiceBinding[] Bindings => [.. abstractions];

    public virtual object? ImplementationInstance { get; protected set; }

    public virtual Func<IServiceProvider, object?>? ImplementationFactory { get; protected set; }

    /// <summary>Fills in what the caller left out.</summary>
    public abstract void Build();

    public virtual void Apply()
    {
        Build();
        container.AddService(this);
    }

    protected void Bind(Type abstraction, ServiceBindingOptions options) => abstractions.Add(new ServiceBinding(abstraction, options));
}

/// <summary>The part of the sentence that all registrations share.</summary>
public abstract class FluentDescriptorBase<TFluentInterface>(IServiceContainer container)
    : FluentDescriptorBase(container),
        IFluentGeneral<TFluentInterface>
    where TFluentInterface : class
{
    /// <summary>This registration, as the interface that its calls chain on.</summary>
    protected abstract TFluentInterface Fluent { get; }

    public TFluentInterface SetLifetime(ServiceLifetime lifetime)
    {
        Lifetime = lifetime;
        return Fluent;
    }

    public TFluentInterface BindTo(Type abstractionType, ServiceBindingOptions bindingOptions = ServiceBindingOptions.None)
    {
        Bind(abstractionType, bindingOptions);
        return Fluent;
    }

    public TFluentInterface BindTo<TAbstraction>(ServiceBindingOptions bindingOptions = ServiceBindingOptions.None) =>
        BindTo(typeof(TAbstraction), bindingOptions);
}
