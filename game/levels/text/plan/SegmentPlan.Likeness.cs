using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>A segment may say which earlier one it is like, and then only what differs.</summary>
public sealed partial class SegmentPlan
{
    /// <summary>Its idea is not taken over. Its coins only where this one has no idea of its own: then it is the same segment again.</summary>
    [Authored] private SegmentPlan? like;

    /// <summary>Left and right are exchanged in all that is taken over.</summary>
    [Authored] private bool mirror;

    /// <summary>Liquids that are exchanged in all that is taken over.</summary>
    [Authored] private Dictionary<LiquidType, LiquidType> swap = [];

    public SegmentPlan? Like => like;

    /// <summary>
    /// A list or value that is written here replaces the old one, a name in a map only that name. What is taken over stands in no line of this file.
    /// </summary>
    public override void AfterLoading()
    {
        room ??= like?.room ?? throw new FormatException("A segment needs a 'room', or another one that it is 'like'.");
        if (like is not { } old)
            return;
        people ??= Turned(old.people, static row => row.Mirror());
        carts ??= Turned(old.carts, static row => row.Mirror());
        all ??= old.all;
        if (solution.Count == 0)
            solution = old.solution;
        sand ??= Turned(old.sand, static sand => sand.Mirror())?.Swap(swap);
        if (idea.Length == 0)
            coins = old.coins.ConvertAll(coin => Turned(coin, static one => one.Mirror())! with { Line = 0 });
        pipes = Join(old.pipes, pipes, pipe => Turned(pipe, static one => one.Mirror())!.Swap(swap) with { Line = 0 });
        wants = Join(old.wants, wants, wish => wish.Swap(swap));
        hoses = Join(old.hoses, hoses, hose => Turned(hose, static one => one.Mirror())! with { Line = 0 });
        pins = Join(old.pins, pins, pin => Turned(pin, static one => one.Mirror())! with { Line = 0 });
        valves = Join(old.valves, valves, valve => Turned(valve, static one => one.Mirror())! with { Line = 0 });
    }

    private T? Turned<T>(T? old, Func<T, T> toMirror)
        where T : class => old is not null && mirror ? toMirror(old) : old;

    private static Dictionary<string, T> Join<T>(Dictionary<string, T> old, Dictionary<string, T> written, Func<T, T> change)
    {
        var all = old.ToDictionary(static one => one.Key, one => change(one.Value));
        foreach (var (name, value) in written)
            all[name] = value;
        return all;
    }
}
