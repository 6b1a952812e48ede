using System.Reflection;

namespace Modules.Corvex.Ioc;

/// <summary>Works out how a registration becomes an instance: which constructor, and how long the result is kept.</summary>
internal static class CallSiteFactory
{
    public static ICallSite CreateCallSite(ServiceEntity entity, ServiceProviderEngine engine, CallSiteChain? chain)
    {
        if (entity.ImplementationInstance is { } instance)
            return new ConstantCallSite(instance);
        if (entity.ImplementationType is not { } type)
            throw new InvalidOperationException("Invalid service descriptor.");
        ICallSite creation = entity.ImplementationFactory is { } factory
            ? new FactoryCallSite(factory)
            : CreateConstructorCallSite(type, engine, chain ?? new CallSiteChain());
        return ApplyLifetime(creation, entity.Lifetime, type);
    }

    private static ICallSite ApplyLifetime(ICallSite creation, ServiceLifetime descriptorLifetime, Type implementationType) =>
        descriptorLifetime switch
        {
            ServiceLifetime.Singleton => new SingletonCallSite(creation, implementationType),
            ServiceLifetime.Scoped => new ScopedCallSite(creation, implementationType),
            ServiceLifetime.Transient => new TransientCallSite(creation, implementationType),
            _ => throw new ArgumentOutOfRangeException(nameof(descriptorLifetime)),
        };

    private static ICallSite CreateConstructorCallSite(Type type, ServiceProviderEngine engine, CallSiteChain chain)
    {
        var constructors = type.GetConstructors();
        if (constructors.Length == 0)
            throw new InvalidOperationException(
                $"A suitable constructor for type '{TypeNameHelper.GetTypeDisplayName(type)}' could not be located. "
                    + "Ensure the type is concrete and services are registered for all parameters of a public constructor."
            );
        if (constructors.Length == 1 && constructors[0].GetParameters().Length == 0)
            return new ActivatorCallSite(type);

        chain.Add(type);
        try
        {
            return ChooseConstructor(type, constructors, engine, chain);
        }
        finally
        {
            chain.Remove(type);
        }
    }

    /// <summary>The one that takes most of what the container can serve. Another that takes something else makes the choice ambiguous.</summary>
    private static ConstructorCallSite ChooseConstructor(Type type, ConstructorInfo[] constructors, ServiceProviderEngine engine, CallSiteChain chain)
    {
        ConstructorCallSite? best = null;
        foreach (var constructor in constructors.OrderByDescending(constructor => constructor.GetParameters().Length))
        {
            var serviceTypes = Array.ConvertAll(constructor.GetParameters(), parameter => parameter.ParameterType);
            if (!CanServe(serviceTypes, engine, chain))
                continue;
            if (best is null)
                best = new ConstructorCallSite(constructor, serviceTypes);
            else if (serviceTypes.Except(best.ServiceTypes).Any())
                throw new InvalidOperationException(
                    string.Join(
                        Environment.NewLine,
                        $"Unable to activate type '{TypeNameHelper.GetTypeDisplayName(type)}'. The following constructors are ambiguous:",
                        best.ConstructorInfo,
                        constructor
                    )
                );
        }
        return best
            ?? throw new InvalidOperationException(
                $"No constructor for type '{TypeNameHelper.GetTypeDisplayName(type)}' can be instantiated "
                    + "using services from the service container and default values."
            );
    }

    private static bool CanServe(Type[] serviceTypes, ServiceProviderEngine engine, CallSiteChain chain)
    {
        foreach (var type in serviceTypes)
            if (!engine.TryPlan(type, chain) && !engine.Options.AllowToInjectDefaults)
                return false;
        return true;
    }
}
