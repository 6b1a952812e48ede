using Kvor.Services;

namespace Playing;

/// <summary>
/// Knows at every moment what the player has. After a restart he must have what he had when he left; after a failure of the current,
/// what he had a few seconds before. Anything else was lost, or paid twice.
/// </summary>
internal sealed class Safe(Machine machine)
{
    /// <summary>The game saves itself every three seconds; a busy disk may take its time.</summary>
    private const double MostLost = 20;

    /// <summary>With the moment from which on it was so. A full disk stops this clock: what it does not take is not lost by the game.</summary>
    private readonly List<(double Since, Belongings Held)> held = [];
    private bool isOpen = true;
    private bool wasSaved;
    private double closedAt;

    public void Look(Belongings now)
    {
        // Not before the game has paid what it owed.
        if (GameManager.InstanceIfExist?.Sequencer is null)
            return;
        if (!isOpen)
            Check(now);
        isOpen = true;
        if (held.Count == 0 || held[^1].Held != now)
            held.Add((machine.Savable, now));
    }

    public void Close(bool wasSaved)
    {
        // Whoever is interrupted before the game has begun has seen nothing new.
        if (!isOpen || held.Count == 0)
            return;
        (isOpen, this.wasSaved, closedAt) = (false, wasSaved, machine.Savable);
    }

    /// <summary>What comes now is another's.</summary>
    public void Forget()
    {
        isOpen = true;
        held.Clear();
    }

    private void Check(Belongings now)
    {
        int place = held.FindLastIndex(one => one.Held == now);
        double lost = place < 0 ? 0 : place == held.Count - 1 ? 0 : closedAt - held[place + 1].Since;
        if (place < 0)
            machine.Diary.Blame($"he never had {now}, but {held[^1].Held}");
        else if (wasSaved && place < held.Count - 1)
            machine.Diary.Blame($"he left with {held[^1].Held}, and comes back with {now}");
        else if (lost > MostLost)
            machine.Diary.Blame($"the last {lost:0} s are lost");
        held.Clear();
    }
}
