using Kvor.Services;
using UaMenu.V2;

namespace Kvor.Tuning;

/// <inheritdoc/>
public sealed class UaServiceImpl : IUaService
{
    private readonly ITimeService timeService;

    /// <param name="findShop">Asked by those who open all collections. The camera asks for this service long before anybody needs a shop.</param>
    public UaServiceImpl(ITimeService timeService, ICurrencyService currency, IPrefsService prefs, IPlayerDataService player, ILevelService levels, Func<IShopService> findShop)
    {
        this.timeService = timeService;
        DevContent.OnActiveStateChanged += HoldTheGame;
        Misc = new MiscImpl(currency, prefs, player, levels, findShop, Gui);
    }

    public CameraImpl Camera { get; } = new();
    public ColorsImpl Colors { get; } = new();
    public GuiImpl Gui { get; } = new();
    public InputImpl Input { get; } = new();
    public MiscImpl Misc { get; }
    public JudgesImpl Judges { get; } = new();
    public AdImpl Ad { get; } = new();
    public VibrationsImpl Vibrations { get; } = new();

    ICamera IUaService.Camera => Camera;
    IColors IUaService.Colors => Colors;
    IGui IUaService.Gui => Gui;
    IInput IUaService.Input => Input;
    IMisc IUaService.Misc => Misc;
    IJudges IUaService.Judges => Judges;
    IAd IUaService.Ad => Ad;
    IVibrations IUaService.Vibrations => Vibrations;

    /// <summary>The game stands still behind an open menu.</summary>
    private void HoldTheGame(bool isMenuOpen) => timeService.TimeScale = isMenuOpen ? 0 : 1;
}
