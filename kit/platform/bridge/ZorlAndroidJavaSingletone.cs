using Modules.Corvex.Java;

namespace Modules.General;

/// <summary>The native class that belongs to a class of the kit, by its name. It is looked up at the first call and kept.</summary>
public static class ZorlAndroidJavaSingletone<T>
{
    private static JavaClass? instance;
    private static string className = "";

    static ZorlAndroidJavaSingletone() => Runtime.AlsoReset(static () => (instance, className) = (null, ""));

    public static JavaClass Instance
    {
        get
        {
            NativeHost.Start();
            if (instance is null)
                ThreadDispatcher.CheckThreadAttach(Create);
            return instance!;
        }
    }

    /// <summary>For a class whose native one has another name. Too late after the first call.</summary>
    public static void RegisterClassName(string name) => className = name;

    public static void CallStatic(string methodName, params object?[] args) =>
        ThreadDispatcher.CheckThreadAttach(() => Instance.CallStatic(methodName, args));

    public static TResult? CallStatic<TResult>(string methodName, params object?[] args)
    {
        TResult? result = default;
        ThreadDispatcher.CheckThreadAttach(() => result = Instance.CallStatic<TResult>(methodName, args));
        return result;
    }

    private static void Create()
    {
        if (string.IsNullOrEmpty(className))
            className = typeof(T).Name;
        instance = new JavaClass($"com.zorllibset.{className}.{className}");
    }
}
