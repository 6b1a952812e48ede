using System.Reflection;

namespace Modules.General;

/// <summary>Records in which marked fields two objects differ.</summary>
public static class SerializeUtility
{
    internal const BindingFlags AllFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The field of that name, of the class itself or the nearest base class that has one; also one that is never saved.</summary>
    public static FieldInfo? GetDeepField(Type type, string name, BindingFlags flags)
    {
        for (var at = type; at is not null; at = at.BaseType)
            if (at.GetField(name, flags | BindingFlags.DeclaredOnly) is { } field)
                return field;
        return null;
    }

    /// <summary>The fields of the class that are saved, then those of each base class; each once.</summary>
    public static IEnumerable<FieldInfo> GetDeepFields(Type type, BindingFlags flags)
    {
        for (var at = type; at is not null; at = at.BaseType)
            foreach (var field in at.GetFields(flags | BindingFlags.DeclaredOnly))
                if (!field.IsDefined(typeof(NonSerializedAttribute)))
                    yield return field;
    }

    /// <summary>The values of all fields that carry a mark. Of fields with one name, that of the derived class counts.</summary>
    public static Dictionary<string, object?> FindFields(object obj, Type? attribute = null)
    {
        var found = new Dictionary<string, object?>();
        if (attribute is not null)
            foreach (var field in GetDeepFields(obj.GetType(), AllFields))
                if (field.IsDefined(attribute, inherit: true))
                    found.TryAdd(field.Name, field.GetValue(obj));
        return found;
    }

    /// <summary>The marked fields in which an object differs from its original, with the values of the object.</summary>
    public static List<SerializedField> DiffFields(object original, object instance, Type? attribute = null)
    {
        var before = FindFields(original, attribute);
        var differences = new List<SerializedField>();
        foreach (var (name, value) in FindFields(instance, attribute))
        {
            string text = JsonConvert.SerializeObject(value);
            if (!before.TryGetValue(name, out var old) || text == JsonConvert.SerializeObject(old))
                continue;
            differences.Add(new SerializedField { field = name, jsonValue = text });
            CustomDebug.Log(name + " : " + value);
        }
        return differences;
    }
}

/// <summary>A field and its value as JSON.</summary>
public sealed class SerializedField
{
    public string field = "";
    public string jsonValue = "";

    /// <summary>Changes nothing where the object has no such field, or one of another type.</summary>
    public void ApplyValue(object? obj)
    {
        if (obj is null || SerializeUtility.GetDeepField(obj.GetType(), field, SerializeUtility.AllFields) is not { } found)
            return;
        if (JsonConvert.DeserializeObject(jsonValue, found.FieldType) is { } value && found.FieldType.IsInstanceOfType(value))
            found.SetValue(obj, value);
    }
}
