namespace Modules.Corvex.Ioc;

/// <summary>
/// What asking for one type leads to. Worked out by the first request, quicker with the later ones, and forgotten when registrations change.
/// </summary>
/// <param name="callSite">The plan of the newest registration bound to the type.</param>
/// <param name="elementType">For a list of services, what it is a list of.</param>
internal sealed class ServiceLookup(ServiceProviderEngine engine, ICallSite? callSite, Type? elementType)
{
    /// <summary>Compiling takes longer than many creations, so it is for services that are made again and again.</summary>
    private const int BusyRequests = 50;

    /// <summary>A singleton that exists.</summary>
    private object? instance;
    private Func<ServiceProviderEngineScope, object>? compiled;
    private int requests;

    public object? GetService(ServiceProviderEngineScope scope) => instance ?? (compiled is { } create ? create(scope) : Resolve(scope));

    private object? Resolve(ServiceProviderEngineScope scope)
    {
        object? service = callSite?.Accept(engine.Resolver, scope);
        if (service is null)
            return elementType is null ? null : engine.GetAll(elementType, scope);
        if (callSite is ConstantCallSite or SingletonCallSite)
            instance = service;
        // Counted when it is done: creations that never end must not reach the compiled code, which does not notice them.
        else if (callSite is TransientCallSite transient && Interlocked.Increment(ref requests) == BusyRequests)
            ThreadPool.UnsafeQueueUserWorkItem(_ => compiled = CreationCompiler.TryCompile(transient.CallSite, engine), null);
        return service;
    }
}
