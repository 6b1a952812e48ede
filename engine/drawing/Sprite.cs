namespace Engine;

/// <summary>A picture with its middle as pivot. <see cref="Border"/> keeps its corners when it is stretched: left, bottom, right, top in pixels.</summary>
public sealed class Sprite : EngineObject
{
    public Sprite(Texture texture, float pixelsPerUnit = 100)
    {
        (Texture, PixelsPerUnit, Name) = (texture, pixelsPerUnit, texture.Name);
    }

    public Texture Texture { get; }
    public float PixelsPerUnit { get; }
    public Vector4 Border { get; init; }

    /// <summary>In world units.</summary>
    public Vector2 Size => new Vector2(Texture.Width, Texture.Height) / PixelsPerUnit;
}
