namespace Quellan.Game;

/// <summary>A running level: it brings its segments one after another and tells the flow how they ended.</summary>
public sealed class Level : Component
{
    private LevelData? levelData;
    private LevelSegmentBase? activeLevelSegment;
    private int currentSegmentIndex;

    public event Action? OnSegmentChange;

    public int SegmentCount => levelData?.LevelSegments.Count ?? 0;

    public int CurrentSegmentIndex => currentSegmentIndex;

    public LevelSegmentBase? ActiveSegment => activeLevelSegment;

    public bool IsSuccessCurrentSegment => activeLevelSegment is { WasSegmentCompletedSuccessfully: true };

    public SpecialMechanicsType SpecialMechanicType => levelData?.SpecialMechanicType ?? SpecialMechanicsType.None;

    /// <summary>What the game camera saw before a look at the goal moved it; nothing otherwise.</summary>
    public Matrix4x4? MvpSegmentMatrix { get; set; }

    public void Initialize(LevelData data, Action onSegmentStart, int segmentIndex)
    {
        (levelData, OnSegmentChange, currentSegmentIndex) = (data, onSegmentStart, segmentIndex);
        OnSegmentChange?.Invoke();
    }

    public void FinishActiveSegment(bool isClearSegment)
    {
        if (isClearSegment)
            GoToNextSegment();
    }

    public void GoToNextSegment() => currentSegmentIndex++;

    public void ResetActiveSegment() => activeLevelSegment?.ResetSegment();

    public int GetStagesCount() => SegmentCount;

    public int GetCurrentStageIndex() => currentSegmentIndex;

    public ThemeType GetCurrentLevelThemeType() => levelData?.ThemeType ?? ThemeType.None;

    public void Dispose()
    {
        activeLevelSegment?.DisposeSegment();
        activeLevelSegment = null;
    }
}
