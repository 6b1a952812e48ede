namespace Modules.UiKit;

/// <summary>A screen with a button that plays.</summary>
public abstract class MainScreenBase : UiScreen
{
    [Authored] private Button playButton;

    protected override void Enabled()
    {
        base.Enabled();
        playButton.Clicked += PlayButton_OnClick;
    }

    protected override void Disabled()
    {
        playButton.Clicked -= PlayButton_OnClick;
        base.Disabled();
    }

    protected virtual void PlayButton_OnClick() { }
}

/// <summary>A menu for games that want the usual. Where its buttons lead, the <see cref="IMainMenuSettings"/> say.</summary>
public class MainMenuScreen : MainScreenBase
{
    [Authored] private MoneyWidget? moneyWidget;

    /// <summary>Needed where the settings say what it shows.</summary>
    [Authored] private ProgressMap? progressMap;
    [Authored] private SceneObject? bonusPanel;
    [Authored] private MainMenuKeys? keys;
    [Authored] private Button? settingsButton;
    [Authored] private Button? rouletteButton;

    /// <summary>To the town.</summary>
    [Authored] private Button? fairButton;
    [Authored] private Button? shopButton;

    private IMainMenuSettings? settings;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        var menu = this.settings = (IMainMenuSettings)settings!;
        if (bonusPanel is not null)
            bonusPanel.IsActive = menu.IsBonusLevel!();
        keys?.Initialize(menu.KeysCount!());
        moneyWidget?.Initialize(menu.GetCurrencyAmount!());
        if (rouletteButton is not null)
            rouletteButton.Owner.IsActive = menu.IsRouletteAvailable!();
        if (menu.ProgressMapDelegate is not { } progress)
            return;
        progressMap!.Init(progress);
        progressMap.Play();
    }

    protected override void Enabled()
    {
        base.Enabled();
        settingsButton?.Clicked += SettingsButton_OnClick;
        rouletteButton?.Clicked += RouletteButton_OnClick;
        fairButton?.Clicked += FairButton_OnClick;
        shopButton?.Clicked += ShopButton_OnClick;
        if (settings is not null)
            moneyWidget?.Initialize(settings.GetCurrencyAmount!());
    }

    protected override void Disabled()
    {
        settingsButton?.Clicked -= SettingsButton_OnClick;
        rouletteButton?.Clicked -= RouletteButton_OnClick;
        fairButton?.Clicked -= FairButton_OnClick;
        shopButton?.Clicked -= ShopButton_OnClick;
        base.Disabled();
    }

    protected override void PlayButton_OnClick() => settings?.OnPlayClicked?.Invoke();

    protected virtual void SettingsButton_OnClick() => settings?.OnSettingsClicked?.Invoke();

    protected virtual void RouletteButton_OnClick() => settings?.OnRouletteClicked?.Invoke();

    protected virtual void FairButton_OnClick() => settings?.OnBuilderClicked?.Invoke();

    protected virtual void ShopButton_OnClick() => settings?.OnShopClicked?.Invoke();
}
