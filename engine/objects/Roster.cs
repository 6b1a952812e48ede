namespace Engine;

/// <summary>Components that take a turn in one phase of the frame, in order of creation. One that joins during the phase begins with the next.</summary>
internal sealed class Roster<T>
    where T : Component
{
    private readonly List<T> members = [];
    private readonly List<T> joining = [];

    /// <summary>Call it when the component is enabled: it leaves by itself when it is switched off.</summary>
    public void Add(T component) => joining.Add(component);

    public void Clear()
    {
        members.Clear();
        joining.Clear();
    }

    public void Run(Action<T> turn)
    {
        Join();
        int kept = 0;
        for (int i = 0; i < members.Count; i++)
        {
            var member = members[i];
            if (member.IsRunning)
                Take(turn, member);
            // One that was switched off leaves; when it comes back it joins again.
            if (member.IsRunning)
                members[kept++] = member;
        }
        members.RemoveRange(kept, members.Count - kept);
    }

    private static void Take(Action<T> turn, T member)
    {
        try
        {
            turn(member);
        }
        catch (Exception fault)
        {
            Log.Exception(fault, member);
        }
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
