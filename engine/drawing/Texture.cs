namespace Engine;

/// <summary>A picture in memory; the window's half is made from it when it is first drawn. Rows run from the top down.</summary>
public class Texture : EngineObject
{
    public Texture(int width, int height, ColorBytes[]? pixels = null)
    {
        if (width <= 0 || height <= 0)
            throw new ArgumentException($"A texture of {width} x {height} pixels cannot be made.");
        if (pixels is not null && pixels.Length != width * height)
            throw new ArgumentException($"{pixels.Length} pixels do not fill {width} x {height}.");
        (Width, Height, Pixels) = (width, height, pixels);
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Colours with premultiplied alpha. Call <see cref="Changed"/> after writing into them.</summary>
    public ColorBytes[]? Pixels { get; private set; }

    /// <summary>Repeats beyond its edges instead of stretching its last pixels.</summary>
    public bool Repeats { get; set; }

    public int Version { get; private set; }

    /// <summary>What the window made of it.</summary>
    internal IDisposable? OnDevice { get; set; }

    public void Changed() => Version++;

    /// <summary>Lets go of the picture. Whoever still holds it sees "none".</summary>
    public void Unload() => Retire();

    private protected override void Release()
    {
        Pixels = null;
        Version++;
    }
}
