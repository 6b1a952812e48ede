namespace Modules.Corvex.Java;

/// <summary>The Java side of a phone.</summary>
public interface IJavaRuntime
{
    object? CallStatic(string className, string methodName, object?[] arguments);
}

/// <summary>Where the Java side is found. A desktop has none: whoever needs one asks first, and takes the generic way without it.</summary>
public static class JavaRuntime
{
    static JavaRuntime() => Runtime.AlsoReset(static () => Current = null);

    public static IJavaRuntime? Current { get; set; }

    public static bool IsAvailable => Current is not null;
}
