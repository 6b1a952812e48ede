using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>A texture in the memory of the graphics device; for a render texture also the buffer that cameras draw into.</summary>
internal sealed unsafe partial class DeviceTexture : IDisposable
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
    private const int ReadFrom = 0x8CA8;
    private const int DrawInto = 0x8CA9;
    private const int Colors = 0x4000;

    private int version = -1;
    private bool isForeign;

    public uint Id { get; private set; }

    /// <summary>In pixels of its own.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>0 where nothing can be drawn into it.</summary>
    public uint Framebuffer { get; private set; }

    /// <summary>Nothing behind it is seen.</summary>
    public bool IsOpaque { get; private set; }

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

    /// <summary>The texture holds from now on what this part of a framebuffer shows, pixel for pixel.</summary>
    /// <param name="part">As far from the upper as from the lower edge.</param>
    public static void Keep(RenderTexture texture, uint framebuffer, ScreenArea part)
    {
        var (left, bottom, width, height) = part;
        if (texture.OnDevice is not DeviceTexture copy)
            texture.OnDevice = copy = DeviceThings.Keep(texture, new DeviceTexture());
        if ((copy.Width, copy.Height) != (width, height))
        {
            copy.Free();
            (copy.Id, copy.Width, copy.Height) = (Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1), width, height);
            copy.Filter(texture, Linear);
            copy.AddFramebuffer(width, height, hasDepths: false);
        }
        Rlgl.BindFramebuffer(ReadFrom, framebuffer);
        Rlgl.BindFramebuffer(DrawInto, copy.Framebuffer);
        Rlgl.DisableScissorTest();
        // A driver that refuses to copy its window leaves at least a clean sheet.
        Rlgl.ClearColor(42, 21, 82, 255);
        Rlgl.ClearScreenBuffers();
        CopyFramebuffer(left, bottom, left + width, bottom + height, 0, 0, width, height, Colors);
        // A window's own alpha means nothing.
        Rlgl.ColorMask(false, false, false, true);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        TextureUnits.Restore();
        (copy.version, copy.IsOpaque) = (texture.Version, true);
        (texture.IsAwaited, texture.IsUpsideDown) = (false, true);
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

    /// <summary>A photograph is drawn once: from now on it is as large as it is shown, and needs neither depths nor a buffer.</summary>
    public void Finish(Texture texture)
    {
        var (wide, high) = (Width / 2, Height / 2);
        var all = (ColorBytes*)Rlgl.ReadTexturePixels(Id, Width, Height, PixelFormat.UncompressedR8G8B8A8);
        var half = new ColorBytes[wide * high];
        Halve(all, Width, Height, half);
        Raylib.MemFree(all);
        Free();
        (Width, Height) = (wide, high);
        Load(half);
        Filter(texture, LinearBetweenMips);
        TextureUnits.Restore();
    }

    /// <summary>With all its smaller editions: the device would need shaders of its own to make them.</summary>
    private void Load(ReadOnlySpan<ColorBytes> pixels, bool isWhite = false)
    {
        int mips = 1 + System.Numerics.BitOperations.Log2((uint)Math.Max(Width, Height));
        int all = 0;
        for (int mip = 0; mip < mips; mip++)
            all += Math.Max(1, Width >> mip) * Math.Max(1, Height >> mip);
        var chain = (ColorBytes*)NativeMemory.Alloc((nuint)all, (nuint)sizeof(ColorBytes));
        pixels.CopyTo(new Span<ColorBytes>(chain, all));
        IsOpaque = IsAllOpaque(pixels);
        var from = chain;
        for (int mip = 0; mip < mips - 1; mip++)
        {
            var (wide, high) = (Math.Max(1, Width >> mip), Math.Max(1, Height >> mip));
            var to = from + wide * high;
            Halve(from, wide, high, new Span<ColorBytes>(to, Math.Max(1, wide / 2) * Math.Max(1, high / 2)));
            from = to;
        }
        if (isWhite)
            for (int i = 0; i < all; i++)
                ((ushort*)chain)[i] = (ushort)(chain[i].A * 0x101);
        Id = Rlgl.LoadTexture(chain, Width, Height, isWhite ? PixelFormat.UncompressedGrayAlpha : PixelFormat.UncompressedR8G8B8A8, mips);
        NativeMemory.Free(chain);
    }

    private static bool IsAllOpaque(ReadOnlySpan<ColorBytes> pixels)
    {
        // Most pictures are clear at their first corner.
        foreach (var pixel in pixels)
            if (pixel.A < 255)
                return false;
        return true;
    }

    private static void Halve(ColorBytes* from, int width, int height, Span<ColorBytes> into)
    {
        var (wide, high) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var (right, down) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (int y = 0; y < high; y++)
            for (int x = 0; x < wide; x++)
            {
                var at = from + 2 * y * down + 2 * x * right;
                into[y * wide + x] = GameWindow.Mix(at[0], at[right], at[down], at[down + right]);
            }
    }

    public void Dispose()
    {
        Free();
        // Where its texture is drawn again, there is another window.
        version = -1;
    }

    private void Free()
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
            Free();
        if (texture.NativeHandle != 0)
        {
            (Id, Width, Height, isForeign) = ((uint)texture.NativeHandle, texture.Width, texture.Height, true);
            return;
        }
        if (texture is RenderTexture { HoldsSums: var sums })
        {
            Free();
            (Width, Height) = sums ? (texture.Width / 2, texture.Height / 2) : (texture.Width, texture.Height);
            Id = Rlgl.LoadTexture(null, Width, Height, sums ? PixelFormat.UncompressedR16G16B16A16 : PixelFormat.UncompressedR8G8B8A8, 1);
            Filter(texture, sums ? Linear : LinearBetweenMips);
            AddFramebuffer(Width, Height);
            return;
        }
        (Width, Height) = (texture.Width, texture.Height);
        // A text that changes is sent anew: to make smaller editions of it, the device needs a shader first.
        if ((Id == 0 || texture.IsWhite) && texture.Pixels is { } all)
        {
            Free();
            Load(all, texture.IsWhite);
            texture.Sent();
            Filter(texture, LinearBetweenMips);
            return;
        }
        // Others may come every frame.
        IsOpaque = false;
        fixed (ColorBytes* pixels = texture.Pixels)
        {
            if (Id != 0)
                Rlgl.UpdateTexture(Id, 0, 0, Width, Height, PixelFormat.UncompressedR8G8B8A8, pixels);
            else
                Id = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
        }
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

    private void AddFramebuffer(int width, int height, bool hasDepths = true)
    {
        Framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(Framebuffer, Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (!hasDepths)
            return;
        uint depth = Rlgl.LoadTextureDepth(width, height, true);
        Rlgl.FramebufferAttach(Framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    /// <summary>The library's own door to this one forgets what it takes.</summary>
    [LibraryImport(Rlgl.NativeLibName, EntryPoint = "rlBlitFramebuffer")]
    private static partial void CopyFramebuffer(int left, int bottom, int right, int top, int toLeft, int toBottom, int toRight, int toTop, int what);
}
