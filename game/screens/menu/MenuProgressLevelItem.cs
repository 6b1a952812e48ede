using Kvor.Services;
using Modules.Builder;
using Modules.General;
using Modules.UiKit;
using Quellan.Game;

namespace Kvor.Gui;

/// <summary>A level of the day: done, just done, the next, or to come. One that is to come shows what it brings.</summary>
public sealed class MenuProgressLevelItem : Component
{
    public enum State
    {
        None = 0,
        Done = 1,
        RecentlyDone = 2,
        InProgress = 3,
        Locked = 4,
    }

    private const string Pictures = "Textures/Menu/";
    private const float FirstAppears = 0.6f;

    [Service] private ILevelService levels;
    [Service] private IPlayerDataService player;
    [Service] private IVibrationService vibration;

    [Authored] private SceneObject levelDoneImageBack;
    [Authored] private SceneObject checkImage;
    [Authored] private Image contentImage;
    [Authored] private Animator animator;
    [Authored] private ParticleEffect sparks;

    public void Initialize(int levelIndex, int currentIndex)
    {
        var state = GetState(levelIndex, currentIndex);
        bool isDone = state is State.Done or State.RecentlyDone;
        levelDoneImageBack.IsActive = isDone;
        checkImage.IsActive = state == State.Done;
        contentImage.Owner.IsActive = !isDone;
        animator.SetTrigger($"{state}");
        if (state != State.Locked)
            Appear(state, levelIndex / (currentIndex + 1f));
        if (!isDone)
            contentImage.Sprite = Assets.Load<Sprite>(Pictures + PictureOf(levelIndex, levels.LevelsInfoCache[levelIndex], player.CurrentLevel + levelIndex - currentIndex)) ?? contentImage.Sprite;
    }

    private State GetState(int levelIndex, int currentIndex) =>
        levelIndex == currentIndex - 1 && !player.WasMenuAnimationShown ? State.RecentlyDone
        : levelIndex < currentIndex ? State.Done
        : levelIndex == currentIndex ? State.InProgress
        : State.Locked;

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
        if (IsOffered(RewardSettingsFactory.CreateMetaShop()) && MyThreeItemsShopScreenSettings.IsShopAvailable)
            return MenuBarMetaMechanicsType.MetaShop;
        bool isTownNext = tests.isBuilderTurnedOn && IsOffered(RewardSettingsFactory.CreateUnlockBuilderReward()) && BuilderService.Service?.UnlockService.GetNextUnlockPrice() > 0;
        return isTownNext ? MenuBarMetaMechanicsType.Builder : null;

        bool IsOffered(AbTestRvSettings settings) => settings.CalculateRewardedState(number) != RewardedVideoShowingAdsState.None;
    }

    /// <summary>One after another they swell, and the next one most and last.</summary>
    /// <param name="place">In the row, from 0 to 1.</param>
    private void Appear(State state, float place)
    {
        bool isNext = state == State.InProgress;
        float start = FirstAppears + place * (isNext ? 1 : 0.65f);
        Transform.ScaleTo(isNext ? 1.3f : 1.15f, 0.35f, Ease.InOutSine).Then(Transform.ScaleTo(1, 0.25f, Ease.InOutSine)).Delayed(start + 0.15f).Unscaled().EndsWith(this);
        if (isNext)
            Tween.After(start + 0.2f, Greet).EndsWith(this);
        else if (state == State.RecentlyDone)
            Tween.After(start + 0.2f, Tick).EndsWith(this);
    }

    /// <summary>The tick draws itself, once.</summary>
    private void Tick()
    {
        checkImage.IsActive = true;
        player.WasMenuAnimationShown = true;
    }

    private void Greet()
    {
        vibration.PlayVibration(HapticType.LightImpact);
        sparks.Play();
    }
}
