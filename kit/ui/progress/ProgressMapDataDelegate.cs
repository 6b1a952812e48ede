using Modules.General;

namespace Modules.UiKit;

/// <summary>Kinds of levels that repeat, around the level that the player has reached.</summary>
public sealed class ProgressMapDataDelegate : Asset, ProgressMap.IProgressMapDelegate
{
    [Authored] private List<int> levelKindsLoop = [];

    /// <summary>By kind.</summary>
    [Authored] private List<ProgressMap.ProgressMapData> levelKindsData = [];

    [Authored] private int startLevelIndex;

    public int StartLevelIndex => startLevelIndex;

    public int CurrentLevelIndex => (Services.StatisticsManager?.CurrentLevelNumber ?? 1) - 1;

    public Func<int, int> GetKindByLevelIndex => level => levelKindsLoop[level % levelKindsLoop.Count];

    public Func<int, ProgressMap.ProgressMapData> GetMapDataByKind => kind => levelKindsData[kind];
}
