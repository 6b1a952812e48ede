using Kvor.Services;
using Modules.General;
using Quellan.Data;

namespace Quellan.Game;

/// <summary>The screen over a running level: its number, its stages, a way to begin anew, and what flies in.</summary>
public sealed partial class LevelScreen : Component, IInGameScreen
{
    [Service] private ILevelService levels;
    [Service] private IGameEventService events;
    [Service] private IVibrationService vibration;
    [Service] private ISoundsService sounds;

    [Authored]
    private Label levelText;

    [Authored]
    private StageRow stages;

    [Authored]
    private Button restartSegmentButton;

    [Authored]
    private FlyCounter coinsCounter;

    [Authored]
    private FlyCounter keysCounter;

    [Authored]
    private Curtain curtain;

    [Authored]
    private CanvasGroup announcer;

    [Authored]
    private Image announced;

    private bool isReplay;

    public bool CanPressReplay { get; set; } = true;

    public IFlyCounter CoinsCounter => coinsCounter;

    public IFlyCounter KeysCounter => keysCounter;

    public void CreateStages(int amount, LevelContentType type) => stages.Create(amount);

    public void SetCurrentStage(int index) => stages.SetCurrent(index);

    public void Announce(Sprite picture)
    {
        // Whoever tries again knows where he is.
        if (isReplay)
            return;
        announced.Sprite = picture;
        announced.PopUp(0.4f).Then(announced.ScaleTo(1.2f, 0.2f).Delayed(0.7f)).Unscaled().EndsWith(this);
        Tweens.Kill(announcer);
        announcer.Owner.IsActive = true;
        announcer.Alpha = 0;
        announcer
            .FadeTo(1, 0.2f)
            .Delayed(0.3f)
            .Then(announcer.FadeTo(0, 0.2f).Delayed(0.9f))
            .Then(() => announcer.Owner.IsActive = false)
            .Unscaled()
            .EndsWith(this);
    }

    protected override void Created()
    {
        if (GameManager.InstanceIfExist is { } game)
            game.InGameScreen = this;
        panel.Owner.IsActive = false;
        restartSegmentButton.Clicked += RestartSegment;
        continueButton.Clicked += Continue;
        restartButton.Clicked += Replay;
    }

    protected override void Enabled() => levels.OnSegmentStart += ShowMenu;

    protected override void Disabled() => levels.OnSegmentStart -= ShowMenu;

    private void ShowMenu(Level level)
    {
        (CanPressReplay, isReplay) = (true, false);
        var hub = ServicesHub.Instance;
        levelText.Text = $"LEVEL {hub.PlayerDataService.CurrentLevel}";
        CreateStages(level.GetStagesCount(), level.ContentType);
        SetCurrentStage(level.GetCurrentStageIndex());
        coinsCounter.Worth = DataHub.Instance.Levels.SettingsMoney.coinMoneyReward;
        coinsCounter.SetBaseValue(hub.CurrencyService.GetMoney());
        keysCounter.SetBaseValue(hub.CurrencyService.GetKeys());
    }

    private void RestartSegment()
    {
        if (!CanPressReplay || panel.Owner.IsActive)
            return;
        events.LevelEvents.FinishSubLevel(CommonEvents.LevelResult.Reload);
        if (KitServices.GetService<IUiAdsController>() is { } advertising)
            advertising.TryShowInGameRestartInterstitial(_ => Replay());
        else
            Replay();
    }
}
