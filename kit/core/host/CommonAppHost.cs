using Modules.Corvex.Ioc;
using Modules.Corvex.Storage;

namespace Modules.Corvex.Hosting;

/// <summary>
/// Starts an application, layer by layer, and tells everybody how it lives: handlers hear of launch and resume before the events' subscribers,
/// and of pause and quit after them, in the opposite order.
/// </summary>
public abstract class CommonAppHost : IAppHost
{
    private readonly AppLifecycleDispatcher appLifecycleDispatcher;
    private readonly AppHostPluginsHub pluginsHub;
    private IStorageService? storageService;
    private bool isLaunched;
    private bool isPaused = true;

    protected CommonAppHost(
        IServiceContainer serviceContainer,
        IEventAggregator eventAggregator,
        AppLifecycleDispatcher appLifecycleDispatcher,
        AppHostPluginsHub pluginsHub
    )
    {
        ServiceContainer = serviceContainer;
        EventAggregator = eventAggregator;
        this.appLifecycleDispatcher = appLifecycleDispatcher;
        this.pluginsHub = pluginsHub;
        serviceContainer.CreateService((object)this).BindTo<IAppHost>(ServiceBindingOptions.Exclusive).AsSingleton();
    }

    public event Action? AppLaunch;
    public event Action? AppResume;
    public event Action? AppPause;
    public event Action? AppQuit;

    public IServiceContainer ServiceContainer { get; }

    public IEventAggregator EventAggregator { get; }

    public IAppLifecycleDispatcher AppLifecycleDispatcher => appLifecycleDispatcher;

    public IStorageService StorageService => storageService ??= ServiceContainer.GetRequiredService<IStorageService>();

    public virtual async Task RunAsync()
    {
        AppHost.AttachAppHost(this);
        var ears = new SceneObject("CorvexAppHost");
        ears.SurviveSceneChanges();
        ears.Add<CommonAppHostBehaviour>().Host = this;
        await RunAsyncImpl();
        foreach (var chunk in pluginsHub)
        {
            foreach (var plugin in chunk)
                await plugin.ConfigureAsync(this);
            foreach (var plugin in chunk)
                await plugin.RunAsync(this);
        }
        ProcessAppLaunch();
    }

    public void ProcessAppLaunch()
    {
        if (isLaunched)
            return;
        isLaunched = true;
        appLifecycleDispatcher.EnumerateForward(static handler => handler.OnAppLaunch());
        OnAppLaunch();
        ProcessAppResume();
    }

    public void ProcessAppResume()
    {
        if (!isLaunched || !isPaused)
            return;
        isPaused = false;
        appLifecycleDispatcher.EnumerateForward(static handler => handler.OnAppResume());
        OnAppResume();
    }

    /// <summary>Everybody hears of it, whatever the others do: the storage comes last, and saves then. Errors come out afterwards.</summary>
    public void ProcessAppPause()
    {
        List<Exception> errors = [];
        Pause(errors);
        if (errors.Count > 0)
            throw errors.Count == 1 ? errors[0] : new AggregateException(errors);
    }

    /// <summary>Always reaches the end: errors are collected and come out together afterwards.</summary>
    public void ProcessAppQuit()
    {
        if (!isLaunched)
            return;
        List<Exception> errors = [];
        Pause(errors);
        Collect(OnAppQuit, errors);
        appLifecycleDispatcher.EnumerateBackwardSafely(static handler => handler.OnAppQuit(), errors);
        isLaunched = false;
        AppHost.DetachAppHost(this);
        if (errors.Count > 0)
            throw new AggregateException(errors);
    }

    /// <summary>What the platform needs before the plug-ins start.</summary>
    protected abstract Task RunAsyncImpl();

    protected virtual void OnAppLaunch() => AppLaunch?.Invoke();

    protected virtual void OnAppResume() => AppResume?.Invoke();

    protected virtual void OnAppPause() => AppPause?.Invoke();

    protected virtual void OnAppQuit() => AppQuit?.Invoke();

    private void Pause(List<Exception> errors)
    {
        if (!isLaunched || isPaused)
            return;
        isPaused = true;
        Collect(OnAppPause, errors);
        appLifecycleDispatcher.EnumerateBackwardSafely(static handler => handler.OnAppPause(), errors);
    }

    private static void Collect(Action call, List<Exception> errors)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            errors.Add(error);
        }
    }
}
