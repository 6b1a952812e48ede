using Kvor.Services;
using Modules.General;
using Modules.Sound;
using Modules.UiKit;
using Quellan.Data;

namespace Quellan.Game;

/// <summary>The shortest way through the game: a level, its result, the next level. So far there is no menu between them.</summary>
public sealed class LevelFlow : Component, ISequencer
{
    [Service] private ILevelService levels;
    [Service] private ISoundsService sounds;

    private readonly State result = new();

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

    public ISequencerState? GetState(string stateAlias) => stateAlias is "win" or "ResultBonus" ? result : null;

    public void ExecuteTransition(string transitionAlias)
    {
        if (result.Settings is ResultUnlockSettings settings)
            resultScreen.Show(settings);
    }

    /// <summary>The player has seen the result.</summary>
    public void CloseCurrentState() =>
        curtain.Cover(() =>
        {
            resultScreen.Owner.IsActive = false;
            levels.StartLevel();
        });

    protected override void Started()
    {
        if (GameManager.InstanceIfExist is { } game)
            game.Sequencer = this;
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
        levels.StartLevel();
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

    private sealed class State : ISequencerState
    {
        public IScreenSettings? Settings { get; set; }
    }
}
