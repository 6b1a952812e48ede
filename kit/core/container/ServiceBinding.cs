namespace Modules.Corvex.Ioc;

/// <summary>What a binding claims beyond being found.</summary>
[Flags]
public enum ServiceBindingOptions
{
    None = 0,
    Default = None,

    /// <summary>Nothing else may be bound to the same abstraction.</summary>
    Exclusive = 1,
}

/// <summary>An abstraction under which a service can be asked for.</summary>
public readonly record struct ServiceBinding(Type Type, ServiceBindingOptions Options = ServiceBindingOptions.None);
