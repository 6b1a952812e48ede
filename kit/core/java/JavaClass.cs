namespace Modules.Corvex.Java;

/// <summary>A handle to a Java class by its full name.</summary>
public sealed class JavaClass
{
    private readonly IJavaRuntime runtime;

    public JavaClass(string name)
    {
        Name = name;
        runtime =
            JavaRuntime.Current
            ?? throw new InvalidOperationException($"The Java class {name} cannot be reached: this system has no native side. Ask JavaRuntime.Has first.");
    }

    public string Name { get; }

    public void CallStatic(string methodName, params object?[] arguments) => runtime.CallStatic(Name, methodName, arguments);

    public T? GetStatic<T>(string fieldName) => (T?)runtime.GetStatic(Name, fieldName);

    public T? CallStatic<T>(string methodName, params object?[] arguments) => (T?)runtime.CallStatic(Name, methodName, arguments);
}
