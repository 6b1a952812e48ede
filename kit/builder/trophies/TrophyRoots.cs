namespace Modules.Builder;

/// <summary>Where one kind of trophy stands in the town.</summary>
public sealed class TrophyRoot : ITrophyStand
{
    [field: Authored(Choices = nameof(GetAllTrophies))] public string TrophyType { get; } = "";
    [field: Authored] public Transform ObjectAnchor { get; }
    [field: Authored] public Transform CameraAnchor { get; }
    [field: Authored] public SceneObject BuilderFreeLookTargetGo { get; }

    SceneObject ITrophyStand.FreeLookTarget => BuilderFreeLookTargetGo;

    public string[] GetAllTrophies() => BuilderData.Instance.TrophyTypes;
}

/// <summary>The town's trophies.</summary>
public sealed class TrophyRoots : TrophyStands<string>
{
    [Authored] private List<TrophyRoot> trophyRoots = [];

    public static TrophyRoots? Instance => (TrophyRoots?)Current;

    protected override IEnumerable<string> Types => BuilderData.Instance.TrophyTypes;

    private static TrophiesService Trophies => BuilderService.Service!.TrophiesService;

    public TrophyRoot? GetTrophyRoot(string type) => trophyRoots.Find(root => root.TrophyType == type);

    protected override int ShownLevel(string type) => Trophies.GetLevelTrophyInLobby(type);

    protected override SceneObject? Template(string type, int level) => Trophies.GetTemplateTrophy(type, level);

    protected override ITrophyStand StandOf(string type) =>
        GetTrophyRoot(type) ?? throw new InvalidOperationException($"{this} has no stand for the trophy {type}.");
}
