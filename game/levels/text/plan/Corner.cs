using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>One corner of a pipe and what is there.</summary>
/// <param name="Liquid">What comes out of a source, or what a flask makes.</param>
/// <param name="Outlet">The name under which an outlet is judged.</param>
public sealed record Corner(CornerKind Kind, Vector2 Place, LiquidType Liquid = LiquidType.None, string Outlet = "")
{
    internal static Corner Read(ContentValue value, string text)
    {
        var line = new PlanLine(value, text);
        string? word = line.Next is { } first && char.IsLetter(first[0]) ? line.Word("what") : null;
        return word switch
        {
            null => line.End(new Corner(CornerKind.Bend, line.Place())),
            "wall" => line.End(new Corner(CornerKind.Wall, line.Place())),
            "mouth" => line.End(new Corner(CornerKind.Mouth, line.Place())),
            "hose" => line.End(new Corner(CornerKind.Hose, line.Place())),
            "joint" => line.End(new Corner(CornerKind.Joint, line.Place())),
            "key" => line.End(new Corner(CornerKind.Key, line.Place())),
            "funnel" => line.End(new Corner(CornerKind.Funnel, line.Place())),
            "makes" => ReadFlask(line),
            _ when PlanLine.IsLiquid(word, out var liquid) => line.End(new Corner(CornerKind.Source, line.Place(), liquid)),
            _ => line.End(new Corner(CornerKind.Outlet, line.Place(), Outlet: word)),
        };
    }

    private static Corner ReadFlask(PlanLine line)
    {
        var liquid = line.Liquid();
        return line.End(new Corner(CornerKind.Flask, line.Place(), liquid));
    }
}

public enum CornerKind
{
    Bend,

    /// <summary>Liquid comes from outside the picture.</summary>
    Source,

    /// <summary>The pipe leaves the picture, and nothing happens there.</summary>
    Wall,

    /// <summary>A free socket for a hose.</summary>
    Mouth,

    /// <summary>A hose hangs here.</summary>
    Hose,

    /// <summary>It touches the joint of another pipe at the same place.</summary>
    Joint,

    /// <summary>Whatever runs through becomes another liquid.</summary>
    Flask,
    Key,
    Funnel,
    Outlet,
}
