namespace Quellan.Plans;

/// <summary>Something at a place that points somewhere: a hose ("-5 14 down"), a rod that is pulled out.</summary>
public sealed record Pointer(Vector2 Place, Vector2 Way, int Line) : IContentForm<Pointer>
{
    public static Pointer Read(ContentValue value)
    {
        var line = new PlanLine(value);
        return line.End(new Pointer(line.Place(), line.Way(), value.Line));
    }

    public Pointer Mirror() => this with { Place = Place.Mirror(), Way = Way.Mirror() };
}

/// <summary>A coin or a lump of mud: "3 10.5".</summary>
public sealed record Spot(Vector2 Place, int Line) : IContentForm<Spot>
{
    public static Spot Read(ContentValue value)
    {
        var line = new PlanLine(value);
        return line.End(new Spot(line.Place(), value.Line));
    }

    public Spot Mirror() => this with { Place = Place.Mirror() };
}

/// <summary>Places side by side on the floor: "-5 4".</summary>
public sealed record Row(IReadOnlyList<float> Places) : IContentForm<Row>
{
    public static Row Read(ContentValue value)
    {
        var line = new PlanLine(value);
        var places = new List<float>();
        while (!line.IsOver)
            places.Add(line.Number("x"));
        return new Row(places);
    }

    public Row Mirror() => new([.. Places.Select(static x => -x)]);
}

/// <summary>A wheel and the pipes that turn with it by a quarter: "1 4 counterclockwise elbow".</summary>
public sealed record ValvePlan(Vector2 Place, bool IsClockwise, IReadOnlyList<string> Pipes, int Line) : IContentForm<ValvePlan>
{
    public static ValvePlan Read(ContentValue value)
    {
        var line = new PlanLine(value);
        var place = line.Place();
        string sense = line.Word("clockwise or counterclockwise");
        if (sense is not ("clockwise" or "counterclockwise"))
            throw line.Fault($"a wheel turns clockwise or counterclockwise, not '{sense}'");
        var pipes = new List<string>();
        while (!line.IsOver)
            pipes.Add(line.Word("a pipe"));
        return pipes.Count > 0
            ? new ValvePlan(place, sense == "clockwise", pipes, value.Line)
            : throw line.Fault("no pipe turns with this wheel: write its name at the end");
    }

    public ValvePlan Mirror() => this with { Place = Place.Mirror(), IsClockwise = !IsClockwise };
}

internal static class Mirroring
{
    public static Vector2 Mirror(this Vector2 place) => place with { X = 0 - place.X };
}
