using System.Reflection;

namespace Engine;

/// <summary>Where components get what they mark with [Service]. Derive it with a parameterless constructor, and it is asked.</summary>
public abstract class ServiceSource
{
    private static readonly Dictionary<Type, FieldInfo[]> fields = [];
    private static ServiceSource[]? sources;

    private static ServiceSource[] Sources =>
        sources ??= [.. ContentTypes.Below(typeof(ServiceSource)).Select(static type => (ServiceSource)Activator.CreateInstance(type, nonPublic: true)!)];

    /// <summary>The service, or null where this source has none of the kind.</summary>
    public abstract object? Find(Type service);

    /// <summary>Fills the fields of a whole tree, or of what was added to one.</summary>
    internal static void Equip(SceneObject tree)
    {
        foreach (var component in tree.Components)
            Equip(component);
        for (int i = 0; i < tree.Transform.ChildCount; i++)
            Equip(tree.Transform.Child(i).Owner);
    }

    internal static void Equip(Component component)
    {
        foreach (var field in FieldsOf(component.GetType()))
            if (field.GetValue(component) is null)
                field.SetValue(component, Find(component, field));
    }

    private static object? Find(Component component, FieldInfo field)
    {
        try
        {
            foreach (var source in Sources)
                if (source.Find(field.FieldType) is { } service)
                    return service;
            Log.Error(
                $"{component} has no '{field.Name}': nobody brings an {field.FieldType.Name}. "
                    + "What comes with the start-up queue is not there yet: ask for it when it is used.",
                component
            );
        }
        catch (Exception fault)
        {
            Log.Exception(fault, component);
        }
        return null;
    }

    private static FieldInfo[] FieldsOf(Type type)
    {
        if (!fields.TryGetValue(type, out var marked))
            fields.Add(type, marked = [.. FindFields(type)]);
        return marked;
    }

    private static IEnumerable<FieldInfo> FindFields(Type type)
    {
        const BindingFlags declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            foreach (var field in at.GetFields(declared))
                if (field.IsDefined(typeof(ServiceAttribute), inherit: false))
                    yield return field;
    }
}
