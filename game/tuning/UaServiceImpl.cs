using Kvor.Services;
using UaMenu.V2;

namespace Kvor.Tuning;

/// <inheritdoc/>
public sealed class UaServiceImpl : IUaService
{
    private readonly ITimeService timeService;

    public UaServiceImpl(ITimeService timeService, ICurrencyService currencyService)
    {
        this.timeService = timeService;
        DevContent.OnActiveStateChanged += HoldTheGame;
        Misc = new MiscImpl(currencyService);
    }

    public ICamera Camera { get; } = new CameraImpl();
    public IColors Colors { get; } = new ColorsImpl();
    public IGui Gui { get; } = new GuiImpl();
    public IInput Input { get; } = new InputImpl();
    public IMisc Misc { get; }
    public IJudges Judges { get; } = new JudgesImpl();
    public IAd Ad { get; } = new AdImpl();
    public IVibrations Vibrations { get; } = new VibrationsImpl();

    /// <summary>The game stands still behind an open menu.</summary>
    private void HoldTheGame(bool isMenuOpen) => timeService.TimeScale = isMenuOpen ? 0 : 1;
}
