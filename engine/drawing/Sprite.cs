namespace Engine;

/// <summary>A picture with its middle as pivot. <see cref="Border"/> keeps its corners when it is stretched: left, bottom, right, top in pixels.</summary>
public class Sprite : EngineObject
{
    private Texture? texture;

    public Sprite(Texture texture, float pixelsPerUnit = 100)
    {
        (this.texture, PixelsPerUnit, Name) = (texture, pixelsPerUnit, texture.Name);
    }

    /// <summary>For pictures that are drawn when somebody asks for them.</summary>
    private protected Sprite() => PixelsPerUnit = 100;

    public Texture Texture => texture ??= MakeTexture();
    public float PixelsPerUnit { get; }
    public Vector4 Border { get; init; }

    /// <summary>How far shadows and edges reach beyond the rectangle that the picture fills: left, bottom, right, top in pixels.</summary>
    public Vector4 Margin { get; init; }

    /// <summary>Pixels of the texture for each of the picture: large ones are as fine as the window can show.</summary>
    internal float Fineness { get; init; } = 1;

    /// <summary>What it is painted with: pictures of a single colour are white, and all colours share one texture.</summary>
    public virtual Color Ink => Color.White;

    /// <summary>True for one that is painted when it is first shown, until that has been done: nothing is seen of it yet.</summary>
    public virtual bool IsAwaited => false;

    /// <summary>In world units.</summary>
    public virtual Vector2 Size => new Vector2(Texture.Width, Texture.Height) / PixelsPerUnit;

    /// <summary>The same picture for a rectangle of so many pixels: one made of shapes is drawn for it, and so it is crisp.</summary>
    public virtual Sprite At(Vector2 size) => this;

    private protected virtual Texture MakeTexture() => throw new InvalidOperationException($"{this} has no texture.");
}
