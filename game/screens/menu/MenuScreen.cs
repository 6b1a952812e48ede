using Kvor.Services;
using Modules.CrossPromo;
using Modules.General;
using Modules.UiKit;
using PrefsKeys = Kvor.Services.PrefsKeys;

namespace Kvor.Gui;

/// <summary>The menu over the lobby: the levels of the day, one green button, and the ways to everything else.</summary>
public sealed class MenuScreen : UiScreen
{
    /// <summary>Seconds between two hops. What is new calls in turns, never all at once.</summary>
    private const float HopPause = 2.4f;

    [Service] private ILevelService levels;
    [Service] private IPlayerDataService player;
    [Service] private ICurrencyService currency;

    [Authored] private Label levelNameText;
    [Authored] private Transform progressItemsRoot;
    [Authored] private MenuProgressLevelItem levelProgressItemTemplate;
    [Authored] private CanvasGroup tapToPlayPanel;
    [Authored] private Button startGameButton;
    [Authored] private MoneyWidget moneyWidget;
    [Authored] private MainMenuKeys mainMenuKeys;
    [Authored] private ShopTabButtonHandler openCollectionButton;
    [Authored] private ShopTabButtonHandler openShelterButton;
    [Authored] private ShopTabButtonHandler openRouletteButton;
    [Authored] private Button settingsButton;
    [Authored] private InGameVideoViewController inGameVideoViewController;

    private IMainMenuSettings? screenSettings;
    private int lastHop;

    /// <summary>After it the wheel comes by itself for the first time. From then on the player may open it.</summary>
    private static int FirstWheelLevel => Array.IndexOf(RewardSettingsFactory.CreateRewardRoulette().RewardedMain, RewardedVideoShowingAdsState.Rewarded) + 1;

    protected override void Created()
    {
        base.Created();
        inGameVideoViewController.Owner.IsActive = GameManager.InstanceIfExist?.AbTestData.isNeedShowCrossPromo ?? false;
    }

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        screenSettings = settings as IMainMenuSettings;
        moneyWidget.Initialize(screenSettings?.GetCurrencyAmount?.Invoke() ?? 0);
        mainMenuKeys.Initialize(screenSettings?.KeysCount?.Invoke() ?? 0);
        ShowWheel();
    }

    /// <summary>The levels of the day, anew.</summary>
    public void ShowMenu()
    {
        progressItemsRoot.DestroyAllChildren();
        levelNameText.Text = $"DAY {levels.CurrentGroupIndex + 1}";
        levels.GetGroupLevelsProgress(out int current, out int count);
        for (int i = 0; i < count; i++)
            levelProgressItemTemplate.Copy(progressItemsRoot).Initialize(i, current);
    }

    /// <summary>Makes room for the lobby. Whoever wants to do something afterwards adds it to the answer.</summary>
    public Tween HideMenu(float delay) => tapToPlayPanel.FadeTo(0, delay).Unscaled().EndsWith(this);

    /// <summary>For a button that comes later than the rest: it springs up.</summary>
    /// <param name="effectRoot">For buttons with an effect; this one has none.</param>
    public void PlayButtonShowAnimation(Transform buttonTransform, Transform? effectRoot)
    {
        buttonTransform.LocalScale = new Vector3(0.85f);
        buttonTransform.ScaleTo(1, 1.5f, Ease.OutElastic).Delayed(0.4f).Tag("button_show").Unscaled().EndsWith(this);
    }

    protected override void Enabled()
    {
        base.Enabled();
        tapToPlayPanel.Alpha = 1;
        ShowMenu();
        startGameButton.Clicked += Play;
        openCollectionButton.Button.Clicked += OpenCollection;
        openShelterButton.Button.Clicked += OpenBuilder;
        openRouletteButton.Button.Clicked += OpenRoulette;
        settingsButton.Clicked += OpenSettings;
        openShelterButton.Owner.IsActive = GameManager.InstanceIfExist?.AbTestData.isBuilderTurnedOn ?? true;
        Open(openShelterButton, CustomPrefs.GetBool(PrefsKeys.Builder.WasBuilderShown));
        ShowWheel();
        openCollectionButton.UpdateContent(GalleryTabs.HaveAnythingFor(currency.GetMoney(), KitServices.GetRequiredService<IRewardsPool>()));
        new Sequence().Wait(HopPause).Then(LetOneHop).Loops().Unscaled().For(this).EndsWith(this);
    }

    protected override void Disabled()
    {
        startGameButton.Clicked -= Play;
        openCollectionButton.Button.Clicked -= OpenCollection;
        openShelterButton.Button.Clicked -= OpenBuilder;
        openRouletteButton.Button.Clicked -= OpenRoulette;
        settingsButton.Clicked -= OpenSettings;
        base.Disabled();
    }

    private static void Open(ShopTabButtonHandler way, bool isOpen)
    {
        way.SetState(isOpen ? ShopTabButtonState.Active : ShopTabButtonState.Inactive);
        way.Button.IsInteractable = isOpen;
    }

    private void LetOneHop()
    {
        ReadOnlySpan<ShopTabButtonHandler> ways = [openCollectionButton, openRouletteButton, openShelterButton];
        for (int i = 0; i < ways.Length; i++)
        {
            lastHop = (lastHop + 1) % ways.Length;
            if (!ways[lastHop].HasNews)
                continue;
            ways[lastHop].Hop();
            return;
        }
    }

    private void ShowWheel()
    {
        bool isOpen = CustomPrefs.GetBool(PrefsKeys.Roulette.WasRouletteShown) || player.CurrentLevel > FirstWheelLevel;
        Open(openRouletteButton, isOpen);
        openRouletteButton.UpdateContent(isOpen && screenSettings?.IsRouletteAvailable?.Invoke() == true);
    }

    private void Play()
    {
        HideMenu(0.2f);
        screenSettings?.OnPlayClicked?.Invoke();
    }

    private void OpenCollection() => screenSettings?.OnShopClicked?.Invoke();

    private void OpenBuilder() => screenSettings?.OnBuilderClicked?.Invoke();

    private void OpenRoulette() => screenSettings?.OnRouletteClicked?.Invoke();

    private void OpenSettings() => screenSettings?.OnSettingsClicked?.Invoke();
}
