using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>What an outlet accepts: "Water or Foam". Its sign shows the first. "nothing" is the outlet over somebody who should stay dry.</summary>
public sealed record Wish(IReadOnlyList<LiquidType> Liquids) : IContentForm<Wish>
{
    public bool IsNothing => Liquids.Count == 0;

    public static Wish Read(ContentValue value)
    {
        var line = new PlanLine(value);
        if (line.Next == "nothing")
        {
            line.Word("nothing");
            return line.End(new Wish([]));
        }
        var liquids = new List<LiquidType> { line.Liquid() };
        while (!line.IsOver)
        {
            if (line.Word("or") != "or")
                throw line.Fault("liquids are joined by 'or'");
            liquids.Add(line.Liquid());
        }
        return new Wish(liquids);
    }

    public Wish Swap(IReadOnlyDictionary<LiquidType, LiquidType> liquids) =>
        new([.. Liquids.Select(liquid => liquids.GetValueOrDefault(liquid, liquid))]);
}
