namespace Modules.General;

/// <summary>The services to start, by class name, as authored content.</summary>
public sealed class InitializationQueueConfiguration : ScriptableSingleton<InitializationQueueConfiguration>
{
    [Authored] private List<ServiceBinding> serviceBindings = [];

    public IReadOnlyList<ServiceBinding> ServiceBindings => serviceBindings;

    public void AddBinding(Type? serviceClass, SceneObject? serviceTemplate = null, Asset? serviceAsset = null)
    {
        if (serviceClass?.AssemblyQualifiedName is not { } name)
            return;
        var binding = new ServiceBinding(name, serviceTemplate, serviceAsset);
        int place = serviceBindings.FindIndex(one => one.IsFor(serviceClass));
        if (place >= 0)
            serviceBindings[place] = binding;
        else
            serviceBindings.Add(binding);
    }

    public ServiceBinding? GetBinding(Type serviceInterface) => serviceBindings.Find(one => one.IsFor(serviceInterface));

    public void RemoveBinding(Type serviceInterface) => serviceBindings.RemoveAll(one => one.IsFor(serviceInterface));

    /// <summary>A class of the kit, or of any assembly by its full name.</summary>
    internal static Type? FindClass(string? name) =>
        name.IsNullOrEmpty() ? null : typeof(InitializationQueueConfiguration).Assembly.GetType(name) ?? Type.GetType(name);

    public sealed record ServiceBinding(string ServiceClass, SceneObject? ServiceTemplate = null, Asset? ServiceAsset = null)
    {
        /// <summary>Content names a class shortly, code by its assembly, too.</summary>
        internal bool IsFor(Type service) => FindClass(ServiceClass) == service;
    }
}
