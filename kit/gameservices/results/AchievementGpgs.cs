using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

public enum AchievementState
{
    Unlocked = 0,
    Revealed = 1,
    Hidden = 2,
}

public enum AchievementType
{
    Standart = 0,
    Incremental = 1,
}

/// <summary>An achievement as the native side tells of it.</summary>
public sealed record NativeAchievement
{
    public string? id { get; init; }
    public string? name { get; init; }
    public string? description { get; init; }
    public long xpValue { get; init; }
    public AchievementState state { get; init; }
    public AchievementType type { get; init; }

    /// <summary>Milliseconds since 1970.</summary>
    public long lastUpdatedTimestamp { get; init; }
    public int currentSteps { get; init; }
    public int totalSteps { get; init; }
    public string? revealedImageUri { get; init; }
    public string? unlockedImageUri { get; init; }

    [Newtonsoft.Json.JsonIgnore]
    public DateTime LastReportedDate => DateTime.UnixEpoch.AddMilliseconds(lastUpdatedTimestamp);
}

/// <inheritdoc cref="IAchievementGpgs"/>
public sealed class AchievementGpgs(ISocialGpgs? socialGpgsImplementor) : IAchievementGpgs
{
    private readonly AchievementState state;
    private readonly AchievementType type;

    public AchievementGpgs(NativeAchievement achievement, ISocialGpgs? socialGpgsImplementor)
        : this(socialGpgsImplementor)
    {
        (state, type) = (achievement.state, achievement.type);
        (id, title) = (achievement.id ?? "", achievement.name ?? "");
        achievedDescription = unachievedDescription = achievement.description ?? "";
        percentCompleted =
            type == AchievementType.Standart ? (state == AchievementState.Unlocked ? 100 : 0)
            : achievement.totalSteps >= 1 ? (double)achievement.currentSteps / achievement.totalSteps * 100
            : 0;
        lastReportedDate = achievement.LastReportedDate;
        points = (int)achievement.xpValue;
    }

    public string id { get; set; } = "";

    public string title { get; } = "";

    /// <summary>From 0 to 100.</summary>
    public double percentCompleted { get; set; }

    public bool IsIncremental => type == AchievementType.Incremental;

    public bool hidden => state == AchievementState.Hidden;

    public bool completed => state == AchievementState.Unlocked;

    public DateTime lastReportedDate { get; }

    public string achievedDescription { get; } = "";

    public string unachievedDescription { get; } = "";

    public int points { get; }

    public Texture? image => null;

    public void ReportProgress(Action<bool>? callback)
    {
        if (IsIncremental)
            throw new NotImplementedException("Steps cannot be told yet.");
        if (socialGpgsImplementor is not null)
        {
            socialGpgsImplementor.ReportProgress(id, percentCompleted, callback);
            return;
        }
        CustomDebug.LogError("Can't report progress for achievement!");
        callback?.Invoke(false);
    }
}
