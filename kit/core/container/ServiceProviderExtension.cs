namespace Modules.Corvex.Ioc;

/// <summary>Typed questions to a container or a scope.</summary>
public static class ServiceProviderExtension
{
    /// <summary>Nothing where no such service is registered, or where the registration answers something else.</summary>
    public static T? GetService<T>(this IServiceProvider provider) => provider.GetService(typeof(T)) is T service ? service : default;

    public static T GetRequiredService<T>(this IServiceProvider provider) =>
        provider.GetService(typeof(T)) is T service ? service : throw Missing(typeof(T));

    public static object GetRequiredService(this IServiceProvider provider, Type type) => provider.GetService(type) ?? throw Missing(type);

    /// <summary>All services bound to a type, in order of registration: an array, or nothing where there are none.</summary>
    public static object? GetServices(this IServiceProvider provider, Type type) =>
        provider.GetService(typeof(IReadOnlyList<>).MakeGenericType(type));

    /// <inheritdoc cref="GetServices(IServiceProvider, Type)"/>
    public static IReadOnlyList<T>? GetServices<T>(this IServiceProvider provider) => provider.GetService<IReadOnlyList<T>>();

    public static object GetRequiredServices(this IServiceProvider provider, Type type) => provider.GetServices(type) ?? throw Missing(type);

    public static IReadOnlyList<T> GetRequiredServices<T>(this IServiceProvider provider) =>
        provider.GetServices<T>() ?? throw Missing(typeof(T));

    private static InvalidOperationException Missing(Type type) =>
        new($"There is no service of type '{TypeNameHelper.GetTypeDisplayName(type)}'.");
}
