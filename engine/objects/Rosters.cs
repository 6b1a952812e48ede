using System.Reflection;

namespace Engine;

/// <summary>Who takes part in steps, updates and late updates: only components that override them, in order of creation.</summary>
internal static class Rosters
{
    private static readonly Dictionary<Type, (bool Step, bool Update, bool LateUpdate)> kinds = [];
    private static readonly Roster<Component> steps = new();
    private static readonly Roster<Component> updates = new();
    private static readonly Roster<Component> lateUpdates = new();

    public static void Add(Component component)
    {
        var kind = KindOf(component.GetType());
        if (kind.Step)
            steps.Add(component);
        if (kind.Update)
            updates.Add(component);
        if (kind.LateUpdate)
            lateUpdates.Add(component);
    }

    public static void Step() => steps.Run(static member => member.Step());

    public static void Update() => updates.Run(static member => member.Update());

    public static void LateUpdate() => lateUpdates.Run(static member => member.LateUpdate());

    public static void Reset()
    {
        steps.Clear();
        updates.Clear();
        lateUpdates.Clear();
    }

    private static (bool Step, bool Update, bool LateUpdate) KindOf(Type type)
    {
        if (!kinds.TryGetValue(type, out var kind))
            kinds[type] = kind = (
                Overrides(type, nameof(Component.Step)),
                Overrides(type, nameof(Component.Update)),
                Overrides(type, nameof(Component.LateUpdate))
            );
        return kind;

        static bool Overrides(Type type, string callback) =>
            type.GetMethod(callback, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
    }
}
