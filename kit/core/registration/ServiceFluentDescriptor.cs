namespace Modules.Corvex.Ioc;

/// <inheritdoc cref="IServiceFluentDescriptor"/>
public sealed class ServiceFluentDescriptor(IServiceContainer container)
    : FluentDescriptorBase<IServiceFluentDescriptor>(container),
        IServiceFluentDescriptor
{
    protected override IServiceFluentDescriptor Fluent => this;

    public IServiceFluentDescriptor SetImplementationType(Type implementationType)
    {
        ImplementationType = implementationType;
        return this;
    }

    public IServiceFluentDescriptor SetImplementationType<TImplementation>() => SetImplementationType(typeof(TImplementation));

    public IServiceFluentDescriptor SetImplementationInstance(object implementationInstance)
    {
        ImplementationInstance = implementationInstance;
        return this;
    }

    public IServiceFluentDescriptor SetImplementationFactory(Func<IServiceProvider, object?> implementationFactory)
    {
        ImplementationFactory = implementationFactory;
        return this;
    }

    public override void Build() => ImplementationType ??= ImplementationInstance?.GetType();
}

/// <inheritdoc cref="IServiceFluentDescriptor{T}"/>
public sealed class ServiceFluentDescriptor<T>(IServiceContainer container)
    : FluentDescriptorBase<IServiceFluentDescriptor<T>>(container),
        IServiceFluentDescriptor<T>
    where T : class
{
    protected override IServiceFluentDescriptor<T> Fluent => this;

    public IServiceFluentDescriptor<T> SetImplementationInstance(T implementationInstance)
    {
        ImplementationInstance = implementationInstance;
        return this;
    }

    public IServiceFluentDescriptor<T> SetImplementationFactory(Func<IServiceProvider, T?> implementationFactory)
    {
        ImplementationFactory = implementationFactory;
        return this;
    }

    /// <summary>Also where the instance is of a derived class.</summary>
    public override void Build() => ImplementationType ??= typeof(T);
}
