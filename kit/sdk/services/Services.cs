using Modules.Corvex.Ioc;

namespace Modules.General;

/// <summary>
/// The kit's registry of services. What was registered at start holds for the whole run; a service that is not there yet answers as nothing.
/// </summary>
public static partial class Services
{
    private static ServiceContainer container = new();

    static Services() => Runtime.AlsoReset(static () => container = new ServiceContainer());

    public static IServiceContainer Container => container;

    public static T? GetService<T>()
        where T : class => container.GetService<T>();

    /// <exception cref="InvalidOperationException">There is no such service.</exception>
    public static T GetRequiredService<T>()
        where T : class => container.GetRequiredService<T>();

    /// <summary>Begins a registration: set the lifetime and apply it.</summary>
    public static IServiceFluentDescriptor<TService> CreateService<TInterface, TService>()
        where TService : class => container.CreateService<TService>().BindTo<TInterface>(ServiceBindingOptions.None);

    public static IServiceFluentDescriptor<TService> CreateService<TInterface, TService>(TService instance)
        where TService : class =>
        container.CreateService<TService>().SetImplementationInstance(instance).BindTo<TInterface>(ServiceBindingOptions.None);

    /// <summary>Nothing where the instance is of another class.</summary>
    public static IServiceFluentDescriptor<TService>? CreateService<TInterface, TService>(TInterface instance)
        where TService : class => instance is TService service ? CreateService<TInterface, TService>(service) : null;

    public static void CreateServiceSingleton<TInterface, TService>()
        where TService : class => CreateService<TInterface, TService>().AsSingleton();

    public static void CreateServiceSingleton<TInterface, TService>(TService instance)
        where TService : class => CreateService<TInterface, TService>(instance).AsSingleton();

    public static void CreateServiceSingleton<TInterface, TService>(TInterface instance)
        where TService : class
    {
        if (CreateService<TInterface, TService>(instance) is { } descriptor)
            descriptor.AsSingleton();
        else
            Log.Error($"No {typeof(TInterface).Name} is registered: {instance?.GetType().Name ?? "nothing"} is no {typeof(TService).Name}.");
    }

    public static void CreateServiceScoped<TInterface, TService>()
        where TService : class => CreateService<TInterface, TService>().AsScoped();

    /// <summary>Begins the registration of an asset or a template: say where it is, and apply it.</summary>
    public static IEngineFluentDescriptor<T> CreateEngineService<T>()
        where T : EngineObject => container.CreateEngineService<T>();

    /// <summary>An asset or a thing of the scene that is there already.</summary>
    public static IEngineFluentDescriptor<TService> CreateEngineService<TInterface, TService>(TService instance)
        where TService : EngineObject =>
        container
            .CreateEngineService<TService>()
            .BindTo<TInterface>(ServiceBindingOptions.None)
            .SetInstantiateOnDemand(false)
            .SetImplementationInstance(instance)
            .SetUseInstance();
}
