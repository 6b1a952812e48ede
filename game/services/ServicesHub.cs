using Modules.Corvex.Ioc;

namespace Kvor.Services;

/// <summary>
/// Where every part of the game finds the others: <c>ServicesHub.Instance.CurrencyService.EarnMoney(50)</c>.
/// A service is made when somebody first asks for it, after those that it needs, and stays for the rest of the run.
/// </summary>
public sealed class ServicesHub
{
    private static ServicesHub? instance;

    private readonly IServiceProvider services;

    static ServicesHub() => Runtime.AlsoReset(static () => instance = null);

    private ServicesHub()
    {
        var container = new ServiceContainer();
        services = container;

        container.AddSingletonService<GameEventService, IGameEventService>(_ => new GameEventService());
        container.AddSingletonService<EngineTimeService, ITimeService>(_ => new EngineTimeService());
        container.AddSingletonService<CustomPrefsService, IPrefsService>(_ => new CustomPrefsService());
        container.AddSingletonService<VibrationService, IVibrationService>(_ => new VibrationService());
        container.AddSingletonService<PlayerDataServiceImpl, IPlayerDataService>(static hub =>
            new PlayerDataServiceImpl(hub.GetRequiredService<IPrefsService>(), hub.GetRequiredService<IGameEventService>())
        );
        container.AddSingletonService<CurrencyServiceImpl, ICurrencyService>(static hub =>
        {
            var events = hub.GetRequiredService<IGameEventService>();
            return new CurrencyServiceImpl(hub.GetRequiredService<IPrefsService>(), events);
        });
        container.AddSingletonService<SoundsServiceImpl, ISoundsService>(_ => new SoundsServiceImpl());
    }

    public static ServicesHub Instance => instance ??= new ServicesHub();

    public IGameEventService GameEventService => Get<IGameEventService>();
    public ITimeService TimeService => Get<ITimeService>();
    public IPrefsService PrefsService => Get<IPrefsService>();
    public IVibrationService VibrationService => Get<IVibrationService>();
    public IPlayerDataService PlayerDataService => Get<IPlayerDataService>();
    public ICurrencyService CurrencyService => Get<ICurrencyService>();
    public ISoundsService Sounds => Get<ISoundsService>();

    private T Get<T>() => services.GetRequiredService<T>();
}
