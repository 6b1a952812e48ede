namespace Modules.General;

/// <summary>
/// The record of the one instance of a component class. It is known only through its own wake-up: nobody searches the scene.
/// </summary>
internal static class EngineSingleton<T>
    where T : Component, new()
{
    private static T? instance;
    private static int globalInstanceCount;
    private static bool destroySingletonCalled;

    static EngineSingleton() => Runtime.AlsoReset(Forget);

    public static bool HasFoundInstance => instance.Exists();

    /// <summary>The recorded instance. Without one it is made on demand, unless the last was destroyed: code that runs at the end must not bring it back.</summary>
    public static T? GetSingleton(bool autoCreate)
    {
        if (instance.Exists())
            return instance;
        instance = autoCreate && !destroySingletonCalled ? Create() : null;
        return instance;
    }

    public static void InternalAwake(T component)
    {
        globalInstanceCount++;
        if (globalInstanceCount > 1)
            CustomDebug.LogWarning("More than one awake of SingletonComponent " + typeof(T).Name);
        else
            instance = component;
    }

    public static void InternalDestroy()
    {
        if (globalInstanceCount < 1)
        {
            CustomDebug.LogWarning("More than one destroy of SingletonComponent " + typeof(T).Name);
            return;
        }
        globalInstanceCount--;
        if (globalInstanceCount > 0)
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
        globalInstanceCount = 0;
        destroySingletonCalled = false;
    }
}
