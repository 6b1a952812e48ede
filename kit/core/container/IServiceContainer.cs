namespace Modules.Corvex.Ioc;

public interface IServiceScopeFactory
{
    IServiceScope CreateScope();
}

/// <summary>Holds one instance of each scoped service, and ends them when it is disposed.</summary>
public interface IServiceScope : IServiceProvider, IDisposable
{
    IServiceContainer ServiceContainer { get; }
}

/// <summary>Registrations, and the services they describe. Usable from any thread.</summary>
public interface IServiceContainer : IServiceProvider, IServiceScopeFactory, IDisposable
{
    int Count { get; }

    void AddService(IServiceDescriptor descriptor);

    bool RemoveService(IServiceDescriptor descriptor);
}
