namespace Modules.Builder;

/// <summary>Shows the trophies that the player has won, one stand for each kind. There is one such place at a time.</summary>
/// <typeparam name="TType">What tells the kinds apart.</typeparam>
public abstract class TrophyStands<TType> : Component
    where TType : notnull
{
    private const float SpawnVfxSeconds = 2;

    /// <summary>Played where a trophy comes down.</summary>
    [Authored] private SceneObject spawnVfx;

    private readonly Dictionary<TType, SceneObject?> trophyObjects = [];

    static TrophyStands() => Runtime.AlsoReset(static () => Current = null);

    protected static TrophyStands<TType>? Current { get; private set; }

    protected abstract IEnumerable<TType> Types { get; }

    public Transform GetCameraAnchor(TType type) => StandOf(type).CameraAnchor;

    /// <summary>A new one of the level that is shown.</summary>
    public SceneObject? CreateTrophy(TType type, bool isVfxOn)
    {
        if (isVfxOn)
            PlaySpawnVfx(type);
        return Template(type, ShownLevel(type))?.Copy(StandOf(type).ObjectAnchor);
    }

    /// <summary>Puts a trophy in the place of the one that stands there. It stays where it is in the world.</summary>
    public void ReplaceTrophy(TType type, SceneObject trophy)
    {
        var old = trophyObjects.GetValueOrDefault(type);
        if (old == trophy)
            return;
        old.OrNone()?.Destroy();
        trophyObjects[type] = trophy;
        trophy.Transform.SetParent(StandOf(type).ObjectAnchor);
        StandOf(type).FreeLookTarget.IsActive = true;
    }

    public void PlaySpawnVfx(TType type) => spawnVfx.Copy(StandOf(type).ObjectAnchor).Destroy(SpawnVfxSeconds);

    /// <summary>0 before the first.</summary>
    protected abstract int ShownLevel(TType type);

    protected abstract SceneObject? Template(TType type, int level);

    protected abstract ITrophyStand StandOf(TType type);

    protected override void Created()
    {
        if (Current is not null)
            throw new InvalidOperationException($"{this} is one too many: {Current} shows the trophies.");
        Current = this;
        foreach (var type in Types)
        {
            bool isWon = ShownLevel(type) > 0;
            trophyObjects[type] = isWon ? CreateTrophy(type, isVfxOn: false) : null;
            StandOf(type).FreeLookTarget.IsActive = isWon;
        }
    }

    protected override void Destroyed()
    {
        if (Current != this)
            throw new InvalidOperationException($"{this} never showed the trophies: {Current} does.");
        Current = null;
    }
}
