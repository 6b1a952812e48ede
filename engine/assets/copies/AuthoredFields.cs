using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>One field that content files fill in.</summary>
internal sealed class AuthoredField
{
    public AuthoredField(FieldInfo info)
    {
        Info = info;
        // An authored property is known by its own name, not by that of the field behind it.
        string name = PropertyOf(info) ?? info.Name;
        Key = char.ToLowerInvariant(name[0]) + name[1..];
        var mark = info.GetCustomAttribute<AuthoredAttribute>();
        Most = mark?.Most ?? int.MaxValue;
        Choices = mark?.Choices is { } list ? FindList(info.DeclaringType!, list) : null;
        IsRequired = !info.FieldType.IsValueType && new NullabilityInfoContext().Create(info).WriteState == NullabilityState.NotNull;
    }

    public FieldInfo Info { get; }

    /// <summary>What it is called in content files.</summary>
    public string Key { get; }

    /// <summary>A reference that the class counts on: content must fill it in.</summary>
    public bool IsRequired { get; }

    /// <summary>A whole number may not be larger.</summary>
    public int Most { get; }

    /// <summary>Answers the names of which one may stand there.</summary>
    public MethodInfo? Choices { get; }

    /// <summary>The name of the automatic property whose value the field holds.</summary>
    public static string? PropertyOf(FieldInfo field) => field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : null;

    private static MethodInfo FindList(Type type, string name)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetMethod(name, Any, []) ?? type.GetProperty(name, Any)?.GetMethod ?? throw new MissingMethodException(type.Name, name);
    }
}

/// <summary>
/// The authored fields of each class, those of its base classes first.
/// A plain record that marks none has all that anybody may set: its public fields and properties.
/// </summary>
internal static class AuthoredFields
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, AuthoredField[]> fields = new();
    private static readonly ConcurrentDictionary<Type, FieldCopy> copiers = new();

    public static AuthoredField[] Of(Type type) => fields.GetOrAdd(type, Find);

    public static FieldCopy Copier(Type type) =>
        copiers.GetOrAdd(type, static type => FieldCopier.Write(type, Of(type).Select(static field => field.Info)));

    /// <summary>Nothing of this class was ever copied.</summary>
    public static bool IsNew(Type type) => !copiers.ContainsKey(type);

    private static AuthoredField[] Find(Type type)
    {
        var all = new List<FieldInfo>();
        for (var at = type; at is not null; at = at.BaseType)
            all.InsertRange(0, at.GetFields(Declared));
        var marked = all.Where(static field => field.IsDefined(typeof(AuthoredAttribute))).ToList();
        if (marked.Count == 0 && !typeof(EngineObject).IsAssignableFrom(type))
            marked = all.FindAll(IsPublicData);
        return [.. marked.Select(static field => new AuthoredField(field))];
    }

    private static bool IsPublicData(FieldInfo field) =>
        field.IsPublic || (AuthoredField.PropertyOf(field) is { } name && field.DeclaringType!.GetProperty(name, Declared)?.SetMethod is { IsPublic: true });
}
