using System.Reflection;

namespace Modules.Corvex.Java;

/// <summary>An object that the Java side sees as one of its own interfaces: calls arrive at the public methods of the same names.</summary>
public abstract class JavaProxy(string javaInterface)
{
    public string JavaInterface => javaInterface;

    /// <summary>Called by the Java side.</summary>
    public virtual object? Invoke(string methodName, object?[] arguments) =>
        GetType().InvokeMember(
            methodName,
            BindingFlags.InvokeMethod | BindingFlags.Public | BindingFlags.Instance | BindingFlags.DoNotWrapExceptions,
            null,
            this,
            arguments,
            System.Globalization.CultureInfo.InvariantCulture
        );
}
