namespace Modules.General;

public static partial class TextureManager
{
    /// <summary>By the number of what is drawn until the picture is there. Loaders report from any thread: lock it.</summary>
    private static readonly Dictionary<nint, Texture> loadingTextures = [];

    /// <summary>Placeholders of our own have numbers below 0, which no graphics device gives out.</summary>
    private static nint lastPlaceholder;

    /// <summary>Answers at once; the picture appears in the texture when it is loaded.</summary>
    public static Texture LoadTextureAsync(
        string imagePath,
        bool doMipMaps = false,
        int preloadWidth = PlaceholderSize,
        int preloadHeight = PlaceholderSize
    )
    {
        Initialize();
        if (externalLoader is not { } loader)
            return LoadTextureInternalAsync(imagePath, preloadWidth, preloadHeight);
        var info = loader.GetInfo(imagePath);
        if (!info.exist)
            return Black();
        // Under the lock from the first, or a quick loader reports a picture that nobody waits for yet.
        lock (loadingTextures)
        {
            nint handle = loader.LoadTextureAsync(imagePath, doMipMaps);
            return handle == 0 ? Black() : loadingTextures[handle] = new Texture(info.width, info.height) { NativeHandle = handle };
        }
    }

    /// <summary>Frees what the loader holds, and waits no longer for the picture. The texture itself stays.</summary>
    public static void UnloadTexture(Texture? texture)
    {
        if (!texture.Exists())
            return;
        lock (loadingTextures)
        {
            foreach (var (handle, waiting) in loadingTextures)
                if (waiting == texture)
                    loadingTextures.Remove(handle);
            if (texture.NativeHandle == 0)
                return;
            externalLoader?.ReleaseTexture(texture.NativeHandle);
            texture.NativeHandle = 0;
        }
    }

    public static void OnTextureLoad(nint textureID, nint newTexturePointer)
    {
        lock (loadingTextures)
            if (newTexturePointer != 0 && loadingTextures.Remove(textureID, out var texture) && texture.Exists())
                texture.NativeHandle = newTexturePointer;
    }

    /// <summary>The texture keeps what it shows.</summary>
    public static void OnTextureFail(nint textureID, nint newTexturePointer)
    {
        lock (loadingTextures)
            loadingTextures.Remove(textureID);
    }

    private static Texture LoadTextureInternalAsync(string imagePath, int width, int height)
    {
        var texture = Black(width, height);
        nint handle;
        lock (loadingTextures)
            loadingTextures[handle = --lastPlaceholder] = texture;
        var file = new AssetStreaming(imagePath);
        file.GetWWWAsync(read =>
        {
            bool isWanted;
            lock (loadingTextures)
                isWanted = loadingTextures.Remove(handle);
            if (isWanted && read is not null && texture.Exists())
                Show(texture, read.Bytes);
            file.Unload();
        });
        return texture;
    }
}
