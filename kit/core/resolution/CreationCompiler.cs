using System.Linq.Expressions;
using System.Reflection;

namespace Modules.Corvex.Ioc;

/// <summary>Turns the plan of a transient service into code: a plain "new" with its arguments.</summary>
internal static class CreationCompiler
{
    private static readonly MethodInfo argument = typeof(CreationCompiler).GetMethod(nameof(Argument), BindingFlags.Static | BindingFlags.NonPublic)!;

    /// <summary>Nothing where the plan is no constructor, or where the scope may have to dispose what it makes.</summary>
    public static Func<ServiceProviderEngineScope, object>? TryCompile(ICallSite callSite, ServiceProviderEngine engine)
    {
        try
        {
            var scope = Expression.Parameter(typeof(ServiceProviderEngineScope));
            var creation = callSite switch
            {
                ActivatorCallSite activator => Expression.New(activator.ImplementationType),
                ConstructorCallSite constructor => Expression.New(
                    constructor.ConstructorInfo,
                    constructor.ServiceTypes.Select(type =>
                        Expression.Call(argument.MakeGenericMethod(type), Expression.Constant(engine.LookUp(type)), scope)
                    )
                ),
                _ => null,
            };
            return creation is null || creation.Type.IsAssignableTo(typeof(IDisposable))
                ? null
                : Expression.Lambda<Func<ServiceProviderEngineScope, object>>(creation, scope).Compile();
        }
        catch (Exception)
        {
            // This is only about speed: parameters of unusual kinds, or a container that has ended meanwhile, leave the plan as it is.
            return null;
        }
    }

    private static T? Argument<T>(ServiceLookup lookup, ServiceProviderEngineScope scope) =>
        lookup.GetService(scope) is { } service ? (T)service : default;
}
