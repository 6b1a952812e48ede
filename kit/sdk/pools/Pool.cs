namespace Modules.General;

/// <summary>Copies of any number of templates. What is taken from here comes back here.</summary>
public sealed class Pool
{
    // Two templates may be equal in all they hold, and are still two.
    private readonly Dictionary<object, UnitGroup> poolCache = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<object, PoolUnit> unitGroupMark = new(ReferenceEqualityComparer.Instance);
    private bool restoreComponentsByDefault = true;

    internal Pool(PoolManager poolManager) => PoolManager = poolManager;

    /// <summary>How many there are, in use or not.</summary>
    public int CreatedCount => unitGroupMark.Count;

    internal PoolManager PoolManager { get; }

    /// <summary>One that rests, or a new one: a copy of the template, or an object of a plain class, which needs no template.</summary>
    public T? TakeObject<T>(T? template = null)
        where T : class => GetUnitGroup(template ?? (object)typeof(T)).TakeUnit<T>();

    public SceneObject? TakeSceneObject(SceneObject template) => TakeObject(template);

    /// <summary>False where it was not taken from here.</summary>
    public bool Restore(object target)
    {
        if (!unitGroupMark.TryGetValue(target, out var unit))
            return false;
        unit.Restore();
        return true;
    }

    /// <summary>Whether components hear that their object goes to rest.</summary>
    public void SetRestoreComponentsByDefault(bool value, bool applyForAlreadyCreatedGroups = true)
    {
        restoreComponentsByDefault = value;
        if (!applyForAlreadyCreatedGroups)
            return;
        foreach (var group in poolCache.Values)
            group.SetRestoreComponents(value);
    }

    public void SetRestoreComponentsForObject<T>(T template, bool value)
        where T : class => GetUnitGroup(template).SetRestoreComponents(value);

    public void ClearGroup(object template, bool clearWorkList = false)
    {
        if (poolCache.TryGetValue(template, out var group) && group.Clear(clearWorkList))
            poolCache.Remove(template);
    }

    /// <summary>False where something is still in use.</summary>
    public bool Clear(bool clearWorkList = false)
    {
        foreach (var template in poolCache.Keys)
            ClearGroup(template, clearWorkList);
        return poolCache.Count == 0;
    }

    internal void Mark(PoolUnit unit) => unitGroupMark.Add(unit.Target, unit);

    internal void Forget(PoolUnit unit) => unitGroupMark.Remove(unit.Target);

    private UnitGroup GetUnitGroup(object template)
    {
        if (poolCache.TryGetValue(template, out var group))
            return group;
        group = new UnitGroup(this);
        group.SetTemplate(template);
        group.SetRestoreComponents(restoreComponentsByDefault);
        return poolCache[template] = group;
    }
}
