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
        string name = info.Name.StartsWith('<') ? info.Name[1..info.Name.IndexOf('>')] : info.Name;
        Key = char.ToLowerInvariant(name[0]) + name[1..];
        IsRequired = !info.FieldType.IsValueType && new NullabilityInfoContext().Create(info).WriteState == NullabilityState.NotNull;
    }

    public FieldInfo Info { get; }

    /// <summary>What it is called in content files.</summary>
    public string Key { get; }

    /// <summary>A reference that the class counts on: content must fill it in.</summary>
    public bool IsRequired { get; }
}

/// <summary>The authored fields of each class, those of its base classes first.</summary>
internal static class AuthoredFields
{
    private static readonly ConcurrentDictionary<Type, AuthoredField[]> fields = new();
    private static readonly ConcurrentDictionary<Type, FieldCopy> copiers = new();

    public static AuthoredField[] Of(Type type) => fields.GetOrAdd(type, static type => [.. Find(type)]);

    public static FieldCopy Copier(Type type) =>
        copiers.GetOrAdd(type, static type => FieldCopier.Write(type, Of(type).Select(static field => field.Info)));

    private static IEnumerable<AuthoredField> Find(Type type)
    {
        if (type.BaseType is { } parent)
            foreach (var field in Of(parent))
                yield return field;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            if (field.IsDefined(typeof(AuthoredAttribute)))
                yield return new AuthoredField(field);
    }
}
