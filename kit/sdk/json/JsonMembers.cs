using System.Reflection;

namespace Modules.General;

/// <summary>What of a class is written and read: its public fields. Vectors and colours have the short names that stored files use.</summary>
internal sealed class JsonMembers
{
    private static readonly Dictionary<Type, JsonMembers> known = [];

    private readonly Dictionary<string, MemberInfo> byName = [];

    private JsonMembers(Type type)
    {
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            byName.Add(IsVector(type) ? field.Name.ToLowerInvariant() : field.Name, field);
        if (type == typeof(Color) || type == typeof(ColorBytes))
            foreach (string part in (string[])["R", "G", "B", "A"])
                byName.Add(part.ToLowerInvariant(), type.GetProperty(part)!);
    }

    public IEnumerable<(string Name, object? Value)> ValuesOf(object owner) => byName.Select(member => (member.Key, Get(member.Value, owner)));

    public bool TryFind(string name, out Type type)
    {
        type = typeof(object);
        if (!byName.TryGetValue(name, out var member))
            return false;
        type = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
        return true;
    }

    public void Set(object owner, string name, object? value)
    {
        if (byName[name] is FieldInfo field)
            field.SetValue(owner, value);
        else
            ((PropertyInfo)byName[name]).SetValue(owner, value);
    }

    public static JsonMembers Of(Type type)
    {
        lock (known)
            return known.TryGetValue(type, out var members) ? members : known[type] = new JsonMembers(type);
    }

    private static object? Get(MemberInfo member, object owner) =>
        member is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)member).GetValue(owner);

    private static bool IsVector(Type type) =>
        type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4) || type == typeof(Quaternion);
}
