using System.Diagnostics.CodeAnalysis;

namespace Modules.Corvex.Ioc;

/// <summary>
/// The registrations bound to one abstraction, oldest first. Most abstractions have one, which needs no list.
/// A value that never changes, so that it can be read while others register.
/// </summary>
internal readonly struct ServiceEntityCollection
{
    private readonly ServiceEntity? serviceEntity;
    private readonly ServiceEntity[]? serviceEntities;
    private readonly ServiceBindingOptions serviceBindingOptions;

    private ServiceEntityCollection(ReadOnlySpan<ServiceEntity> entities, ServiceBindingOptions options)
    {
        if (entities.Length == 1)
            serviceEntity = entities[0];
        else if (entities.Length > 1)
            serviceEntities = entities.ToArray();
        serviceBindingOptions = options;
    }

    public bool Empty => serviceEntity is null && serviceEntities is null;

    public int Count => serviceEntities?.Length ?? (serviceEntity is null ? 0 : 1);

    /// <summary>The most recent registration: the one that answers for the abstraction.</summary>
    public ServiceEntity? Last => serviceEntities?[^1] ?? serviceEntity;

    public ServiceEntity this[int index] => AsSpan()[index];

    public ServiceEntityCollection CheckAndAdd(ServiceEntity entity, ServiceBinding binding)
    {
        if (serviceBindingOptions.HasFlag(ServiceBindingOptions.Exclusive))
            throw new InvalidOperationException(
                $"Unable to make a binding between a service of type '{Name(entity.ImplementationType)}' and a service abstraction of type "
                    + $"'{Name(binding.Type)}' because the abstraction is already reserved by another service and marked as exclusive."
            );
        if (binding.Options.HasFlag(ServiceBindingOptions.Exclusive) && !Empty)
            throw new InvalidOperationException(
                $"Unable to make an exclusive binding between a service of type '{Name(entity.ImplementationType)}' and a service abstraction "
                    + $"of type '{Name(binding.Type)}' because the abstraction is already reserved by other services."
            );
        return new ServiceEntityCollection([.. AsSpan(), entity], binding.Options);
    }

    /// <summary>The options stay: an exclusive claim ends only when nothing is left.</summary>
    public ServiceEntityCollection Remove(ServiceEntity entity)
    {
        int index = AsSpan().IndexOf(entity);
        return index < 0 ? this : new ServiceEntityCollection([.. AsSpan()[..index], .. AsSpan()[(index + 1)..]], serviceBindingOptions);
    }

    [UnscopedRef]
    private ReadOnlySpan<ServiceEntity> AsSpan() =>
        serviceEntities ?? (serviceEntity is null ? default : new ReadOnlySpan<ServiceEntity>(in serviceEntity));

    private static string Name(Type? type) => TypeNameHelper.GetTypeDisplayName(type!);
}
