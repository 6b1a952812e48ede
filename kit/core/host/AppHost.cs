using Modules.Corvex.Storage;

namespace Modules.Corvex.Hosting;

/// <summary>The one active application of the process: <c>await AppHost.CreateDefault().AddPlugin(game).BuildAndRunAsync()</c>.</summary>
public static class AppHost
{
    static AppHost() => Runtime.AlsoReset(static () => Instance = null);

    public static IAppHost? Instance { get; private set; }

    /// <param name="host">Null: none is active afterwards.</param>
    public static void AttachAppHost(IAppHost? host)
    {
        if (host is not null && Instance is not null && !ReferenceEquals(host, Instance))
            throw new InvalidOperationException("Another application host is already active.");
        Instance = host;
    }

    public static void DetachAppHost(IAppHost? host)
    {
        if (Instance is not null && ReferenceEquals(host, Instance))
            Instance = null;
        else
            Log.Warning("Failed to detach application host because it is not attached.");
    }

    /// <summary>A builder that already has a storage.</summary>
    public static IAppHostBuilder CreateDefault() => new CommonAppHostBuilder().AddStorageService();
}
