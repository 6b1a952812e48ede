using Raylib_cs;

namespace Engine;

/// <summary>Which texture hangs on which unit of the device.</summary>
internal static class TextureUnits
{
    private static readonly uint[] bound = new uint[16];
    private static readonly Texture none = new(1, 1, [new ColorBytes(255, 255, 255)]);
    private static readonly Texture clear = new(1, 1, [default]);

    /// <summary>Without a texture a shader sees one white point, and a clear one while a photograph is not taken yet.</summary>
    public static void Bind(int unit, Texture? texture) =>
        Bind(unit, DeviceTexture.Of(!texture.Exists() ? none : texture is RenderTexture { IsAwaited: true } ? clear : texture).Id);

    public static void Bind(int unit, uint id)
    {
        if (bound[unit] == id)
            return;
        bound[unit] = id;
        Rlgl.ActiveTextureSlot(unit);
        Rlgl.EnableTexture(id);
        Rlgl.ActiveTextureSlot(0);
    }

    /// <summary>Making or changing a texture takes the first unit away from whoever had it.</summary>
    public static void Restore() => Rlgl.EnableTexture(bound[0]);

    /// <summary>Others have used the device meanwhile.</summary>
    public static void Forget() => Array.Clear(bound);
}
