using System.Reflection;

namespace Modules.Corvex.Ioc;

/// <summary>Made at every request.</summary>
internal sealed class TransientCallSite(ICallSite callSite, Type implementationType) : ICallSite
{
    public ICallSite CallSite => callSite;
    public Type ImplementationType => implementationType;
    public CallSiteKind Kind => CallSiteKind.Transient;

    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitTransientCallSite(this, scope);
}

/// <summary>Made once in each scope.</summary>
internal class ScopedCallSite(ICallSite callSite, Type cacheKey) : ICallSite
{
    public ICallSite CallSite => callSite;
    public Type CacheKey => cacheKey;
    public virtual CallSiteKind Kind => CallSiteKind.Scope;

    public virtual object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitScopedCallSite(this, scope);
}

/// <summary>Made once, in the container's own scope.</summary>
internal sealed class SingletonCallSite(ICallSite callSite, Type cacheKey) : ScopedCallSite(callSite, cacheKey)
{
    public override CallSiteKind Kind => CallSiteKind.Singleton;

    public override object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) =>
        visitor.VisitSingletonCallSite(this, scope);
}

internal sealed class ConstantCallSite(object implementationInstance) : ICallSite
{
    public object ImplementationInstance => implementationInstance;
    public CallSiteKind Kind => CallSiteKind.Constant;

    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitConstantCallSite(this, scope);
}

internal sealed class FactoryCallSite(Func<IServiceProvider, object?> implementationFactory) : ICallSite
{
    public Func<IServiceProvider, object?> ImplementationFactory => implementationFactory;
    public CallSiteKind Kind => CallSiteKind.Factory;

    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitFactoryCallSite(this, scope);
}

/// <summary>A class whose only constructor takes nothing.</summary>
internal sealed class ActivatorCallSite(Type implementationType) : ICallSite
{
    public Type ImplementationType => implementationType;
    public CallSiteKind Kind => CallSiteKind.Activator;

    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitActivatorCallSite(this, scope);
}

/// <summary>A constructor, and what is asked of the container for each of its parameters.</summary>
internal sealed class ConstructorCallSite(ConstructorInfo constructorInfo, Type[] serviceTypes) : ICallSite
{
    public ConstructorInfo ConstructorInfo => constructorInfo;
    public Type[] ServiceTypes => serviceTypes;
    public CallSiteKind Kind => CallSiteKind.Constructor;

    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitConstructorCallSite(this, scope);
}
