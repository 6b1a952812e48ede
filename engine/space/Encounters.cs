namespace Engine;

/// <summary>Who touches whom, and the reports when that changes.</summary>
internal sealed class Encounters
{
    // Always the older collider first, and the pairs in order of age: reports never depend on where things stand.
    private List<(Collider Older, Collider Younger)> touching = [];
    private List<(Collider Older, Collider Younger)> before = [];
    private readonly List<(Collider Older, Collider Younger)> parted = [];
    private readonly List<(Collider Older, Collider Younger)> met = [];

    public void Report(ReadOnlySpan<Collider> crowd)
    {
        (before, touching) = (touching, before);
        touching.Clear();
        Find(crowd);
        Compare();
        foreach (var (older, younger) in parted)
            Tell(older, younger, static (listener, other) => listener.TriggerLeft(other));
        foreach (var (older, younger) in met)
            Tell(older, younger, static (listener, other) => listener.TriggerEntered(other));
    }

    /// <summary>For a collider that is switched off: nobody is told that it left, and when it comes back it enters anew.</summary>
    public void Forget(Collider collider)
    {
        for (int i = touching.Count - 1; i >= 0; i--)
            if (touching[i].Older == collider || touching[i].Younger == collider)
                touching.RemoveAt(i);
    }

    public void Clear()
    {
        touching.Clear();
        before.Clear();
        parted.Clear();
        met.Clear();
    }

    private void Find(ReadOnlySpan<Collider> crowd)
    {
        for (int i = 0; i < crowd.Length; i++)
        {
            var one = crowd[i];
            var (low, high) = (one.Volume.Low, one.Volume.High);
            for (int k = i + 1; k < crowd.Length && crowd[k].Volume.Low.X <= high.X; k++)
            {
                var other = crowd[k];
                ref readonly var volume = ref other.Volume;
                if (volume.Low.Y > high.Y || volume.High.Y < low.Y || volume.Low.Z > high.Z || volume.High.Z < low.Z)
                    continue;
                if (one.Owner != other.Owner && one.Volume.Touches(volume))
                    touching.Add(one.CreationNumber < other.CreationNumber ? (one, other) : (other, one));
            }
        }
        touching.Sort(static (a, b) => Order(a, b));
    }

    /// <summary>Both lists are sorted, so one walk over them tells what is new and what is gone.</summary>
    private void Compare()
    {
        parted.Clear();
        met.Clear();
        for (int old = 0, now = 0; old < before.Count || now < touching.Count; )
        {
            int order = old == before.Count ? 1 : now == touching.Count ? -1 : Order(before[old], touching[now]);
            if (order < 0)
                parted.Add(before[old]);
            if (order > 0)
                met.Add(touching[now]);
            old += order <= 0 ? 1 : 0;
            now += order >= 0 ? 1 : 0;
        }
    }

    private static int Order((Collider Older, Collider Younger) a, (Collider Older, Collider Younger) b)
    {
        int byOlder = a.Older.CreationNumber.CompareTo(b.Older.CreationNumber);
        return byOlder != 0 ? byOlder : a.Younger.CreationNumber.CompareTo(b.Younger.CreationNumber);
    }

    private static void Tell(Collider older, Collider younger, Action<ITriggerListener, Collider> report)
    {
        TellOne(older, younger, report);
        TellOne(younger, older, report);
    }

    private static void TellOne(Collider collider, Collider other, Action<ITriggerListener, Collider> report)
    {
        var components = collider.Owner.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            // An earlier listener may have switched one of them off.
            if (!collider.IsRunning || !other.IsRunning)
                return;
            var component = components[i];
            if (component is not ITriggerListener listener || !component.IsRunning)
                continue;
            try
            {
                report(listener, other);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, component);
            }
        }
    }
}
