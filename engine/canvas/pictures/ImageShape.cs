namespace Engine;

/// <summary>Where the seen part of an image grows to.</summary>
public enum FillDirection
{
    Right,
    Up,

    /// <summary>Around the middle, from the top.</summary>
    Clockwise,
}

/// <summary>All that an image's mesh depends on.</summary>
internal readonly record struct ImageShape(Sprite? Sprite, Rect Area, float Fill, FillDirection Direction, bool KeepsShape, float Fineness)
{
    private static readonly Rect whole = new(0, 0, 1, 1);

    /// <param name="shown">The sprite as it is drawn for this place.</param>
    public void Build(Mesh mesh, Sprite? shown)
    {
        var place = Place;
        if (shown is { Margin: var margin })
            place = Rect.Between(place.Min - new Vector2(margin.X, margin.Y), place.Max + new Vector2(margin.Z, margin.W));
        if (IsSeen && shown is not null && shown.Border != default)
            AddSlices(Grow(place, shown.Border), shown);
        else if (IsSeen && Fill >= 1)
            Quads.Add(place, whole);
        else if (IsSeen && Fill > 0)
            AddFilled(place);
        Quads.MoveInto(mesh);
    }

    /// <summary>A rectangle between edges has less than no size when its parent is too small for them.</summary>
    public bool IsSeen => Place is { Width: > 0, Height: > 0 };

    /// <summary>The rectangle that the picture fills.</summary>
    public Rect Place
    {
        get
        {
            if (!KeepsShape || Sprite is null)
                return Area;
            var size = Sprite.Size * Math.Min(Area.Width / Sprite.Size.X, Area.Height / Sprite.Size.Y);
            return new Rect(Area.Center - size / 2, size);
        }
    }

    /// <summary>A plate keeps its round ends while it grows.</summary>
    private Rect Grow(Rect place, Vector4 border) =>
        Direction switch
        {
            _ when Fill >= 1 => place,
            FillDirection.Right => place with { Width = Math.Max(place.Width * Fill, border.X + border.Z) },
            FillDirection.Up => place with { Height = Math.Max(place.Height * Fill, border.Y + border.W) },
            _ => place,
        };

    private void AddFilled(Rect place)
    {
        switch (Direction)
        {
            case FillDirection.Right:
                Quads.Add(place with { Width = Place.Width * Fill }, whole with { Width = Fill });
                break;
            case FillDirection.Up:
                Quads.Add(place with { Height = Place.Height * Fill }, new Rect(0, 1 - Fill, 1, Fill));
                break;
            case FillDirection.Clockwise:
                AddSector(place);
                break;
        }
    }

    private void AddSector(Rect place)
    {
        // From the middle to the top, over the corners that are passed, to where the hand of a clock would point.
        Span<Vector2> part = stackalloc Vector2[7];
        part[0] = new Vector2(0.5f);
        part[1] = new Vector2(0.5f, 1);
        int count = 2;
        ReadOnlySpan<Vector2> edges = [new(1, 1), new(1, 0), new(0, 0), new(0, 1)];
        for (int i = 0; i < 4 && Fill > (2 * i + 1) / 8f; i++)
            part[count++] = edges[i];
        var (sine, cosine) = MathF.SinCos(Fill * MathF.Tau);
        part[count++] = new Vector2(0.5f) + new Vector2(sine, cosine) / (2 * Math.Max(Math.Abs(sine), Math.Abs(cosine)));
        var white = new ColorBytes(255, 255, 255);
        Quads.AddPart(place, whole, part[..count], white, white);
    }

    /// <summary>Nine pieces: corners as they are, edges stretched along themselves, the middle both ways.</summary>
    private static void AddSlices(Rect area, Sprite sprite)
    {
        var (pixels, border) = (new Vector2(sprite.Texture.Width, sprite.Texture.Height) / sprite.Fineness, sprite.Border);
        // Too small for its corners: they shrink together.
        float shrink = Math.Min(1, Math.Min(area.Width / Math.Max(border.X + border.Z, 1), area.Height / Math.Max(border.Y + border.W, 1)));
        Span<float> x = [area.X, area.X + border.X * shrink, area.X + area.Width - border.Z * shrink, area.X + area.Width];
        Span<float> y = [area.Y, area.Y + border.Y * shrink, area.Y + area.Height - border.W * shrink, area.Y + area.Height];
        Span<float> u = [0, border.X / pixels.X, 1 - border.Z / pixels.X, 1];
        Span<float> v = [1, 1 - border.Y / pixels.Y, border.W / pixels.Y, 0];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    Quads.Add(
                        new Rect(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                        new Rect(u[column], v[row + 1], u[column + 1] - u[column], v[row] - v[row + 1])
                    );
    }
}
