namespace Quellan.Plans;

/// <summary>Plays a segment in all ways, the shortest first, and remembers how it can end.</summary>
internal sealed class SegmentSolver(SegmentPlan plan, SceneObject template)
{
    /// <summary>Nobody tries more than that, and neither does the solver.</summary>
    private const int MostPlays = 300;

    private readonly Queue<(string Situation, List<Move> Way, List<Move> Next)> open = [];

    /// <summary>Each with the way to it.</summary>
    private readonly Dictionary<string, List<Move>> situations = [];

    /// <summary>From which situation one comes to which. The end is none.</summary>
    private readonly HashSet<(string From, string? To)> steps = [];
    private readonly HashSet<(string, string)> outOfReach = [];
    private int plays;
    private bool bringsKey;

    /// <summary>One shortest way to win, with the key where there is one; null where there is none.</summary>
    public List<Move>? Win { get; private set; }

    /// <summary>What can go wrong, each with one shortest way.</summary>
    public Dictionary<string, List<Move>> Losses { get; } = [];

    /// <summary>Moves after which nothing can be won or lost any more; null where there are none.</summary>
    public List<Move>? DeadEnd { get; private set; }

    /// <summary>Puts the segment together and plays the solution of its plan.</summary>
    public IEnumerable<string> Check()
    {
        using var played = new PlayedSegment(plan, template);
        foreach (string fault in SegmentRules.Find(played.Segment))
            yield return fault;
        if (played.Outcome is { } early)
        {
            yield return $"It is over before anybody has done anything: {early.What}.";
            yield break;
        }
        foreach (string move in plan.Solution)
        {
            if (played.Outcome is not null)
                yield return $"solution: it is over before '{move}'.";
            else if (!played.Do(Move.Read(move)!))
                yield return $"solution: '{move}' cannot be done{WhyNot(Move.Read(move)!)}.";
            else
                continue;
            yield break;
        }
        if (played.Outcome is not { IsWon: true })
            yield return $"solution: it does not win{(played.Outcome is { } end ? $" but ends with {end.What}" : "")}.";
        else if (plan.HasKey && !played.HasKey)
            yield return "solution: the key stays behind. Fetch it on the way.";
    }

    private string WhyNot(Move move)
    {
        if (move.Kind != MoveKind.Plug)
            return "";
        var mouth = plan.Pipes[move.Target].Corners.First(static corner => corner.Kind == CornerKind.Mouth).Place;
        return HoseRules.WhyNot(plan.Hoses[move.What], mouth) is { } reason ? $": {reason}" : "";
    }

    public void Search()
    {
        using (var start = new PlayedSegment(plan, template))
        {
            if (start.Outcome is null)
                Remember(start, []);
        }
        while (open.TryDequeue(out var at))
            foreach (var move in at.Next)
                if (plays < MostPlays && !outOfReach.Contains((move.What, move.Target)))
                    Try(at.Situation, at.Way, move);
        if (plays < MostPlays)
            FindDeadEnd();
    }

    private void FindDeadEnd()
    {
        // Backwards from the end.
        var leadsOn = new HashSet<string?> { null };
        for (int known = 0; known < leadsOn.Count;)
        {
            known = leadsOn.Count;
            leadsOn.UnionWith(steps.Where(step => leadsOn.Contains(step.To)).Select(static step => step.From).ToList());
        }
        DeadEnd = situations.Where(one => !leadsOn.Contains(one.Key)).Select(static one => one.Value).MinBy(static way => way.Count);
    }

    private void Try(string situation, List<Move> before, Move move)
    {
        plays++;
        using var played = new PlayedSegment(plan, template);
        foreach (var old in before)
            played.Do(old);
        if (!played.Do(move))
        {
            if (move.Kind == MoveKind.Plug)
                outOfReach.Add((move.What, move.Target));
            return;
        }
        List<Move> way = [.. before, move];
        steps.Add((situation, played.Outcome is null ? played.Situation : null));
        if (played.Outcome is not { } outcome)
            Remember(played, way);
        else if (outcome.IsWon)
            Keep(way, played.HasKey);
        else
            Losses.TryAdd(outcome.What, way);
    }

    /// <summary>A way that brings the key is better than any without.</summary>
    private void Keep(List<Move> way, bool hasKey)
    {
        if (Win is not null && (!hasKey || bringsKey))
            return;
        (Win, bringsKey) = (way, hasKey);
    }

    private void Remember(PlayedSegment played, List<Move> way)
    {
        if (situations.TryAdd(played.Situation, way))
            open.Enqueue((played.Situation, way, [.. played.Possible()]));
    }
}
