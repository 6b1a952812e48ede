using Modules.Builder;

namespace Kvor.Services;

public static class TrophyTypeExtension
{
    public static IReadOnlyList<TrophyType> AllTypesExceptNone { get; } = [.. Enum.GetValues<TrophyType>().Where(static type => type != TrophyType.None)];
}

/// <summary>Where one kind of trophy stands in the workshop.</summary>
public sealed class TrophyRoot : ITrophyStand
{
    public Transform ObjectAnchor { get; init; } = null!;

    public Transform CameraAnchor { get; init; } = null!;

    /// <summary>Seen only while a trophy stands there.</summary>
    public SceneObject FunFairFreeLookTargetGo { get; init; } = null!;

    SceneObject ITrophyStand.FreeLookTarget => FunFairFreeLookTargetGo;
}

/// <summary>Copies of the town's trophies, in the workshop between the levels. A new one comes when the player comes by.</summary>
public sealed class TrophyRoots : TrophyStands<TrophyType>
{
    [Service] private ITrophiesService trophiesService;

    [Authored] private Dictionary<TrophyType, TrophyRoot> trophyRoots = [];

    public static TrophyRoots? Instance => (TrophyRoots?)Current;

    protected override IEnumerable<TrophyType> Types => TrophyTypeExtension.AllTypesExceptNone;

    protected override int ShownLevel(TrophyType type) => trophiesService.GetLevelTrophyInLobby(type);

    protected override SceneObject? Template(TrophyType type, int level) => trophiesService.GetTemplateTrophy(type, level);

    protected override ITrophyStand StandOf(TrophyType type) => trophyRoots[type];

    protected override void Enabled()
    {
        ShowNew();
        // From the menu one goes to the town and back while the workshop stays as it is.
        BuilderService.Service?.Events.OnExit += ShowNew;
    }

    protected override void Disabled() => BuilderService.Service?.Events.OnExit -= ShowNew;

    private void ShowNew()
    {
        foreach (var type in Types)
        {
            TakeOver(type);
            if (trophiesService.GetLevelTrophy(type) == ShownLevel(type))
                continue;
            trophiesService.EqualizeLevelTrophy(type);
            if (CreateTrophy(type, isVfxOn: true) is { } trophy)
                ReplaceTrophy(type, trophy);
        }
    }

    private void TakeOver(TrophyType type)
    {
        int won = BuilderService.Service?.TrophiesService.GetLevelTrophyInLobby($"{type}") ?? 0;
        for (int level = trophiesService.GetLevelTrophy(type); level < won; level++)
            trophiesService.IncrementLevelTrophy(type);
    }
}
