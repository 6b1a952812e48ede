using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Copies what a field holds. Scene objects and components become their counterparts, assets stay the same,
/// lists, maps and records are made anew: nobody wants two hoses to share one list.
/// </summary>
internal static class ValueCopier
{
    private delegate object Copier(object value, TreeCopy run);

    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Func<object, object> clone = typeof(object)
        .GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!
        .CreateDelegate<Func<object, object>>();

    private static readonly ConcurrentDictionary<Type, Copier> copiers = new();
    private static readonly ConcurrentDictionary<Type, FieldCopy> recordCopiers = new();
    private static readonly ConcurrentDictionary<Type, bool> shared = new();

    public static object? Copy(object? value, TreeCopy run) =>
        value is null or EngineObject ? run.Counterpart(value) : copiers.GetOrAdd(value.GetType(), MakeCopier)(value, run);

    /// <summary>A picture, a material, settings: with all that they hold, while other assets stay the same.</summary>
    public static EngineObject CopyAsset(EngineObject asset)
    {
        var copy = (EngineObject)CopyRecord(asset, new TreeCopy());
        foreach (var field in FieldsOf(asset.GetType()).Where(Renewal.IsOutside))
            field.SetValue(copy, null);
        return copy;
    }

    /// <summary>True where original and copy may hold the very same value: it cannot change and refers to no part of a template.</summary>
    public static bool IsShared(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || type.IsPointer || typeof(Delegate).IsAssignableFrom(type))
            return true;
        if (type.IsArray || !type.IsValueType && !type.IsSealed)
            return false;
        if (shared.TryGetValue(type, out bool known))
            return known;
        // A class that holds its own kind is looked at once; until then it counts as one to copy.
        shared[type] = false;
        return shared[type] = !typeof(IEnumerable).IsAssignableFrom(type)
            && !typeof(EngineObject).IsAssignableFrom(type)
            && FieldsOf(type).All(field => (type.IsValueType || field.IsInitOnly) && IsShared(field.FieldType));
    }

    private static Copier MakeCopier(Type type)
    {
        // What holds something outside the game's memory would let go of it twice.
        if (IsShared(type) || typeof(IDisposable).IsAssignableFrom(type))
            return static (value, _) => value;
        if (type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true && !typeof(IEnumerable).IsAssignableFrom(type))
            return static (value, _) => value;
        if (type.IsArray)
            return ForItems(nameof(CopyArray), type.GetElementType()!);
        if (Implements(type, typeof(IDictionary<,>)) is { } map)
            return ForItems(nameof(CopyMap), map.GetGenericArguments());
        if (Implements(type, typeof(ICollection<>)) is { } list)
            return ForItems(nameof(CopyList), list.GetGenericArguments());
        return CopyRecord;
    }

    private static object CopyRecord(object value, TreeCopy run)
    {
        (value as IAuthored)?.BeforeSaving();
        object copy = clone(value);
        recordCopiers.GetOrAdd(value.GetType(), WriteRecordCopier)(value, copy, run);
        (copy as IAuthored)?.AfterLoading();
        return copy;
    }

    private static FieldCopy WriteRecordCopier(Type type) =>
        FieldCopier.Write(type, FieldsOf(type).Where(static field => !IsShared(field.FieldType)));

    private static Copier ForItems(string method, params Type[] items) =>
        typeof(ValueCopier).GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(items).CreateDelegate<Copier>();

    private static T[] CopyArray<T>(object value, TreeCopy run)
    {
        var copy = (T[])((T[])value).Clone();
        if (!IsShared(typeof(T)))
            for (int i = 0; i < copy.Length; i++)
                copy[i] = (T)Copy(copy[i], run)!;
        return copy;
    }

    private static object CopyList<T>(object value, TreeCopy run)
    {
        var copy = (ICollection<T>)Activator.CreateInstance(value.GetType())!;
        foreach (var item in (ICollection<T>)value)
            copy.Add((T)Copy(item, run)!);
        return copy;
    }

    private static object CopyMap<TKey, TValue>(object value, TreeCopy run)
        where TKey : notnull
    {
        var copy = (IDictionary<TKey, TValue>)Activator.CreateInstance(value.GetType())!;
        foreach (var (key, item) in (IDictionary<TKey, TValue>)value)
            copy.Add((TKey)Copy(key, run)!, (TValue)Copy(item, run)!);
        return copy;
    }

    private static Type? Implements(Type type, Type contract) =>
        type.GetInterfaces().FirstOrDefault(one => one.IsGenericType && one.GetGenericTypeDefinition() == contract);

    public static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType)
            foreach (var field in at.GetFields(OwnFields))
                yield return field;
    }
}
