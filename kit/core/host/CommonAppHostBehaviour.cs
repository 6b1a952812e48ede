namespace Modules.Corvex.Hosting;

/// <summary>Tells the host what the engine hears of the application.</summary>
public sealed class CommonAppHostBehaviour : Component
{
    public CommonAppHost? Host { get; set; }

    protected override void Enabled() => Application.BackgroundChanged += BackgroundChanged;

    protected override void Disabled() => Application.BackgroundChanged -= BackgroundChanged;

    protected override void Destroyed() => Host?.ProcessAppQuit();

    private void BackgroundChanged(bool isPaused)
    {
        if (isPaused)
            Host?.ProcessAppPause();
        else
            Host?.ProcessAppResume();
    }
}
