namespace Modules.General;

/// <summary>All that was made from one template. Whoever has rested longest works next.</summary>
public sealed class UnitGroup
{
    private readonly Pool pool;
    private readonly List<PoolUnit> idleList = [];
    private readonly List<PoolUnit> workList = [];
    private SceneObject? template;
    private bool restoreComponents;

    internal UnitGroup(Pool pool) => this.pool = pool;

    /// <summary>Only once.</summary>
    public void SetTemplate(object? newTemplate)
    {
        if (template is not null)
            CustomDebug.LogError("You can't reset the template!");
        else
            template = newTemplate as SceneObject ?? (newTemplate as Component)?.Owner;
    }

    public void SetRestoreComponents(bool value) => restoreComponents = value;

    internal T? TakeUnit<T>()
        where T : class
    {
        // Somebody may have destroyed what rests here.
        while (idleList.Count > 0 && !idleList[0].Target.Exists())
            pool.Forget(idleList.Dequeue());
        var unit = idleList.Count > 0 ? idleList.Dequeue() : Create<T>();
        if (unit is null)
            return null;
        workList.Add(unit);
        unit.State = PoolUnitStateType.Work;
        unit.Thing?.Transform.SetParent(pool.PoolManager.WorkAnchor);
        return unit.Target as T;
    }

    internal void Restore(PoolUnit unit)
    {
        if (unit.State != PoolUnitStateType.Work)
            return;
        workList.Remove(unit);
        idleList.Add(unit);
        unit.State = PoolUnitStateType.Idle;
        if (unit.Thing is not { IsDestroyed: false } thing)
            return;
        if (restoreComponents)
        {
            var restorable = new List<IPoolRestorable>();
            thing.Get(restorable);
            foreach (var component in restorable)
                component.Restore();
        }
        thing.Transform.SetParent(pool.PoolManager.IdleAnchor);
    }

    /// <summary>True where nothing is in use any more.</summary>
    internal bool Clear(bool clearWorkList)
    {
        ClearList(idleList);
        if (clearWorkList)
            ClearList(workList);
        return workList.Count == 0;
    }

    private PoolUnit? Create<T>()
        where T : class
    {
        object? target;
        if (typeof(T) == typeof(SceneObject))
            target = template?.Copy();
        else if (typeof(T).IsAssignableTo(typeof(Component)))
            target = template?.Copy().Get<T>();
        else
            target = Activator.CreateInstance<T>();
        if (target is null)
            return null;
        var unit = new PoolUnit(target, this);
        pool.Mark(unit);
        return unit;
    }

    private void ClearList(List<PoolUnit> list)
    {
        for (int i = list.Count - 1; i >= 0; i--)
        {
            pool.Forget(list[i]);
            list[i].Thing.Destroy();
        }
        list.Clear();
    }
}
