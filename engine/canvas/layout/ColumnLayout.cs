namespace Engine;

/// <summary>Children one below the other, each as wide as the column and as high as it is.</summary>
public sealed class ColumnLayout : Layout
{
    [field: Authored] public float Spacing { get; set; }

    private protected override void Arrange(List<CanvasRect> children)
    {
        float height = Math.Max(0, children.Count - 1) * Spacing;
        foreach (var child in children)
            height += child.Height;
        if (FitsContent)
            Rect.Height = height + Padding.Top + Padding.Bottom;

        float width = Rect.Width - Padding.Left - Padding.Right;
        float y = Padding.Top;
        foreach (var child in children)
        {
            if (child.Width != width)
                child.Width = width;
            Put(child, new Vector2(Padding.Left, y));
            y += child.Height + Spacing;
        }
    }

    private protected override void AddSettings(ref HashCode state) => state.Add(Spacing);
}
