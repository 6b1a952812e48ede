namespace Modules.General;

/// <summary>
/// Textures out of streamed pictures: at once, or with a placeholder whose content arrives later. A loader of the system's own can take over the work.
/// </summary>
public static partial class TextureManager
{
    private const int PlaceholderSize = 4;

    private static ITextureLoader? externalLoader;
    private static bool initialized;

    static TextureManager() => Runtime.AlsoReset(Forget);

    /// <summary>What a loader knows of a picture before it loads it.</summary>
    public readonly record struct TextureInfo(bool exist, int width, int height);

    public static void RegisterLoader(ITextureLoader? newLoader)
    {
        if (newLoader is null)
            return;
        if (initialized)
            externalLoader?.Deinit();
        externalLoader = newLoader;
        initialized = false;
    }

    /// <summary>Runs by itself before the first picture, and again after a loader was registered.</summary>
    public static void Initialize()
    {
        if (initialized)
            return;
        externalLoader?.Init(OnTextureLoad, OnTextureFail);
        initialized = true;
    }

    /// <summary>A small black one where the picture does not load.</summary>
    /// <param name="doMipMaps">For a loader of the system's own. All other textures have smaller editions of themselves anyway.</param>
    public static Texture LoadTexture(string imagePath, bool doMipMaps = false)
    {
        Initialize();
        if (externalLoader is { } loader)
        {
            var info = loader.GetInfo(imagePath);
            nint handle = info.exist ? loader.LoadTexture(imagePath, doMipMaps) : 0;
            return handle == 0 ? Black() : new Texture(info.width, info.height) { NativeHandle = handle };
        }
        var texture = Black();
        using var file = new AssetStreaming(imagePath);
        if (file.GetWWW() is { } read)
            Show(texture, read.Bytes);
        return texture;
    }

    /// <summary>A picture file of this machine; nothing where it is none.</summary>
    public static Texture? LoadTextureEditor(string imagePath, bool doMipMaps = false)
    {
        if (!File.Exists(imagePath))
        {
            CustomDebug.LogError($"File <{imagePath}> does not exist");
            CustomDebug.LogError("Image bytes is null");
            return null;
        }
        var texture = Black();
        return Show(texture, File.ReadAllBytes(imagePath)) ? texture : null;
    }

    private static Texture Black(int width = PlaceholderSize, int height = PlaceholderSize) =>
        new(width, height, new ColorBytes[width * height].FillWith(new ColorBytes(0, 0, 0)));

    private static bool Show(Texture texture, byte[] file)
    {
        if (PictureFile.Read(file) is not { Pixels: { } pixels } picture)
        {
            CustomDebug.Log("Can't load image");
            return false;
        }
        texture.Replace(picture.Width, picture.Height, pixels);
        return true;
    }

    private static void Forget()
    {
        (externalLoader, initialized) = (null, false);
        lock (loadingTextures)
            loadingTextures.Clear();
    }
}
