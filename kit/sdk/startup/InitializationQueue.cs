using System.Reflection;
using Modules.Corvex.Ioc;

namespace Modules.General;

/// <summary>
/// Starts the kit's services in the order of their numbers, each finishing before the next begins, and registers each one that has started.
/// All are created first, so nothing may look a neighbour up in its constructor.
/// </summary>
public sealed class InitializationQueue
{
    private static InitializationQueue? instance;

    private readonly IServiceContainer defaultContainer = Services.Container;
    private readonly List<InitializableService> services = [];
    private readonly Queue<InitializableService> queue = new();
    private Action? onComplete;
    private Action<IInitializableService, InitializationStatus>? onError;

    static InitializationQueue() => Runtime.AlsoReset(static () => instance = null);

    public static InitializationQueue Instance => instance ??= new InitializationQueue();

    /// <summary>Just before a service starts.</summary>
    public event Action<object>? OnServicePreInit;

    /// <summary>After a service has started and was registered.</summary>
    public event Action? OnServicePostInit;

    public InitializationQueue AddService<T>() => Add(typeof(T), null, null);

    /// <summary>The service is the component of this class on a copy of the template.</summary>
    public InitializationQueue AddService<T>(SceneObject template) => Add(typeof(T), template, null);

    /// <summary>The asset itself is the service.</summary>
    public InitializationQueue AddService<T>(Asset asset) => Add(typeof(T), null, asset);

    public InitializationQueue SetOnComplete(Action callback)
    {
        onComplete = callback;
        return this;
    }

    public InitializationQueue SetOnError(Action<IInitializableService, InitializationStatus> callback)
    {
        onError = callback;
        return this;
    }

    /// <summary>Adds what a configuration lists, and starts.</summary>
    public void Apply(InitializationQueueConfiguration configuration)
    {
        foreach (var binding in configuration.ServiceBindings)
        {
            if (InitializationQueueConfiguration.FindClass(binding.ServiceClass) is { } type)
                Add(type, binding.ServiceTemplate, binding.ServiceAsset);
            else
                CustomDebug.LogError($"Type {binding.ServiceClass} doesn't exists. Check your Initialization Queue Configurator");
        }
        Apply();
    }

    public void Apply()
    {
        queue.Clear();
        foreach (var service in services.Select(Create).OfType<InitializableService>().OrderBy(static service => service.Order))
            queue.Enqueue(service);
        StartNext();
    }

    private InitializationQueue Add(Type type, SceneObject? template, Asset? asset)
    {
        var attribute =
            type.GetCustomAttribute<InitQueueServiceAttribute>(inherit: true)
            ?? throw new ArgumentException($"Type {type.Name} must implement by InitQueueServiceAttribute attribute!");
        services.Add(new InitializableService(attribute.Order, type, attribute.BindTo, template, asset, null));
        return this;
    }

    private static InitializableService? Create(InitializableService service)
    {
        object? made;
        if (service.Template is { } template)
        {
            var copy = template.Copy();
            copy.SurviveSceneChanges();
            made = copy.Get(service.ServiceType);
        }
        else
        {
            made = service.Asset ?? MakeNew(service.ServiceType);
        }
        if (service.ServiceType.IsInstanceOfType(made))
            return service with { Registerable = made };
        CustomDebug.LogError($"[InitializationQueue] {service.ServiceType.Name} is left out: {service.Template ?? made ?? "nothing"} is no service of this class.");
        return null;
    }

    /// <summary>A component cannot live without an object: it gets one of its own that stays for the run.</summary>
    private static object? MakeNew(Type type)
    {
        if (!type.IsSubclassOf(typeof(Component)))
            return Activator.CreateInstance(type);
        var owner = new SceneObject(type.Name);
        owner.SurviveSceneChanges();
        return owner.Add(type);
    }

    private void StartNext()
    {
        if (!queue.TryDequeue(out var service))
        {
            onComplete?.Invoke();
            return;
        }
        OnServicePreInit.Raise(service.Registerable!);
        if (service.Registerable is IInitializableService starter)
            Start(service, starter);
        else
            Complete(service);
    }

    /// <summary>Only the first report of a service counts, and a throw before it is the report that it failed.</summary>
    private void Start(InitializableService service, IInitializableService starter)
    {
        bool reported = false;
        try
        {
            starter.InitializeService(
                defaultContainer,
                () =>
                {
                    if (IsFirstReport())
                        Complete(service);
                },
                (failed, status) =>
                {
                    if (IsFirstReport())
                        Fail(service, failed, status);
                }
            );
        }
        catch (Exception fault) when (!reported)
        {
            reported = true;
            CustomDebug.LogError($"[InitializationQueue] {service.ServiceType.Name} failed to start: {fault}");
            Fail(service, starter, InitializationStatus.Failed);
        }

        bool IsFirstReport() => !reported && (reported = true);
    }

    private void Complete(InitializableService service)
    {
        if (service.BindTo is { } abstraction)
            Register(service, abstraction);
        OnServicePostInit.Raise();
        StartNext();
    }

    private void Fail(InitializableService service, IInitializableService failed, InitializationStatus status)
    {
        onError?.Invoke(failed, status);
        if (status == InitializationStatus.Warning)
            Complete(service);
    }

    /// <summary>A class that somebody registered earlier keeps that registration; the start goes on.</summary>
    private void Register(InitializableService service, Type abstraction)
    {
        try
        {
            defaultContainer
                .CreateService(service.ServiceType)
                .SetImplementationInstance(service.Registerable!)
                .BindTo(abstraction, ServiceBindingOptions.None)
                .AsSingleton();
        }
        catch (Exception refused) when (refused is InvalidOperationException or ArgumentException)
        {
            CustomDebug.LogError($"[InitializationQueue] {service.ServiceType.Name} keeps its earlier registration: {refused.Message}");
        }
    }

    private sealed record InitializableService(int Order, Type ServiceType, Type? BindTo, SceneObject? Template, Asset? Asset, object? Registerable);
}
