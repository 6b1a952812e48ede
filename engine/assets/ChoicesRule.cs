using System.Collections;

namespace Engine;

/// <summary>What is chosen by its name stands on the list of the class that asks for it. Otherwise nothing would happen, and nobody would be told why.</summary>
internal sealed class ChoicesRule : ContentRule
{
    private readonly Dictionary<Type, AuthoredField[]> fields = [];
    private readonly List<string> faults = [];

    /// <summary>A template that others nest would be told again with each of them.</summary>
    private readonly HashSet<(Type, string, string)> told = [];

    public override IEnumerable<string> FindFaults()
    {
        var parts = new List<Component>();
        foreach (var file in ContentFolder.Files)
        {
            if (Assets.Load<SceneObject>(file.Path) is not { } template)
            {
                Look(file, Assets.Load<Asset>(file.Path));
                continue;
            }
            template.GetBelow(parts, evenInactive: true);
            foreach (var part in parts)
                Look(file, part);
        }
        return faults;
    }

    private void Look(AssetFile file, object? thing)
    {
        if (thing is null)
            return;
        foreach (var field in FieldsOf(thing.GetType()))
        {
            object? value = field.Info.GetValue(thing);
            if (value is string text)
                Compare(file, thing, field, text);
            else if (value is IDictionary map)
                foreach (object? entry in map.Values)
                    Look(file, entry);
            else if (value is IEnumerable list)
                foreach (object? entry in list)
                    Look(file, entry);
            else
                Look(file, value);
        }
    }

    private void Compare(AssetFile file, object thing, AuthoredField field, string text)
    {
        if (text.Length == 0 || field.Choices!.Invoke(thing, null) is not IEnumerable<string> known || known.Contains(text) || !told.Add((thing.GetType(), field.Key, text)))
            return;
        faults.Add($"{file}: {thing.GetType().Name} knows no {field.Key} '{text}'.{Similar.Hint(text, known)}");
    }

    /// <summary>Those that are chosen, and those that hold records with such fields.</summary>
    private AuthoredField[] FieldsOf(Type type)
    {
        if (fields.TryGetValue(type, out var known))
            return known;
        // A record may hold others of its kind.
        fields[type] = [];
        return fields[type] = Array.FindAll(
            AuthoredFields.Of(type),
            field => field.Choices is not null || RecordIn(field.Info.FieldType) is { } record && FieldsOf(record).Length > 0
        );
    }

    private static Type? RecordIn(Type type)
    {
        var inner = type.GetElementType() ?? type.GetGenericArguments().LastOrDefault() ?? type;
        return inner.IsClass && inner != typeof(string) && !typeof(EngineObject).IsAssignableFrom(inner) && !typeof(Delegate).IsAssignableFrom(inner) ? inner : null;
    }
}
