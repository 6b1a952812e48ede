namespace Modules.General;

public interface ISingletonComponent
{
    bool IsSingletonObject { get; }
}

/// <summary>Base of scene components of which a run has one. Subclasses that override the callbacks call the base first.</summary>
public abstract class SingletonComponent<T> : Component, ISingletonComponent
    where T : SingletonComponent<T>, new()
{
    /// <summary>The instance, made on demand under "AutoSingletons"; nothing after the last one was destroyed.</summary>
    public static T? Instance => EngineSingleton<T>.GetSingleton(autoCreate: true);

    public static T? InstanceIfExist => EngineSingleton<T>.GetSingleton(autoCreate: false);

    public static bool HasFoundInstance => EngineSingleton<T>.HasFoundInstance;

    public virtual bool IsSingletonObject => true;

    protected override void Created()
    {
        if (IsSingletonObject)
            EngineSingleton<T>.InternalAwake((T)this);
    }

    protected override void Destroyed()
    {
        if (IsSingletonObject)
            EngineSingleton<T>.InternalDestroy((T)this);
    }
}
