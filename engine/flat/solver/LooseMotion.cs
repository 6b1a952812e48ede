namespace Engine;

/// <summary>One step of everything that falls, flows and bumps by itself.</summary>
internal sealed class LooseMotion
{
    private readonly LooseBodies loose = new();
    private readonly ImpulseMemory memory = new();
    private readonly ContactList contacts;
    private readonly EdgeSweep edges;
    private readonly SolidFinder solids;
    private readonly PairFinder pairs;

    public LooseMotion()
    {
        contacts = new ContactList(loose, memory);
        edges = new EdgeSweep(loose);
        solids = new SolidFinder(loose, contacts);
        pairs = new PairFinder(loose, contacts);
    }

    /// <summary>Good until the next step: who touched whom.</summary>
    public ReadOnlySpan<Contact> Contacts => contacts.All;

    public void Run(List<FlatBody> bodies, List<FlatCollider> colliders, float seconds)
    {
        contacts.Clear();
        loose.Gather(bodies, colliders, seconds);
        if (!loose.HasAny)
            return;
        edges.Run(colliders, seconds);
        // Solids have the last word: drops press each other, but not through a wall.
        pairs.Find();
        for (int i = 0; i < colliders.Count; i++)
            if (!colliders[i].IsLoose && !colliders[i].IsTrigger)
                solids.Find(colliders[i], i, seconds);
        ContactSolver.Run(loose.Movers, contacts.All, seconds);
        memory.Keep(contacts.All);
        loose.Bring(bodies);
    }

    public void Reset()
    {
        contacts.Clear();
        memory.Clear();
    }
}
