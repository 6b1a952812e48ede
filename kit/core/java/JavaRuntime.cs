namespace Modules.Corvex.Java;

/// <summary>The native side: classes that are called by their names.</summary>
public interface IJavaRuntime
{
    object? CallStatic(string className, string methodName, object?[] arguments);

    object? GetStatic(string className, string fieldName) => throw new MissingFieldException(className, fieldName);

    /// <summary>A phone has all classes; a desktop has those of the kit's own modules.</summary>
    bool Knows(string className) => true;

    /// <summary>A thread other than the main one may call only between these two.</summary>
    void AttachCurrentThread() { }

    void DetachCurrentThread() { }
}

/// <summary>Where the native side is found. Whoever needs a class of the phone asks for it first, and takes the generic way without it.</summary>
public static class JavaRuntime
{
    static JavaRuntime() => Runtime.AlsoReset(static () => Current = null);

    public static IJavaRuntime? Current { get; set; }

    public static bool Has(string className) => Current?.Knows(className) ?? false;
}
