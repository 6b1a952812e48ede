namespace Engine;

/// <summary>
/// Base of images and texts. On a <see cref="CanvasRect"/> it is drawn with the canvas above it;
/// on an ordinary <see cref="Transform"/> it stands in the scene by itself, like any renderer.
/// </summary>
public abstract class Graphic : Renderer
{
    private static readonly int mainTexture = Shader.Property("_MainTex");

    [field: Authored] public Color Color { get; set; } = Color.White;

    /// <summary>Off: presses go through it to what lies behind.</summary>
    [field: Authored] public bool TakesPointer { get; set; } = true;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    protected CanvasRect? Rect => Transform as CanvasRect;

    private protected override Material[] UsualMaterials => CanvasDefaults.Picture;

    /// <summary>Adds what it shows to a list whose tint holds the alpha of all groups above.</summary>
    protected internal abstract void Paint(DrawList list);

    protected internal sealed override void Draw(DrawList list)
    {
        // Templates are rehearsed without their canvas.
        if (Rect is null || Owner.IsTemplate)
            Paint(list);
    }

    /// <summary>Adds a mesh. Its texture is a value of this renderer alone, so that all may share one material.</summary>
    private protected void Paint(DrawList list, Mesh mesh, Texture? texture, Color color)
    {
        if (color.A <= 0 || list.Tint.A <= 0 || DrawnMaterials is not [var material, ..])
            return;
        if (Block?.GetTexture(mainTexture) != texture)
            OwnValues.Set(mainTexture, texture);
        var above = list.Tint;
        list.Tint = above * color;
        list.Add(this, mesh, material, Transform.ToWorld);
        list.Tint = above;
    }

    protected internal override void Disabled() => Pointer.Forget(this);
}
