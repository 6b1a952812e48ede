using System.Reflection;

namespace Engine;

/// <summary>Who takes part in steps, updates and late updates: only components that override them, in order of creation.</summary>
internal static class Rosters
{
    private static readonly Dictionary<Type, (bool Step, bool Update, bool LateUpdate)> kinds = [];
    private static readonly Roster steps = new();
    private static readonly Roster updates = new();
    private static readonly Roster lateUpdates = new();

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

    public static void Run(Callback phase) =>
        (phase == Callback.Step ? steps : phase == Callback.Update ? updates : lateUpdates).Run(phase);

    public static void Reset()
    {
        steps.Clear();
        updates.Clear();
        lateUpdates.Clear();
    }

    private static (bool Step, bool Update, bool LateUpdate) KindOf(Type type)
    {
        if (!kinds.TryGetValue(type, out var kind))
            kinds[type] = kind = (Overrides(type, nameof(Component.Step)), Overrides(type, nameof(Component.Update)), Overrides(type, nameof(Component.LateUpdate)));
        return kind;

        static bool Overrides(Type type, string callback) =>
            type.GetMethod(callback, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
    }

    private sealed class Roster
    {
        private readonly List<Component> members = [];
        private readonly List<Component> joining = [];

        public void Add(Component component) => joining.Add(component);

        public void Clear()
        {
            members.Clear();
            joining.Clear();
        }

        public void Run(Callback phase)
        {
            Join();
            int kept = 0;
            for (int i = 0; i < members.Count; i++)
            {
                var member = members[i];
                if (member.IsRunning)
                    Lifecycle.Call(member, phase);
                // One that was switched off leaves; when it comes back it joins again.
                if (member.IsRunning)
                    members[kept++] = member;
            }
            members.RemoveRange(kept, members.Count - kept);
        }

        private void Join()
        {
            foreach (var component in joining)
            {
                int place = members.Count;
                while (place > 0 && members[place - 1].CreationNumber > component.CreationNumber)
                    place--;
                if (place == 0 || members[place - 1] != component)
                    members.Insert(place, component);
            }
            joining.Clear();
        }
    }
}
