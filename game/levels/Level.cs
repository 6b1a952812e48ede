using Kvor.Services;
using Modules.General;
using Quellan.Data;

namespace Quellan.Game;

/// <summary>A running level: it brings its segments one after another and tells the flow how they ended.</summary>
public sealed partial class Level : Component
{
    [Service] private IGameEventService events;
    [Service] private IInputService input;
    [Service] private IPlayerDataService player;
    [Service] private ILevelService levels;

    private LevelData levelData = null!;
    private LevelSegmentBase? activeLevelSegment;
    private int currentSegmentIndex;

    /// <summary>The active segment is new.</summary>
    public event Action? OnSegmentChange;

    public int SegmentCount => levelData.LevelSegments.Count;

    public int CurrentSegmentIndex => currentSegmentIndex;

    /// <summary>None behind the last one.</summary>
    public LevelSegmentType? NextSegmentType =>
        currentSegmentIndex + 1 < SegmentCount ? levelData.LevelSegments[currentSegmentIndex + 1].segmentType : null;

    public LevelSegmentType SegmentType => levelData.LevelSegments[currentSegmentIndex].segmentType;

    public LevelSegmentBase? ActiveSegment => activeLevelSegment;

    public bool IsSuccessCurrentSegment => activeLevelSegment is { WasSegmentCompletedSuccessfully: true };

    public LevelContentType ContentType => levelData.LevelSpecialType;

    public SpecialMechanicsType SpecialMechanicType => levelData.SpecialMechanicType;

    /// <summary>Leads from the world into the picture that the player will have, while the camera still shows him the goal; nothing otherwise.</summary>
    public Matrix4x4? MvpSegmentMatrix { get; set; }

    private IInGameScreen? ActiveGameScreen => levels.InGameScreen;

    /// <summary>False where none of the segments loads.</summary>
    public bool Initialize(LevelData data, Action onSegmentStart, int segmentIndex)
    {
        (levelData, OnSegmentChange) = (data, onSegmentStart);
        if (!FindSegment(segmentIndex))
            return false;
        CreateLevelSegment(SegmentType);
        return true;
    }

    public void SetCurrentStage(int currentSegmentNumber) => ActiveGameScreen?.SetCurrentStage(currentSegmentNumber);

    public void ForceUpdateStages(int index) => SetCurrentStage(index);

    /// <summary>One for each segment, or what the segment itself has stages of.</summary>
    public int GetStagesCount() => activeLevelSegment is IStagedSegment staged ? staged.StagesCount : SegmentCount;

    public int GetCurrentStageIndex() => activeLevelSegment is IStagedSegment staged ? staged.StageIndex : currentSegmentIndex;

    public ThemeType GetCurrentLevelThemeType() =>
        levelData.IsSpecialLevelTheme ? levelData.ThemeType : DataHub.Instance.ThemesData.GetCurrentThemeType(player.CurrentTheme);

    /// <summary>The level is left: nothing of it comes any more.</summary>
    public void Dispose()
    {
        isLeft = true;
        Tweens.Kill(DelayCompleteTweenId);
        RemoveSegment();
        Assets.Unload(levelData);
        Scheduler.Instance.UnscheduleAllMethodForTarget(this);
    }
}
