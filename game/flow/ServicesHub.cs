using Kvor.Services.PowerMeter;
using Kvor.Tuning;
using Modules.Corvex.Ioc;
using Modules.UiKit;

namespace Kvor.Services;

/// <summary>
/// Where every part of the game finds the others: <c>ServicesHub.Instance.CurrencyService.EarnMoney(50)</c>.
/// A service is made when somebody first asks for it, after those that it needs, and stays for the rest of the run.
/// </summary>
public sealed class ServicesHub
{
    private static ServicesHub? instance;

    private readonly ServiceContainer services;

    static ServicesHub() => Runtime.AlsoReset(static () => instance = null);

    private ServicesHub()
    {
        var container = new ServiceContainer();
        services = container;

        // Whatever a constructor asks for is made first.
        container.AddSingletonService<GameEventService, IGameEventService>();
        container.AddSingletonService<AssetServices, IAssetServices>();
        container.AddSingletonService<EngineTimeService, ITimeService>();
        container.AddSingletonService<CustomPrefsService, IPrefsService>();
        container.AddSingletonService<VibrationService, IVibrationService>();
        container.AddSingletonService<InputService, IInputService>();
        container.AddSingletonService<PlayerDataServiceImpl, IPlayerDataService>();
        container.AddSingletonService<UaServiceImpl, IUaService>(static hub => new UaServiceImpl(
            hub.GetRequiredService<ITimeService>(),
            hub.GetRequiredService<ICurrencyService>(),
            hub.GetRequiredService<IPrefsService>(),
            hub.GetRequiredService<IPlayerDataService>(),
            hub.GetRequiredService<ILevelService>(),
            findShop: hub.GetRequiredService<IShopService>
        ));
        container.CreateService<LevelService>().BindTo<ILevelService>().BindTo<IPlayground>().AsSingleton();
        container.AddSingletonService<CurrencyServiceImpl, ICurrencyService>();
        container.AddSingletonService<ResultService, IResultService>();
        container.AddSingletonService<RateUsServiceImpl, IRateUsService>(static hub => new RateUsServiceImpl(
            hub.GetRequiredService<IPrefsService>(),
            hub.GetRequiredService<IPlayerDataService>(),
            showPopup: RateUsPopup.Show
        ));
        container.AddSingletonService<TrophiesServiceImpl, ITrophiesService>();
        container.AddSingletonService<SoundsServiceImpl, ISoundsService>();
        container.AddSingletonService<InventoryService, IInventoryService>();
        container.AddSingletonService<ShopService, IShopService>();
        container.AddSingletonService<OwedRewards, IOwedRewards>(static hub => new OwedRewards(
            hub.GetRequiredService<IPrefsService>(),
            hub.GetRequiredService<ICurrencyService>(),
            findShop: hub.GetRequiredService<IShopService>
        ));
        container.AddSingletonService<ChestsServiceImpl, IChestsService>();
        container.AddSingletonService<PowerMeter.PowerMeterService, IPowerMeterService>();
    }

    public static ServicesHub Instance => instance ??= new ServicesHub();

    public IGameEventService GameEventService => Get<IGameEventService>();
    public IAssetServices AssetServices => Get<IAssetServices>();
    public ITimeService TimeService => Get<ITimeService>();
    public IPrefsService PrefsService => Get<IPrefsService>();
    public IVibrationService VibrationService => Get<IVibrationService>();
    public IInputService Input => Get<IInputService>();
    public IPlayerDataService PlayerDataService => Get<IPlayerDataService>();
    public IUaService UaService => Get<IUaService>();
    public ILevelService LevelService => Get<ILevelService>();
    public ICurrencyService CurrencyService => Get<ICurrencyService>();
    public IResultService ResultService => Get<IResultService>();
    public IRateUsService RateUs => Get<IRateUsService>();
    public ITrophiesService Trophies => Get<ITrophiesService>();
    public ISoundsService Sounds => Get<ISoundsService>();
    public IInventoryService InventoryService => Get<IInventoryService>();
    public IShopService ShopService => Get<IShopService>();
    public IOwedRewards OwedRewards => Get<IOwedRewards>();
    public IChestsService Chests => Get<IChestsService>();
    public IPowerMeterService PowerMeterService => Get<IPowerMeterService>();

    /// <summary>Null where it is none of the game's.</summary>
    internal object? Find(Type service) => services.GetService(service);

    private T Get<T>() => services.GetRequiredService<T>();
}
