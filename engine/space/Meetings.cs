namespace Engine;

/// <summary>Which pairs of colliders touch, and what has changed since the last step.</summary>
internal sealed class Meetings<T>
    where T : Component
{
    // Always the older collider first, and the pairs in order of age: reports never depend on where things stand.
    private List<(T Older, T Younger)> touching = [];
    private List<(T Older, T Younger)> before = [];

    public List<(T Older, T Younger)> Begun { get; } = [];

    public List<(T Older, T Younger)> Ended { get; } = [];

    /// <summary>A new step: say again who touches whom, as often as you like.</summary>
    public void Begin()
    {
        (before, touching) = (touching, before);
        touching.Clear();
        Begun.Clear();
        Ended.Clear();
    }

    public void Add(T one, T other) => touching.Add(one.CreationNumber < other.CreationNumber ? (one, other) : (other, one));

    /// <summary>Both lists are sorted, so one walk over them tells what is new and what is gone.</summary>
    public void Compare()
    {
        touching.Sort(static (a, b) => Order(a, b));
        DropDoubles();
        for (int old = 0, now = 0; old < before.Count || now < touching.Count;)
        {
            int order = old == before.Count ? 1 : now == touching.Count ? -1 : Order(before[old], touching[now]);
            if (order < 0)
                Ended.Add(before[old]);
            if (order > 0)
                Begun.Add(touching[now]);
            old += order <= 0 ? 1 : 0;
            now += order >= 0 ? 1 : 0;
        }
    }

    /// <summary>For a collider that is switched off: nobody is told that it left, and when it comes back it enters anew.</summary>
    public void Forget(T collider)
    {
        for (int i = touching.Count - 1; i >= 0; i--)
            if (touching[i].Older == collider || touching[i].Younger == collider)
                touching.RemoveAt(i);
    }

    public void Clear()
    {
        Begin();
        before.Clear();
    }

    private void DropDoubles()
    {
        int kept = 0;
        for (int i = 0; i < touching.Count; i++)
            if (i == 0 || touching[i] != touching[i - 1])
                touching[kept++] = touching[i];
        touching.RemoveRange(kept, touching.Count - kept);
    }

    private static int Order((T Older, T Younger) a, (T Older, T Younger) b)
    {
        int byOlder = a.Older.CreationNumber.CompareTo(b.Older.CreationNumber);
        return byOlder != 0 ? byOlder : a.Younger.CreationNumber.CompareTo(b.Younger.CreationNumber);
    }
}
