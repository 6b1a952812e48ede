using System.ComponentModel;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>A call that a clip makes on its way: "ShotStart", or "Set true" with an argument.</summary>
internal sealed record ClipEvent(string Method, string? Argument) : IContentForm<ClipEvent>
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    // A clip that loops calls the same methods again and again, and looking for one is slow.
    private static readonly Dictionary<(Type Receiver, ClipEvent Event), MethodInfo?> known = [];

    public static ClipEvent Read(ContentValue value)
    {
        string[] parts = (value.Text ?? "").Split(' ', 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return parts.Length == 0
            ? throw value.Fault("The name of a method is expected here.")
            : new ClipEvent(parts[0], parts.Length > 1 ? parts[1] : null);
    }

    /// <summary>Calls every component of the object that has such a method.</summary>
    public void Raise(SceneObject target)
    {
        bool isHeard = false;
        // A receiver may add or remove components.
        foreach (var component in target.Components.ToArray())
        {
            if (!component.Exists() || MethodOf(component.GetType()) is not { } method)
                continue;
            isHeard = true;
            try
            {
                method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, ArgumentsFor(method), CultureInfo.InvariantCulture);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, component);
            }
        }
        if (!isHeard)
            Log.Error($"No component of {target} has a method '{Method}'{(Argument is null ? "" : " with one argument")}, which a clip calls.", target);
    }

    private MethodInfo? MethodOf(Type receiver)
    {
        if (!known.TryGetValue((receiver, this), out var method))
            known.Add((receiver, this), method = Find(receiver));
        return method;
    }

    /// <summary>The method of that name that takes just what the clip gives.</summary>
    private MethodInfo? Find(Type type)
    {
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            foreach (var method in at.GetMethods(Declared))
                if (method.Name == Method && method.GetParameters().Length == (Argument is null ? 0 : 1))
                    return method;
        return null;
    }

    private object?[] ArgumentsFor(MethodInfo method)
    {
        if (Argument is null)
            return [];
        var type = method.GetParameters()[0].ParameterType;
        return [type == typeof(string) ? Argument : TypeDescriptor.GetConverter(type).ConvertFromInvariantString(Argument)];
    }
}
