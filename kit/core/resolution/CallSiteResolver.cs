using System.Reflection;
using System.Runtime.CompilerServices;

namespace Modules.Corvex.Ioc;

/// <summary>Carries out plans.</summary>
internal sealed class CallSiteResolver : ICallSiteVisitor
{
    /// <summary>How many creations pass between two looks at the stack. A look costs as much as creating a small object.</summary>
    private const uint CreationsPerCheck = 16;

    private const BindingFlags constructors = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DoNotWrapExceptions;

    [ThreadStatic]
    private static uint creations;

    public object? VisitConstantCallSite(ConstantCallSite callSite, ServiceProviderEngineScope scope) => callSite.ImplementationInstance;

    public object? VisitFactoryCallSite(FactoryCallSite callSite, ServiceProviderEngineScope scope) => callSite.ImplementationFactory(scope);

    // Both unwrapped, so that the caller sees the constructor's own error.
    public object? VisitActivatorCallSite(ActivatorCallSite callSite, ServiceProviderEngineScope scope) =>
        Activator.CreateInstance(callSite.ImplementationType, constructors, null, null, null);

    public object? VisitConstructorCallSite(ConstructorCallSite callSite, ServiceProviderEngineScope scope)
    {
        var arguments = new object?[callSite.ServiceTypes.Length];
        for (int i = 0; i < arguments.Length; i++)
            arguments[i] = scope.Engine.GetService(callSite.ServiceTypes[i], scope);
        return callSite.ConstructorInfo.Invoke(constructors, null, arguments, null);
    }

    public object? VisitScopedCallSite(ScopedCallSite callSite, ServiceProviderEngineScope scope) => scope.GetOrCreate(callSite, this);

    public object? VisitSingletonCallSite(SingletonCallSite callSite, ServiceProviderEngineScope scope) =>
        scope.Engine.RootScope.GetOrCreate(callSite, this);

    public object? VisitTransientCallSite(TransientCallSite callSite, ServiceProviderEngineScope scope)
    {
        object? service = Create(callSite.CallSite, callSite.ImplementationType, scope);
        if (scope.Engine.Options.CaptureDisposableTransientServices)
            scope.Capture(service);
        return service;
    }

    public object? Create(ICallSite callSite, Type implementationType, ServiceProviderEngineScope scope)
    {
        if (++creations % CreationsPerCheck == 0 && !RuntimeHelpers.TryEnsureSufficientExecutionStack())
            throw new EndlessCreation(implementationType);
        try
        {
            return callSite.Accept(this, scope);
        }
        catch (EndlessCreation endless)
        {
            endless.Pass(implementationType);
            throw;
        }
    }

    public static void ValidateServiceImplementation(Type serviceType, object implementation)
    {
        if (!serviceType.IsInstanceOfType(implementation))
            throw new InvalidCastException(
                $"A service type '{TypeNameHelper.GetTypeDisplayName(serviceType)}' is not assignable from "
                    + $"service implementation type '{TypeNameHelper.GetTypeDisplayName(implementation.GetType())}'."
            );
    }
}
