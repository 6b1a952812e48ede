using System.Diagnostics.CodeAnalysis;

namespace Modules.Corvex.Hosting;

/// <summary>Hears how the application lives.</summary>
public interface IAppLifecycleHandler
{
    void OnAppLaunch();

    void OnAppResume();

    void OnAppPause();

    void OnAppQuit();
}

/// <summary>A handler with its place in the order: higher layers first, and lower numbers first within a layer.</summary>
public interface IAppLifecycleHandlerDescriptor
{
    IAppLifecycleHandler Handler { get; }

    AppHostLayer Layer { get; }

    int Order { get; }
}

public sealed class AppLifecycleHandlerDescriptor(IAppLifecycleHandler handler, AppHostLayer layer, int order) : IAppLifecycleHandlerDescriptor
{
    public IAppLifecycleHandler Handler => handler;

    public AppHostLayer Layer => layer;

    public int Order => order;
}

/// <summary>The handlers of an application. Changes made while they are being called count from the next time on.</summary>
public interface IAppLifecycleDispatcher
{
    int Count { get; }

    void Add(IAppLifecycleHandlerDescriptor descriptor);

    void Remove(IAppLifecycleHandlerDescriptor descriptor);

    void Remove(IAppLifecycleHandler handler);

    bool Contains(IAppLifecycleHandlerDescriptor descriptor);

    bool Contains(IAppLifecycleHandler handler);

    bool TryGetDescriptor(IAppLifecycleHandler handler, [NotNullWhen(true)] out IAppLifecycleHandlerDescriptor? descriptor);
}

public static class AppLifecycleDispatcherExtensions
{
    public static IAppLifecycleHandlerDescriptor Add(this IAppLifecycleDispatcher dispatcher, IAppLifecycleHandler handler) =>
        dispatcher.Add(handler, AppHostLayer.Application, 0);

    public static IAppLifecycleHandlerDescriptor Add(this IAppLifecycleDispatcher dispatcher, IAppLifecycleHandler handler, int order) =>
        dispatcher.Add(handler, AppHostLayer.Application, order);

    public static IAppLifecycleHandlerDescriptor Add(this IAppLifecycleDispatcher dispatcher, IAppLifecycleHandler handler, AppHostLayer layer) =>
        dispatcher.Add(handler, layer, 0);

    public static IAppLifecycleHandlerDescriptor Add(
        this IAppLifecycleDispatcher dispatcher,
        IAppLifecycleHandler handler,
        AppHostLayer layer,
        int order
    )
    {
        var descriptor = new AppLifecycleHandlerDescriptor(handler, layer, order);
        dispatcher.Add(descriptor);
        return descriptor;
    }
}
