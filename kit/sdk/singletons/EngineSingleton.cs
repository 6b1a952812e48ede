namespace Modules.General;

/// <summary>
/// The record of the one instance of a component class. It is known only through its own wake-up: nobody searches the scene.
/// </summary>
internal static class EngineSingleton<T>
    where T : Component, new()
{
    private static T? instance;

    /// <summary>In the order of waking. Where one takes another's place within a frame, both are here for a moment.</summary>
    private static readonly List<T> awake = [];
    private static bool destroySingletonCalled;

    static EngineSingleton() => Runtime.AlsoReset(Forget);

    public static bool HasFoundInstance => GetSingleton(autoCreate: false) is not null;

    /// <summary>The recorded instance. Without one it is made on demand, unless the last was destroyed: code that runs at the end must not bring it back.</summary>
    public static T? GetSingleton(bool autoCreate)
    {
        if (instance.Exists())
            return instance;
        instance = awake.Find(static one => one.Exists()) ?? (autoCreate && !destroySingletonCalled ? Create() : null);
        return instance;
    }

    public static void InternalAwake(T component)
    {
        awake.Add(component);
        if (instance.Exists() && instance != component)
            CustomDebug.LogWarning("More than one awake of SingletonComponent " + typeof(T).Name);
        else
            instance = component;
    }

    public static void InternalDestroy(T component)
    {
        if (!awake.Remove(component))
        {
            CustomDebug.LogWarning("More than one destroy of SingletonComponent " + typeof(T).Name);
            return;
        }
        if (awake.Count > 0)
            return;
        destroySingletonCalled = true;
        instance = null;
    }

    private static T? Create()
    {
        var owner = new SceneObject(typeof(T).Name);
        owner.Add<T>();
        owner.Transform.SetParent(AutocreateRoot.Find());
        CustomDebug.LogWarning("Create singleton : " + typeof(T).Name);
        var created = owner.Get<T>();
        if (created is null)
            CustomDebug.LogError("Auto created object does not have component " + typeof(T).Name);
        return created;
    }

    private static void Forget()
    {
        instance = null;
        awake.Clear();
        destroySingletonCalled = false;
    }
}
