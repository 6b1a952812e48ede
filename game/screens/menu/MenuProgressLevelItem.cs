using Kvor.Services;
using Modules.Builder;
using Modules.General;
using Modules.UiKit;
using Quellan.Game;

namespace Kvor.Gui;

/// <summary>A level of the day: done, just done, the next, or to come. One that is to come shows what it brings.</summary>
public sealed partial class MenuProgressLevelItem : Component
{
    private const string Pictures = "Textures/Menu/";
    private const float FirstAppears = 0.6f;

    /// <summary>From its appearance to its first bounce.</summary>
    private const float BouncesAfter = 0.75f;

    [Service] private ILevelService levels;
    [Service] private IPlayerDataService player;
    [Service] private IVibrationService vibration;

    [Authored] private LevelState levelState;
    [Authored] private ParticleEffect sparks;

    /// <param name="levelInGroup">The level that the player has come to.</param>
    public void Initialize(int levelIndex, int levelInGroup)
    {
        var state = GetState(levelIndex);
        levelState.SetState(state);
        if (state != LevelState.State.Locked)
            Appear(state, levelIndex / (levelInGroup + 1f));
        if (state is LevelState.State.InProgress or LevelState.State.Locked)
            levelState.Picture = Assets.Load<Sprite>(Pictures + PictureOf(levelIndex, levels.LevelsInfoCache[levelIndex], player.CurrentLevel + levelIndex - levelInGroup));
    }

    public LevelState.State GetState(int levelIndex)
    {
        levels.GetGroupLevelsProgress(out int current, out _);
        return levelIndex == current - 1 && !player.WasMenuAnimationShown ? LevelState.State.RecentlyDone
            : levelIndex < current ? LevelState.State.Done
            : levelIndex == current ? LevelState.State.InProgress
            : LevelState.State.Locked;
    }

    protected override void Disabled() => levelState.KillSequence();

    /// <summary>A mechanic is shown while it is new, sand always; else what comes after the level, or what it plays in.</summary>
    /// <param name="number">The first level of the game is 1.</param>
    private string PictureOf(int levelIndex, LevelService.LevelCacheInfo level, int number)
    {
        if (levelIndex == 0 || level.levelSpecialType is LevelContentType.Dungeon or LevelContentType.Thief)
            return $"Levels/{level.levelSpecialType}";
        bool isMechanic =
            level.specialMechanicsType is not (SpecialMechanicsType.None or SpecialMechanicsType.Mud)
            && (!levels.AreLevelsOnRepeat || level.specialMechanicsType == SpecialMechanicsType.Sand);
        return isMechanic ? $"Mechanics/{level.specialMechanicsType}"
            : FeatureAfter(number) is { } feature ? $"Features/{feature}"
            : $"Levels/{level.levelSpecialType}";
    }

    private MenuBarMetaMechanicsType? FeatureAfter(int number)
    {
        if (GameManager.InstanceIfExist is not { AbTestData: { shouldShowMetaFeaturesInMenu: true } tests })
            return null;
        // Once spun it rests: only the next level can bring it.
        if (number == player.CurrentLevel && IsOffered(RewardSettingsFactory.CreateRewardRoulette()) && RouletteService.IsRouletteAvailable(CustomRouletteSettings.UpdateInterval))
            return MenuBarMetaMechanicsType.Roulette;
        if (IsOffered(RewardSettingsFactory.CreateMetaShop()) && !CustomContentDatabase.Service.IsAllItemsReceived())
            return MenuBarMetaMechanicsType.MetaShop;
        if (tests.isBuilderTurnedOn && IsOffered(RewardSettingsFactory.CreateUnlockBuilderReward()) && BuilderService.Service?.UnlockService.GetNextUnlockPrice() > 0)
            return MenuBarMetaMechanicsType.Builder;
        return IsOffered(RewardSettingsFactory.CreateSingleChest()) ? MenuBarMetaMechanicsType.RewardItem : null;

        bool IsOffered(AbTestRvSettings settings) => settings.CalculateRewardedState(number) != RewardedVideoShowingAdsState.None;
    }

    /// <summary>One after another they swell, and the next one most and last.</summary>
    /// <param name="place">In the row, from 0 to 1.</param>
    private void Appear(LevelState.State state, float place)
    {
        bool isNext = state == LevelState.State.InProgress;
        float start = FirstAppears + place * (isNext ? 1 : 0.65f);
        Transform
            .ScaleTo(isNext ? 1.3f : 1.15f, 0.35f, Ease.InOutSine)
            .Then(Transform.ScaleTo(1, 0.25f, Ease.InOutSine))
            .Then(() => levelState.StartIdleBounce(isNext, BouncesAfter))
            .Delayed(start + 0.15f)
            .Unscaled()
            .EndsWith(this);
        if (isNext)
            Tween.After(start + 0.2f, Greet).EndsWith(this);
        else if (state == LevelState.State.RecentlyDone)
            Tween.After(start + 0.2f, () => levelState.EnableCheckAnimation().OnComplete(() => player.WasMenuAnimationShown = true)).EndsWith(this);
    }

    private void Greet()
    {
        vibration.PlayVibration(HapticType.LightImpact);
        sparks.Play();
    }
}
