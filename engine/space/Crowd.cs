using System.Runtime.InteropServices;

namespace Engine;

/// <summary>All running colliders from left to right, so that whoever looks for neighbours can stop early.</summary>
internal sealed class Crowd
{
    private readonly List<Collider> members = [];

    public void Add(Collider collider) => members.Add(collider);

    public void Remove(Collider collider) => members.Remove(collider);

    public void Clear() => members.Clear();

    /// <summary>Everyone at the place where they are at this moment. Good until something is added or removed.</summary>
    public ReadOnlySpan<Collider> Gather()
    {
        var crowd = CollectionsMarshal.AsSpan(members);
        bool hasMoved = false;
        foreach (var collider in crowd)
            hasMoved |= collider.Refresh();
        if (hasMoved)
            Sort(crowd);
        return crowd;
    }

    /// <summary>By insertion: from one time to the next hardly anybody changes places.</summary>
    private static void Sort(Span<Collider> crowd)
    {
        for (int i = 1; i < crowd.Length; i++)
        {
            var collider = crowd[i];
            float left = collider.Volume.Low.X;
            int place = i;
            for (; place > 0 && crowd[place - 1].Volume.Low.X > left; place--)
                crowd[place] = crowd[place - 1];
            crowd[place] = collider;
        }
    }
}
