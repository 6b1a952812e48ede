namespace Modules.Corvex.Ioc;

internal enum CallSiteKind
{
    Transient = 0,
    Scope = 1,
    Singleton = 2,
    Activator = 3,
    Constructor = 4,
    Constant = 5,
    Factory = 6,
}

/// <summary>A plan that makes an instance of one registration. It is worked out once and never changes.</summary>
internal interface ICallSite
{
    CallSiteKind Kind { get; }

    object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope);
}

internal interface ICallSiteVisitor
{
    object? VisitTransientCallSite(TransientCallSite callSite, ServiceProviderEngineScope scope);
    object? VisitScopedCallSite(ScopedCallSite callSite, ServiceProviderEngineScope scope);
    object? VisitSingletonCallSite(SingletonCallSite callSite, ServiceProviderEngineScope scope);
    object? VisitActivatorCallSite(ActivatorCallSite callSite, ServiceProviderEngineScope scope);
    object? VisitConstructorCallSite(ConstructorCallSite callSite, ServiceProviderEngineScope scope);
    object? VisitConstantCallSite(ConstantCallSite callSite, ServiceProviderEngineScope scope);
    object? VisitFactoryCallSite(FactoryCallSite callSite, ServiceProviderEngineScope scope);
}
