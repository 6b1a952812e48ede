using System.Linq.Expressions;
using System.Reflection;

namespace Modules.Corvex.Reflection;

/// <summary>
/// Members by name, public or not: an instance's where an object is given, and static ones where it is null. A missing member is no error unless asked for.
/// </summary>
public static class ReflectionHelper
{
    public static FieldInfo? GetFieldInfo(Type? type, object? obj, string name) => type?.GetField(name, FlagsFor(obj));

    public static PropertyInfo? GetPropertyInfo(Type? type, object? obj, string name) => type?.GetProperty(name, FlagsFor(obj));

    public static T? GetFieldValue<T>(Type? type, object? obj, string name) => Cast<T>(GetFieldInfo(type, obj, name)?.GetValue(obj));

    public static T? GetPropertyValue<T>(Type? type, object? obj, string name) => Cast<T>(GetPropertyInfo(type, obj, name)?.GetValue(obj));

    public static void SetFieldValue(Type? type, object? obj, string name, object? value) => GetFieldInfo(type, obj, name)?.SetValue(obj, value);

    public static void SetPropertyValue(Type? type, object? obj, string name, object? value) =>
        GetPropertyInfo(type, obj, name)?.SetValue(obj, value);

    /// <param name="instance">What the delegate is bound to; null for a static method.</param>
    public static T? CreateDelegateToMethod<T>(Type type, string name, BindingFlags flags, bool throwOnBindFailure, object? instance)
        where T : Delegate => Bind<T>(type.GetMethod(name, flags), type, name, throwOnBindFailure, instance);

    public static T? CreateDelegateToPropertyGet<T>(Type type, object? obj, string name, bool throwOnBindFailure)
        where T : Delegate => Bind<T>(GetPropertyInfo(type, obj, name)?.GetMethod, type, name, throwOnBindFailure, obj);

    public static T? CreateDelegateToPropertySet<T>(Type type, object? obj, string name, bool throwOnBindFailure)
        where T : Delegate => Bind<T>(GetPropertyInfo(type, obj, name)?.SetMethod, type, name, throwOnBindFailure, obj);

    /// <summary>A delegate with exactly the parameters of a static method, compiled for it.</summary>
    public static Delegate CreateDelegateToMethod(Type type, string name, BindingFlags flags)
    {
        var method = type.GetMethod(name, flags) ?? throw Missing(type, name);
        var parameters = Array.ConvertAll(method.GetParameters(), parameter => Expression.Parameter(parameter.ParameterType, parameter.Name));
        return Expression.Lambda(Expression.Call(method, parameters), parameters).Compile();
    }

    private static BindingFlags FlagsFor(object? obj) =>
        BindingFlags.Public | BindingFlags.NonPublic | (obj is null ? BindingFlags.Static : BindingFlags.Instance);

    private static T? Cast<T>(object? value) => value is null ? default : (T)value;

    private static T? Bind<T>(MethodInfo? method, Type type, string name, bool throwOnBindFailure, object? instance)
        where T : Delegate
    {
        if (method is null)
            return throwOnBindFailure ? throw Missing(type, name) : null;
        return (T?)Delegate.CreateDelegate(typeof(T), instance, method, throwOnBindFailure);
    }

    private static MissingMethodException Missing(Type type, string name) => new(type.FullName, name);
}
