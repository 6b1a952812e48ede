namespace Modules.General;

/// <summary>
/// Named pools of copies that are used again: <c>PoolManager.Instance.Pool.TakeObject(template)</c>, and <c>Restore</c> when it is done with.
/// </summary>
public sealed class PoolManager
{
    private const string DefaultName = "Pool";

    private static PoolManager? instance;

    private readonly Dictionary<string, Pool> pools = [];

    static PoolManager() => Runtime.AlsoReset(static () => instance = null);

    private PoolManager()
    {
        var owner = new SceneObject(nameof(PoolManager));
        owner.SurviveSceneChanges();
        WorkAnchor = new SceneObject("Work", owner.Transform).Transform;
        IdleAnchor = new SceneObject("Idle", owner.Transform) { IsActive = false }.Transform;
    }

    public static PoolManager Instance => instance ??= new PoolManager();

    /// <summary>The one for everybody.</summary>
    public Pool Pool => MakePool();

    /// <summary>Above all that is in use.</summary>
    public Transform WorkAnchor { get; }

    /// <summary>Above all that rests; switched off.</summary>
    public Transform IdleAnchor { get; }

    public Pool MakePool(string poolName = DefaultName)
    {
        if (!pools.TryGetValue(poolName, out var pool))
            pools[poolName] = pool = new Pool(this);
        return pool;
    }

    public Pool? GetPool(string poolName) => pools.GetValueOrDefault(poolName);

    public void ClearGroup(string poolName, object template, bool clearWorkList = false) => GetPool(poolName)?.ClearGroup(template, clearWorkList);

    public void ClearPoolGroup(string poolName, SceneObject template, bool clearWorkList = false) => ClearGroup(poolName, template, clearWorkList);

    /// <summary>Forgets the pool, unless something of it is still in use.</summary>
    public void ClearPool(string poolName, bool clearWorkList = false)
    {
        if (GetPool(poolName)?.Clear(clearWorkList) != false)
            pools.Remove(poolName);
    }
}
