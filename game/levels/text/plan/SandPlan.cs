using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>Sand to be dug: the area it fills, stones in it, and ponds in hollows of their own. It is closed below but for the funnels.</summary>
public sealed record SandPlan
{
    /// <summary>"left bottom right top".</summary>
    public Area Area { get; set; } = new(default, default);

    /// <summary>Each by its corners: "-7 7.2, 0.5 7.2, 0.5 5.2, -7 5.2".</summary>
    public List<Stone> Rocks { get; set; } = [];

    public Dictionary<string, Pond> Pools { get; set; } = [];

    public SandPlan Mirror() =>
        this with
        {
            Area = new Area(new Vector2(-Area.Upper.X, Area.Lower.Y), new Vector2(-Area.Lower.X, Area.Upper.Y)),
            Rocks = [.. Rocks.Select(static rock => new Stone([.. rock.Corners.Select(Mirroring.Mirror)]))],
            Pools = Pools.ToDictionary(static pool => pool.Key, static pool => pool.Value with { Place = pool.Value.Place.Mirror() }),
        };

    public SandPlan Swap(IReadOnlyDictionary<LiquidType, LiquidType> liquids) =>
        this with
        {
            Pools = Pools.ToDictionary(
                static pool => pool.Key,
                pool => pool.Value with { Liquid = liquids.GetValueOrDefault(pool.Value.Liquid, pool.Value.Liquid) }
            ),
        };
}

public sealed record Area(Vector2 Lower, Vector2 Upper) : IContentForm<Area>
{
    public static Area Read(ContentValue value)
    {
        var line = new PlanLine(value);
        var area = line.End(new Area(line.Place(), line.Place()));
        return area.Lower.X < area.Upper.X && area.Lower.Y < area.Upper.Y
            ? area
            : throw line.Fault("an area is written as left, bottom, right, top");
    }
}

public sealed record Stone(IReadOnlyList<Vector2> Corners) : IContentForm<Stone>
{
    public static Stone Read(ContentValue value)
    {
        var corners = new PlanLine(value).IsOver
            ? []
            : value.Text!.Split(',').Select(corner => new PlanLine(value, corner)).Select(static line => line.End(line.Place())).ToList();
        return corners.Count > 2 ? new Stone(corners) : throw value.Fault("A stone has three corners at least: 0 1, 2 1, 2 0.");
    }
}

/// <summary>"Water 3 9.5": the liquid and the middle of its hollow.</summary>
public sealed record Pond(LiquidType Liquid, Vector2 Place) : IContentForm<Pond>
{
    public static Pond Read(ContentValue value)
    {
        var line = new PlanLine(value);
        return line.End(new Pond(line.Liquid(), line.Place()));
    }
}
