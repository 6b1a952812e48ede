namespace Modules.Corvex.Ioc;

/// <summary>One registration: an implementation, how an instance comes about, and the abstractions it answers for.</summary>
public interface IServiceDescriptor
{
    ServiceLifetime Lifetime { get; }

    Type? ImplementationType { get; }

    ServiceBinding[] Bindings { get; }

    object? ImplementationInstance { get; }

    Func<IServiceProvider, object?>? ImplementationFactory { get; }
}
