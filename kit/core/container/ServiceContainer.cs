namespace Modules.Corvex.Ioc;

/// <summary>
/// Finds and creates the parts of a program: <c>container.CreateService&lt;Purse&gt;().BindTo&lt;IPurse&gt;().AsSingleton()</c>,
/// then <c>container.GetRequiredService&lt;IPurse&gt;()</c>.
/// </summary>
public sealed class ServiceContainer : IServiceContainer
{
    /// <summary>Registrations that every container holds for itself.</summary>
    internal const int OwnServices = 3;

    private readonly ServiceProviderEngine engine;

    public ServiceContainer(ServiceContainerOptions? options = null)
    {
        options ??= ServiceContainerOptions.Default;
        if (options.Mode != ServiceContainerMode.RuntimeMultiThread)
            throw new NotSupportedException(nameof(options.Mode));
        engine = new ServiceProviderEngine(options);
    }

    /// <summary>All registrations, also the container's own.</summary>
    public int Count => engine.Count;

    public void AddService(IServiceDescriptor descriptor) => engine.AddService(descriptor);

    public bool RemoveService(IServiceDescriptor descriptor) => engine.RemoveService(descriptor);

    public object? GetService(Type serviceType) => engine.GetService(serviceType);

    public IServiceScope CreateScope() => engine.CreateScope();

    public void Dispose() => engine.Dispose();
}
