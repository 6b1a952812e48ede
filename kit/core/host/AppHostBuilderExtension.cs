namespace Modules.Corvex.Hosting;

public static class AppHostBuilderExtension
{
    /// <summary>Builds the host and starts it. A start that fails is logged and does not come out of the task.</summary>
    public static Task BuildAndRunAsync(this IAppHostBuilder builder) => builder.Build().RunAsync().ApplyEngineExceptionLogger();

    /// <inheritdoc cref="BuildAndRunAsync(IAppHostBuilder)"/>
    public static Task BuildAndRunAsync(this IAppHostBuilder builder, IAppLifecycleHandler? handler) =>
        builder.AddAppLifecycleHandler(handler).BuildAndRunAsync();

    /// <summary>Logs how the task ended, on the thread of the caller.</summary>
    public static Task ApplyEngineExceptionLogger(this Task task) =>
        task.ContinueWith(
            static ended =>
            {
                Log.Info($"Thread Id = {Environment.CurrentManagedThreadId}");
                if (ended.Exception is { } error)
                    Log.Exception(error.InnerExceptions.Count == 1 ? error.InnerExceptions[0] : error);
            },
            TaskScheduler.FromCurrentSynchronizationContext()
        );
}
