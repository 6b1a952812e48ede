namespace Modules.General;

public enum PoolUnitStateType
{
    None = 0,
    Idle = 1,
    Work = 2,
}

/// <summary>One pooled thing: an object, a component of one, or an object of a plain class.</summary>
public sealed class PoolUnit
{
    private readonly UnitGroup parentList;

    internal PoolUnit(object target, UnitGroup parentList) => (Target, this.parentList) = (target, parentList);

    public object Target { get; }

    public PoolUnitStateType State { get; internal set; } = PoolUnitStateType.Idle;

    /// <summary>What stands in the scene; nothing for plain classes.</summary>
    internal SceneObject? Thing => Target as SceneObject ?? (Target as Component)?.Owner;

    /// <summary>Puts it to rest.</summary>
    public void Restore() => parentList.Restore(this);
}

/// <summary>For components that reset themselves when their object returns to its pool.</summary>
public interface IPoolRestorable
{
    void Restore();
}

/// <summary>For components that can begin anew. The pools do not call it: whoever takes the object does.</summary>
public interface IPoolRespawnable
{
    void Respawn();
}
