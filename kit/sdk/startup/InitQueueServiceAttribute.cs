namespace Modules.General;

/// <summary>Says where in the start-up queue a service stands, and under which interface it is found afterwards. Derived classes inherit it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class InitQueueServiceAttribute(int order, Type? bindTo, params Type?[] dependencies) : Attribute
{
    public InitQueueServiceAttribute(int order)
        : this(order, null) { }

    /// <summary>Lower starts earlier.</summary>
    public int Order { get; } = order;

    /// <summary>Without an interface the service is started, but not registered.</summary>
    public Type? BindTo { get; } = bindTo;

    public IReadOnlyList<Type> Dependencies { get; } = [.. dependencies.OfType<Type>()];
}
