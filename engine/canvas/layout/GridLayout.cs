namespace Engine;

/// <summary>Children in cells of one size, row after row.</summary>
public sealed class GridLayout : Layout
{
    [field: Authored] public Vector2 CellSize { get; set; } = new(100);
    [field: Authored] public Vector2 Spacing { get; set; }

    /// <summary>0: as many as fit.</summary>
    [field: Authored] public int Columns { get; set; }

    /// <summary>Where the grid as a whole stands in the rectangle.</summary>
    [field: Authored] public TextAlignment Alignment { get; set; } = TextAlignment.UpperCenter;

    private protected override void Arrange(List<CanvasRect> children)
    {
        var step = CellSize + Spacing;
        float room = Rect.Width - Padding.Left - Padding.Right;
        int columns = Columns > 0 ? Columns : Math.Max(1, (int)((room + Spacing.X) / Math.Max(step.X, 1)));
        int rows = (children.Count + columns - 1) / columns;
        var size = new Vector2(columns, rows) * step - Spacing;
        if (FitsContent)
            Rect.Height = Math.Max(0, size.Y) + Padding.Top + Padding.Bottom;

        var free = new Vector2(room, Rect.Height - Padding.Top - Padding.Bottom) - size;
        var first = new Vector2(Padding.Left, Padding.Top) + free * Alignment.Share();
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].Size != CellSize)
                children[i].Size = CellSize;
            Put(children[i], first + new Vector2(i % columns, i / columns) * step);
        }
    }

    private protected override void AddSettings(ref HashCode state)
    {
        state.Add(CellSize);
        state.Add(Spacing);
        state.Add(Columns);
        state.Add(Alignment);
    }
}
