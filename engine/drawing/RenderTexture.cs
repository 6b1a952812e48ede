namespace Engine;

/// <summary>A texture that a camera draws into. It has a depth buffer of its own, and is clear until a camera has drawn.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>Holds sums far above 1, at half of its size: for pictures that a shader reads, such as loose liquid. Say so before it is first drawn.</summary>
    public bool HoldsSums { get; init; }

    /// <summary>Nothing was drawn into it yet, and until then nothing of it is seen.</summary>
    public bool IsAwaited { get; internal set; }

    /// <summary>A copy of the window: that one's rows run from below.</summary>
    internal bool IsUpsideDown { get; set; }

    /// <summary>Where there are sums, once a camera has drawn them: whoever reads them need not look elsewhere.</summary>
    internal PaintedCells? Painted { get; set; }
}
