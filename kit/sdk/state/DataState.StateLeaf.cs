namespace Modules.General;

public sealed partial class DataState
{
    /// <summary>A place in the tree. One name may stand for a value and for a further place at once.</summary>
    public sealed class StateLeaf
    {
        private readonly Dictionary<string, object?> values = [];
        private readonly Dictionary<string, StateLeaf> leaves = [];

        public StateLeaf? Parent { get; private set; }

        public void Set<T>(string path, T value)
        {
            var place = this;
            string[] names = path.Split('.');
            foreach (string name in names[..^1])
            {
                if (place.GetLeaf(name) is not { } next)
                    place.AddLeaf(name, next = new StateLeaf());
                place = next;
            }
            place.values[names[^1]] = value;
        }

        /// <summary>False where the path leads nowhere.</summary>
        /// <exception cref="InvalidCastException">It leads to a value of another type.</exception>
        public bool TryGet<T>(string path, out T? value)
        {
            value = default;
            if (Find(path, out string name) is not { } place || !place.values.TryGetValue(name, out var stored))
                return false;
            value = stored switch
            {
                T found => found,
                null when default(T) is null => default,
                _ => throw new InvalidCastException($"'{path}' holds a {stored?.GetType().Name ?? "none"}, not a {typeof(T).Name}."),
            };
            return true;
        }

        public T? Get<T>(string path) => TryGet(path, out T? value) ? value : default;

        /// <summary>Takes the value away, and all below it. Where the name has no value, what is below it stays.</summary>
        public void Remove(string path)
        {
            if (Find(path, out string name) is { } place && place.values.Remove(name))
                place.leaves.Remove(name);
        }

        public StateLeaf? GetLeaf(string leafName) => leaves.GetValueOrDefault(leafName);

        /// <summary>Does nothing where the name has a place already.</summary>
        public void AddLeaf(string leafName, StateLeaf leaf)
        {
            if (leaves.TryAdd(leafName, leaf))
                leaf.SetParent(this);
        }

        public void SetParent(StateLeaf? parent) => Parent = parent;

        private StateLeaf? Find(string path, out string name)
        {
            string[] names = path.Split('.');
            name = names[^1];
            var place = this;
            for (int i = 0; i < names.Length - 1 && place is not null; i++)
                place = place.GetLeaf(names[i]);
            return place;
        }
    }
}
