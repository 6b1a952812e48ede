using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>A pipe from corner to corner: "mouth 4 6 > goal 4 -7". A list is one pipe with side arms, each of which begins on the first.</summary>
public sealed record PipePlan(IReadOnlyList<IReadOnlyList<Corner>> Arms, int Line) : IContentForm<PipePlan>
{
    public IEnumerable<Corner> Corners => Arms.SelectMany(static arm => arm);

    /// <summary>Its ends with the direction in which each opens. The beginning of a side arm is none.</summary>
    public IEnumerable<(Corner Corner, Vector2 Way)> Ends =>
        Arms.Select(static arm => (arm[^1], Vector2.Normalize(arm[^1].Place - arm[^2].Place)))
            .Prepend((Arms[0][0], Vector2.Normalize(Arms[0][0].Place - Arms[0][1].Place)));

    /// <summary>The straight pieces.</summary>
    public IEnumerable<(Vector2 From, Vector2 To)> Pieces =>
        Arms.SelectMany(static arm => arm.Zip(arm.Skip(1), static (from, to) => (from.Place, to.Place)));

    public static PipePlan Read(ContentValue value)
    {
        var arms = value.IsList ? value.Items.ToList() : [value];
        return new PipePlan([.. arms.Select(ReadArm)], value.Line);
    }

    public PipePlan Mirror() => With(static corner => corner with { Place = corner.Place.Mirror() });

    public PipePlan Swap(IReadOnlyDictionary<LiquidType, LiquidType> liquids) =>
        With(corner => corner with { Liquid = liquids.GetValueOrDefault(corner.Liquid, corner.Liquid) });

    private PipePlan With(Func<Corner, Corner> change) =>
        this with
        {
            Arms = [.. Arms.Select(arm => (IReadOnlyList<Corner>)[.. arm.Select(change)])],
        };

    private static IReadOnlyList<Corner> ReadArm(ContentValue value)
    {
        string text = value.Text ?? throw value.Fault("The corners of a pipe are expected here: mouth 4 6 > goal 4 -7.");
        var corners = text.Split('>').Select(corner => Corner.Read(value, corner)).ToList();
        if (corners.Count < 2)
            throw value.Fault($"'{text}': a pipe has two ends at least.");
        for (int i = 1; i < corners.Count; i++)
            if (corners[i].Place == corners[i - 1].Place)
                throw value.Fault($"'{text}': two corners lie at the same place.");
        return corners;
    }
}
