namespace Engine;

/// <summary>Finds out which 3-D colliders touch, and tells both sides when that begins and ends.</summary>
internal sealed class TriggerReports
{
    private readonly Meetings<Collider> meetings = new();
    private readonly HashSet<(Collider, Collider)> strangers = [];

    public void Run(ReadOnlySpan<Collider> crowd)
    {
        meetings.Begin();
        Find(crowd);
        meetings.Compare();
        foreach (var (older, younger) in meetings.Ended)
            Tell(older, younger, static (listener, other) => listener.TriggerLeft(other));
        foreach (var (older, younger) in meetings.Begun)
            Tell(older, younger, static (listener, other) => listener.TriggerEntered(other));
    }

    public void Forget(Collider collider) => meetings.Forget(collider);

    /// <summary>From now on neither hears of the other.</summary>
    public void Ignore(Collider one, Collider other)
    {
        strangers.RemoveWhere(static pair => !pair.Item1.Exists() || !pair.Item2.Exists());
        strangers.Add((one, other));
        strangers.Add((other, one));
    }

    public void Clear()
    {
        meetings.Clear();
        strangers.Clear();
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
                if (one.Owner != other.Owner && one.Volume.Touches(volume) && !strangers.Contains((one, other)))
                    meetings.Add(one, other);
            }
        }
    }

    private static void Tell(Collider older, Collider younger, Action<ITriggerListener, Collider> report)
    {
        Reports.Send(older.Owner, younger, report, older, younger);
        Reports.Send(younger.Owner, older, report, older, younger);
    }
}
