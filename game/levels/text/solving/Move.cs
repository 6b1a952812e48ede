namespace Quellan.Plans;

/// <summary>What a player can do, as plans write it: "a in shower", "a off", "turn wheel", "pull ring", "dig pond to drain".</summary>
public sealed record Move(MoveKind Kind, string What, string Target = "")
{
    /// <summary>Null where the words say nothing that anybody could do.</summary>
    public static Move? Read(string text) =>
        text.Split(' ') switch
        {
            ["turn", var valve] => new Move(MoveKind.Turn, valve),
            ["pull", var pin] => new Move(MoveKind.Pull, pin),
            ["dig", var pool, "to", var funnel] => new Move(MoveKind.Dig, pool, funnel),
            [var hose, "off"] => new Move(MoveKind.Unplug, hose),
            [var hose, "in", var pipe] => new Move(MoveKind.Plug, hose, pipe),
            _ => null,
        };

    public override string ToString() =>
        Kind switch
        {
            MoveKind.Turn => $"turn {What}",
            MoveKind.Pull => $"pull {What}",
            MoveKind.Dig => $"dig {What} to {Target}",
            MoveKind.Unplug => $"{What} off",
            _ => $"{What} in {Target}",
        };
}

public enum MoveKind
{
    Plug,
    Unplug,
    Turn,
    Pull,
    Dig,
}
