namespace Modules.General;

/// <summary>Can be found by its class for as long as it lives. Derived classes that override the callbacks call the base.</summary>
public abstract class RegisteredComponent : Component
{
    protected override void Created() => RegisteredComponentController.Register(this);

    protected override void Destroyed() => RegisteredComponentController.Unregister(this);
}

/// <summary>Finds registered components without looking through the scene.</summary>
public static class RegisteredComponentController
{
    private static readonly Dictionary<Type, List<RegisteredComponent>> byClass = [];

    static RegisteredComponentController() => Runtime.AlsoReset(byClass.Clear);

    /// <summary>All of a class and those derived from it, the oldest first.</summary>
    public static RegisteredComponent[] GetAllOfType(Type type) => byClass.TryGetValue(type, out var found) ? [.. found] : [];

    internal static void Register(RegisteredComponent component)
    {
        for (var type = component.GetType(); type is not null && type != typeof(Component); type = type.BaseType)
        {
            if (!byClass.TryGetValue(type, out var list))
                byClass[type] = list = [];
            list.Add(component);
        }
    }

    internal static void Unregister(RegisteredComponent component)
    {
        foreach (var list in byClass.Values)
            list.Remove(component);
    }
}
