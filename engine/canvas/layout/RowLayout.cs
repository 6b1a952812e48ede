namespace Engine;

/// <summary>Children side by side, from left to right.</summary>
public sealed class RowLayout : Layout
{
    [field: Authored] public float Spacing { get; set; }

    /// <summary>Where the row as a whole stands in the rectangle.</summary>
    [field: Authored] public TextAlignment Alignment { get; set; } = TextAlignment.MiddleLeft;

    private protected override void Arrange(List<CanvasRect> children)
    {
        float width = Math.Max(0, children.Count - 1) * Spacing;
        foreach (var child in children)
            width += child.Width;
        if (FitsContent)
            Rect.Width = width + Padding.Left + Padding.Right;

        var align = Alignment.Share();
        float x = Padding.Left + (Rect.Width - Padding.Left - Padding.Right - width) * align.X;
        foreach (var child in children)
        {
            Put(child, new Vector2(x, Padding.Top + (Rect.Height - Padding.Top - Padding.Bottom - child.Height) * align.Y));
            x += child.Width + Spacing;
        }
    }

    private protected override void AddSettings(ref HashCode state)
    {
        state.Add(Spacing);
        state.Add(Alignment);
    }
}
