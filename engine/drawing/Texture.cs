namespace Engine;

/// <summary>A picture in memory. The graphics device gets it when it is first drawn. Rows run from the top down.</summary>
public class Texture : EngineObject
{
    public Texture(int width, int height, ColorBytes[]? pixels = null) => Take(width, height, pixels);

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Colours with premultiplied alpha. Call <see cref="Changed"/> after writing into them.</summary>
    public ColorBytes[]? Pixels { get; private set; }

    /// <summary>Nobody changes it: once the window has it, its pixels need not stay here, too.</summary>
    internal bool IsFinal { get; init; }

    /// <summary>White, more or less clear: half of its bytes say all.</summary>
    internal bool IsWhite { get; init; }

    /// <summary>Repeats beyond its edges instead of stretching its last pixels.</summary>
    public bool Repeats { get; set; }

    /// <summary>
    /// The number of a picture that others have put on the graphics device; 0 for none. It is drawn instead of the pixels, and stays theirs.
    /// </summary>
    public nint NativeHandle
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    public int Version { get; private set; }

    /// <summary>What the window made of it.</summary>
    internal IDisposable? OnDevice { get; set; }

    public void Changed() => Version++;

    /// <summary>Shows another picture from now on, of whatever size.</summary>
    public void Replace(int width, int height, ColorBytes[] pixels)
    {
        Take(width, height, pixels);
        OnDevice?.Dispose();
        Changed();
    }

    /// <summary>The window has its own copy.</summary>
    internal void Sent()
    {
        if (IsFinal)
            Pixels = null;
    }

    /// <summary>Lets go of the picture. Whoever still holds it sees "none".</summary>
    public void Unload() => Retire();

    private protected override void Release()
    {
        Pixels = null;
        Version++;
    }

    private void Take(int width, int height, ColorBytes[]? pixels)
    {
        if (width <= 0 || height <= 0)
            throw new ArgumentException($"A texture of {width} x {height} pixels cannot be made.");
        if (pixels is not null && pixels.Length != width * height)
            throw new ArgumentException($"{pixels.Length} pixels do not fill {width} x {height}.");
        (Width, Height, Pixels) = (width, height, pixels);
    }
}
