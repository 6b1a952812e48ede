namespace Modules.General;

/// <summary>Reads the picture from beside the streamed files, and sizes it as the package says.</summary>
public sealed class SplashHelperAndroid : ISplashHelper
{
    internal const string SplashModeKey = "splash-mode";
    private const string Picture = "res/drawable/static_splash.png";

    public Vector2 SplashSize { get; private set; }

    public Texture? LoadSplash()
    {
        string path = Path.Combine(Path.GetDirectoryName(Path.TrimEndingDirectorySeparator(Folders.StreamedFiles))!, Picture);
        if (!File.Exists(path) || TextureManager.LoadTextureEditor(path) is not { } texture)
            return null;
        int splashType = ZorlAndroidJavaSingletone<Utilities>.CallStatic<int>("UtilitiesGetMetaDataInt", SplashModeKey);
        SplashSize = SplashHelperUtility.CalculateSplashSize(new Vector2(texture.Width, texture.Height), splashType);
        return texture;
    }

    public void UnloadSplash(Texture? texture) { }
}

public static class SplashHelperUtility
{
    /// <param name="splashType">0 shrinks what is larger than the screen, 1 fits into the screen, 2 fills it.</param>
    public static Vector2 CalculateSplashSize(Vector2 textureSize, int splashType)
    {
        float width = textureSize.X / Screen.Width;
        float height = textureSize.Y / Screen.Height;
        return textureSize
            / splashType switch
            {
                0 => Math.Max(Math.Max(width, height), 1),
                1 => Math.Max(width, height),
                2 => Math.Min(width, height),
                _ => throw new NotImplementedException($"Splash type with value {splashType} not implemented!"),
            };
    }
}
