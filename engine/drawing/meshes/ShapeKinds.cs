namespace Engine;

/// <summary>The shapes that content files know, with their words.</summary>
internal static class ShapeKinds
{
    private static readonly Dictionary<string, Func<ContentValue, ShapeWords, Action<MeshBuilder>>> kinds = new(StringComparer.Ordinal)
    {
        ["ball"] = static (value, words) =>
        {
            var (radii, wedges) = (ShapeWords.Sizes(value), words.Take<Wedges?>("wedges", null));
            return builder => builder.Ball(radii, wedges);
        },
        ["pebble"] = static (value, words) =>
        {
            var (radii, round) = (ShapeWords.Sizes(value), words.Take("round", 0.55f));
            return builder => builder.Pebble(radii, round);
        },
        ["box"] = static (value, words) =>
        {
            var (half, edge) = (ShapeWords.Sizes(value), words.Take("edge", 0.2f));
            return builder => builder.Box(half, edge);
        },
        ["lathe"] = static (value, words) =>
        {
            var (profile, arc) = (Profile.Read(value), words.Take("arc", 360f));
            var bands = words.Find("bands") is { } list ? list.Items.Select(Band).ToArray() : null;
            var (wedges, facets) = (words.Take<Wedges?>("wedges", null), words.Take("facets", 0));
            return builder => builder.Lathe(profile, bands, arc, wedges, facets);
        },
        ["tube"] = static (value, words) =>
        {
            var (points, thick, flat) = (words.Lay(value.As<Vector3[]>()), words.Take("thick", new[] { 0.2f }), words.Take("flat", 1f));
            var colors = words.Find("colors") is { } list ? list.As<Color[]>() : null;
            int stripes = words.Take("stripes", 7);
            return builder => builder.Tube(points, thick, flat, colors, stripes);
        },
        ["pipe"] = static (value, words) =>
        {
            var (points, thick, elbow) = (value.As<Vector3[]>(), words.Take("thick", 0.82f), words.Take("elbow", 1.7f));
            return builder => builder.Pipe(points, thick, elbow);
        },
        ["ring"] = static (value, words) =>
        {
            var (radius, thick, flat) = (value.As<float>(), words.Take("thick", 0.2f), words.Take("flat", 1f));
            return builder => builder.Ring(radius, thick, flat);
        },
        ["hoop"] = static (value, words) =>
        {
            var (radius, thick, flat) = (value.As<float>(), words.Take("thick", 0.2f), words.Take("flat", 1f));
            return builder => builder.Hoop(radius, thick, flat);
        },
        ["frame"] = static (value, words) =>
        {
            var (half, corner) = (value.As<Vector2>(), words.Take("corner", 1f));
            var (thick, flat) = (words.Take("thick", 0.2f), words.Take("flat", 1f));
            return builder => builder.Frame(half, corner, thick, flat);
        },
        ["star"] = static (value, words) =>
        {
            var (radius, deep, points) = (value.As<float>(), words.Take("deep", 0.42f), words.Take("points", 5));
            return builder => builder.Star(radius, deep, points);
        },
        ["barrel"] = static (value, _) =>
        {
            var size = value.As<Vector2>();
            return builder => builder.Barrel(size.X, size.Y);
        },
        ["extrude"] = static (value, words) =>
        {
            var (outline, deep, edge) = (value.As<string>(), words.Take("deep", 0.2f), words.Take("edge", 0.12f));
            return builder => builder.Extrude(outline, deep, edge);
        },
        ["card"] = static (value, _) =>
        {
            var size = value.As<Vector2>();
            return builder => builder.Card(size);
        },
        ["sheet"] = static (value, words) =>
        {
            if (value.As<Vector3[]>() is not [var a, var b, var c, var d])
                throw value.Fault("A sheet has four corners: lower left, lower right, upper right, upper left.");
            var uv = words.Take("uv", new[] { Vector2.Zero, Vector2.One });
            int cells = words.Take("cells", 1);
            return builder => builder.Sheet(a, b, c, d, uv[0], uv[^1], cells);
        },
        ["patch"] = static (value, words) =>
        {
            var (size, middle) = (value.As<Vector2>(), words.Take("middle", Vector2.Zero));
            var body = words.Body ?? throw value.Fault("A patch lies on something. Say before it on what: 'on: [1.8, 1.64, 1.56]' for a ball, or the profile of a lathe.");
            float above = words.Take("above", 0.03f);
            return builder => builder.Patch(size, middle, body, above);
        },
        ["mesh"] = static (value, _) =>
        {
            var mesh = value.As<Mesh>();
            return builder => builder.Add(mesh);
        },
    };

    public static IEnumerable<string> Names => kinds.Keys;

    /// <summary>The one shape that is described, or null where only colours are set.</summary>
    public static Action<MeshBuilder>? Of(ShapeWords words)
    {
        foreach (var (name, read) in kinds)
            if (words.Has(name) && words.Find(name) is { } value)
                return read(value, words);
        return null;
    }

    private static Band Band(ContentValue value)
    {
        var parts = value.Items.ToArray();
        if (parts.Length is < 2 or > 3)
            throw value.Fault("A band is [height where it ends, colour, thickness].");
        return new Band(parts[0].As<float>(), parts[1].As<Color>(), parts.Length == 3 ? parts[2].As<float>() : 0);
    }
}
