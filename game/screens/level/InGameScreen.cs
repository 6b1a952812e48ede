using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;
using Quellan.Game;

namespace Kvor.Gui;

/// <summary>The screen over a running level: its number, its stages, a way to begin anew, a way home, and what flies in.</summary>
public sealed partial class InGameScreen : UiScreen, IInGameScreen
{
    [Service] private ILevelService levels;
    [Service] private IGameEventService events;
    [Service] private IVibrationService vibration;
    [Service] private ISoundsService sounds;
    [Service] private IPlayerDataService player;
    [Service] private ICurrencyService currency;
    [Service] private IAssetServices assets;

    [Authored] private Label levelText;
    [Authored] private SceneObject levelInfoRoot;
    [Authored] private StageRow stagesRoot;
    [Authored] private SceneObject cartsProgressBarRoot;
    [Authored] private StageRow cartsRoot;
    [Authored] private Button restartSegmentButton;
    [Authored] private Button moveToMenuButton;
    [Authored] private InGameCoinsCounter coinsCounter;
    [Authored] private InGameKeysCounter keysCounter;

    private IngameScreenSettings? settings;
    private bool isReplay;
    private bool isHudReady;

    public bool CanPressReplay { get; set; } = true;

    public IFlyCounter CoinsCounter => coinsCounter;

    public IFlyCounter KeysCounter => keysCounter;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        this.settings = settings as IngameScreenSettings;
    }

    public void CreateStages(int amount, LevelContentType type)
    {
        bool isDungeon = type == LevelContentType.Dungeon;
        (levelInfoRoot.IsActive, cartsProgressBarRoot.IsActive) = (!isDungeon, isDungeon);
        (isDungeon ? cartsRoot : stagesRoot).Create(amount);
    }

    public void SetCurrentStage(int index) => Row.SetCurrent(index);

    public void Announce(Sprite picture)
    {
        // Whoever tries again knows where he is, and in the very first level the people themselves greet the player.
        if (!isReplay && player.WasFirstSegmentCompleted)
            UiAnnouncerPopup.Announce(picture);
    }

    /// <summary>What was won is stashed already: it must not be collected again.</summary>
    private bool CanBeginAnew => CanPressReplay && !(segmentsRoot.Owner.IsActive && isWon);

    private StageRow Row => cartsProgressBarRoot.IsActive ? cartsRoot : stagesRoot;

    protected override void Created()
    {
        base.Created();
        levels.InGameScreen = this;
        segmentsRoot.Owner.IsActive = false;
        skipSegmentRewardButton.Initialize("segment_skip");
    }

    protected override void Enabled()
    {
        base.Enabled();
        levels.OnSegmentStart += OnSegmentStart;
        events.LevelEvents.OnCollectedReset += CountPurse;
        restartSegmentButton.Clicked += RestartSegment;
        moveToMenuButton.Clicked += MoveToMenu;
        continueButton.Clicked += Continue;
        restartButton.Clicked += Restart;
        skipSegmentRewardButton.OnRewardedVideoButtonShow += SkipSegment;
        Application.Quitting += FinishAtLast;
        // The level begins before its screen is there; or an advertisement stands between, and it begins later.
        (CanPressReplay, isReplay, isHudReady) = (true, false, false);
        if (levels.ActiveLevel is not { ActiveSegment: not null } level)
            return;
        ShowMenu(level);
        level.SetPopup(level.SpecialMechanicType, level.ContentType);
    }

    protected override void Disabled()
    {
        Application.Quitting -= FinishAtLast;
        levels.OnSegmentStart -= OnSegmentStart;
        events.LevelEvents.OnCollectedReset -= CountPurse;
        restartSegmentButton.Clicked -= RestartSegment;
        moveToMenuButton.Clicked -= MoveToMenu;
        continueButton.Clicked -= Continue;
        restartButton.Clicked -= Restart;
        skipSegmentRewardButton.OnRewardedVideoButtonShow -= SkipSegment;
        ClosePanel();
        base.Disabled();
    }

    private void OnSegmentStart(Level level)
    {
        (CanPressReplay, isReplay) = (true, false);
        if (!isHudReady)
            ShowMenu(level);
    }

    private void ShowMenu(Level level)
    {
        isHudReady = true;
        GameManager.InstanceIfExist?.SetMusic(levels.IsCurrentLevelBonus ? MusicState.InGameBonus : MusicState.InGame);
        levelText.Text = $"LEVEL {player.CurrentLevel}";
        CreateStages(level.GetStagesCount(), level.ContentType);
        SetCurrentStage(level.GetCurrentStageIndex());
        CountPurse();
    }

    /// <summary>What nobody takes from the player any more.</summary>
    private void CountPurse()
    {
        coinsCounter.SetBaseValue(currency.GetMoney());
        keysCounter.SetBaseValue(currency.GetKeys());
    }

    private void RestartSegment()
    {
        if (!CanBeginAnew)
            return;
        events.LevelEvents.FinishSubLevel(CommonEvents.LevelResult.Reload);
        if (KitServices.GetService<IUiAdsController>() is { } advertising)
            advertising.TryShowInGameRestartInterstitial(_ => Replay());
        else
            Replay();
    }

    /// <summary>Gives the level up. Only after its last segment was won it leads on, or a won level would be lost.</summary>
    private void MoveToMenu()
    {
        if (!CanPressReplay)
            return;
        if (segmentsRoot.Owner.IsActive && isWon && levels.ActiveLevel is { NextSegmentType: null })
        {
            Continue();
            return;
        }
        CanPressReplay = false;
        skipSegmentRewardButton.StopRewardRequest();
        CustomFade.Cover(CustomFade.FadeType.WaveFade, () =>
        {
            events.LevelEvents.FinishSubLevel(CommonEvents.LevelResult.Fail);
            events.LevelEvents.FinishLevel(CommonEvents.LevelResult.Fail);
            levels.DisposeActiveLevel();
            TryShowAfterFail(() => settings?.OnHomeButtonPressed());
        });
    }

    private static void TryShowAfterFail(Action then)
    {
        if (KitServices.AdvertisingManager is { } advertising)
            advertising.TryShowAdByModule(AdModule.Interstitial, CustomAdPlacementType.AfterFail, _ => then());
        else
            then();
    }
}
