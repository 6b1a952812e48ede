using Raylib_cs;

namespace Engine;

/// <summary>A texture in the memory of the graphics device; for a render texture also the buffer that cameras draw into.</summary>
internal sealed unsafe class DeviceTexture : IDisposable
{
    // OpenGL's own numbers.
    private const int Magnify = 0x2800;
    private const int Reduce = 0x2801;
    private const int WrapAcross = 0x2802;
    private const int WrapDown = 0x2803;
    private const int Linear = 0x2601;
    private const int LinearBetweenMips = 0x2703;
    private const int Repeat = 0x2901;
    private const int ClampToEdge = 0x812F;

    private int version = -1;
    private bool isForeign;

    public uint Id { get; private set; }

    /// <summary>In pixels of its own.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>0 where nothing can be drawn into it.</summary>
    public uint Framebuffer { get; private set; }

    public static DeviceTexture Of(Texture texture)
    {
        if (texture.OnDevice is not DeviceTexture made)
            texture.OnDevice = made = DeviceThings.Keep(texture, new DeviceTexture());
        if (made.version != texture.Version)
        {
            made.Send(texture);
            TextureUnits.Restore();
        }
        return made;
    }

    /// <summary>A picture to draw into that no texture of the game stands for.</summary>
    public static DeviceTexture NewTarget(int width, int height)
    {
        var made = new DeviceTexture { Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1) };
        made.AddFramebuffer(width, height);
        return made;
    }

    /// <summary>The picture was drawn anew.</summary>
    public void Drawn(Texture texture)
    {
        if (texture is RenderTexture { HoldsSums: true })
            return;
        int mips = 0;
        Rlgl.GenTextureMipmaps(Id, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, &mips);
        TextureUnits.Restore();
    }

    public void Dispose()
    {
        if (Framebuffer != 0)
            Rlgl.UnloadFramebuffer(Framebuffer);
        if (Id != 0 && !isForeign)
            Rlgl.UnloadTexture(Id);
        Id = Framebuffer = 0;
        isForeign = false;
    }

    private void Send(Texture texture)
    {
        version = texture.Version;
        if (texture.NativeHandle != 0 || isForeign)
            Dispose();
        if (texture.NativeHandle != 0)
        {
            (Id, Width, Height, isForeign) = ((uint)texture.NativeHandle, texture.Width, texture.Height, true);
            return;
        }
        if (texture is RenderTexture { HoldsSums: var sums })
        {
            (Width, Height) = sums ? (texture.Width / 2, texture.Height / 2) : (texture.Width, texture.Height);
            Id = Rlgl.LoadTexture(null, Width, Height, sums ? PixelFormat.UncompressedR16G16B16A16 : PixelFormat.UncompressedR8G8B8A8, 1);
            Filter(texture, sums ? Linear : LinearBetweenMips);
            AddFramebuffer(Width, Height);
            return;
        }
        fixed (ColorBytes* pixels = texture.Pixels)
        {
            if (Id != 0)
                Rlgl.UpdateTexture(Id, 0, 0, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
            else
                Id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        }
        (Width, Height) = (texture.Width, texture.Height);
        Filter(texture, LinearBetweenMips);
        Drawn(texture);
    }

    private void Filter(Texture texture, int reduce)
    {
        Rlgl.TextureParameters(Id, Magnify, Linear);
        Rlgl.TextureParameters(Id, Reduce, reduce);
        Rlgl.TextureParameters(Id, WrapAcross, texture.Repeats ? Repeat : ClampToEdge);
        Rlgl.TextureParameters(Id, WrapDown, texture.Repeats ? Repeat : ClampToEdge);
    }

    private void AddFramebuffer(int width, int height)
    {
        Framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(Framebuffer, Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        uint depth = Rlgl.LoadTextureDepth(width, height, true);
        Rlgl.FramebufferAttach(Framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }
}
