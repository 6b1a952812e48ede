using Kvor.Services;
using Modules.General;
using Modules.Sound;
using Modules.UiKit;
using Quellan.Data;

namespace Quellan.Game;

/// <summary>The shortest way through the game: a level, its result, the next level. So far there is no menu between them.</summary>
public sealed class LevelFlow : Component
{
    [Service] private ILevelService levels;
    [Service] private ISoundsService sounds;

    private readonly FlowSequencer sequencer = new();

    [Authored]
    private LevelResult resultScreen;

    [Authored]
    private Curtain curtain;

    [Authored]
    private SceneObject soundManager;

    /// <summary>What there is to collect.</summary>
    [Authored]
    private CustomContentDatabase skins;

    [Authored]
    private CustomRewardsPool rewardsPool;

    protected override void Started()
    {
        BuildFlow();
        InitializationQueue
            .Instance.AddService<SoundManager>(soundManager)
            .AddService<CustomContentDatabase>(skins)
            .AddService<CustomRewardsPool>(rewardsPool)
            .SetOnComplete(Begin)
            .Apply();
    }

    private void Begin()
    {
        TakeTestedValues();
        WelcomeNewPlayer();
        levels.Initialize();
        sequencer.SetState(State.Game, suspendCurrent: false, StateExitType.Exit);
        curtain.Lift();
        sounds.Play(levels.IsCurrentLevelBonus ? "music_bonus" : "music_ingame");
    }

    /// <summary>What a remote test has sent holds over the settings.</summary>
    private static void TakeTestedValues()
    {
        var tested = KitServices.AbTestService.GetAbTestData();
        DataHub.Instance.HoseData.UpdateAbTestValues(tested);
        DataHub.Instance.Shop.UpdateAbTestValues(tested);
        DataHub.Instance.Levels.UpdateAbTestValues(tested);
    }

    private static void WelcomeNewPlayer()
    {
        var player = ServicesHub.Instance.PlayerDataService;
        if (!player.IsFirstVisit)
            return;
        player.IsFirstVisit = false;
        ServicesHub.Instance.CurrencyService.EarnMoney(DataHub.Instance.Shop.InitCoinsCount);
    }

    private void BuildFlow()
    {
        var play = sequencer.CreateState(State.Game, null, null);
        play.OnEnterEvent += levels.StartLevel;
        foreach (string name in new[] { State.ResultWin, "ResultBonus" })
        {
            var result = sequencer.CreateState(name, null, null);
            result.OnEnterEvent += () =>
            {
                var settings = (ResultUnlockSettings)result.Settings!;
                var close = settings.OnHide;
                settings.OnHide = () => curtain.Cover(() => close?.Invoke());
                resultScreen.Show(settings);
            };
            result.OnExitEvent += () => resultScreen.Owner.IsActive = false;
            result.GoesTo(play);
            play.GoesTo(result, name == State.ResultWin ? Transition.ToResult : name);
        }
        if (GameManager.InstanceIfExist is { } game)
            game.Sequencer = sequencer;
    }
}
