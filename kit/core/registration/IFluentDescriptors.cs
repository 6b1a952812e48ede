namespace Modules.Corvex.Ioc;

/// <summary>What every registration can say. Calls chain; <see cref="Apply"/> or one of the lifetimes ends the sentence.</summary>
public interface IFluentGeneral<TFluentInterface>
{
    TFluentInterface SetLifetime(ServiceLifetime lifetime);

    /// <summary>Makes the service answer for an abstraction. Several calls bind it to several.</summary>
    TFluentInterface BindTo(Type abstractionType, ServiceBindingOptions bindingOptions = ServiceBindingOptions.None);

    /// <inheritdoc cref="BindTo(Type, ServiceBindingOptions)"/>
    TFluentInterface BindTo<TAbstraction>(ServiceBindingOptions bindingOptions = ServiceBindingOptions.None);

    /// <summary>Registers the service. Until then the container knows nothing of it.</summary>
    void Apply();
}

public interface IFluentImplementationType<TFluentInterface>
{
    TFluentInterface SetImplementationType(Type implementationType);

    TFluentInterface SetImplementationType<TImplementation>();
}

public interface IFluentImplementationInstance<TFluentInterface, TServiceImplementation>
{
    TFluentInterface SetImplementationInstance(TServiceImplementation implementationInstance);
}

public interface IFluentImplementationFactory<TFluentInterface, TServiceImplementation>
{
    TFluentInterface SetImplementationFactory(Func<IServiceProvider, TServiceImplementation?> implementationFactory);
}

/// <summary>A registration whose type is known only at run time.</summary>
public interface IServiceFluentDescriptor
    : IFluentGeneral<IServiceFluentDescriptor>,
        IFluentImplementationType<IServiceFluentDescriptor>,
        IFluentImplementationInstance<IServiceFluentDescriptor, object>,
        IFluentImplementationFactory<IServiceFluentDescriptor, object>;

/// <summary>A registration of <typeparamref name="T"/>.</summary>
public interface IServiceFluentDescriptor<T>
    : IFluentGeneral<IServiceFluentDescriptor<T>>,
        IFluentImplementationInstance<IServiceFluentDescriptor<T>, T>,
        IFluentImplementationFactory<IServiceFluentDescriptor<T>, T>
    where T : class;
