namespace Modules.General;

// Features that other systems have natively. This one has none of them, and says so.

/// <summary>The system is short of memory.</summary>
public static class ZorlMemoryWarningManager
{
    static ZorlMemoryWarningManager() => Runtime.AlsoReset(static () => OnMemoryWarning = null);

    private static event Action? OnMemoryWarning;

    public static void Initialize() { }

    public static void RegisterMemoryWarning(Action callback) => OnMemoryWarning += callback;

    public static void UnregisterMemoryWarning(Action callback) => OnMemoryWarning -= callback;

    /// <summary>Called by the native side.</summary>
    public static void MemoryWarningCallback() => OnMemoryWarning.Raise();
}

public static class ZorlRatePopupManager
{
    public static bool IsAvalaiblePopUp => false;

    public static void ShowPopUp() { }
}

public static class ZorlSwipeHandlerManager
{
    public static void Update() { }

    public static string PopHistory() => "";
}

public static class ZorlSystemSharingManager
{
    public static void Share(string text, string imagePath, string url) { }

    public static void Share(string text, Texture imageTexture, string url) { }

    public static void Share(string text, byte[] imageBytes, int widthImage, int heightImage, string url) { }
}

public static class ZorlTextureManager
{
    public static void RuntimeInitialize() { }

    /// <summary>A loader that loads nothing; the kit reads its pictures itself.</summary>
    public sealed class ZorlTextureLoader : ITextureLoader
    {
        private static Action<nint, nint>? callbackTextureLoad;
        private static Action<nint, nint>? callbackTextureFail;

        public void Init(Action<nint, nint> callbackLoad, Action<nint, nint> callbackFail) =>
            (callbackTextureLoad, callbackTextureFail) = (callbackLoad, callbackFail);

        public TextureManager.TextureInfo GetInfo(string imagePath) => new(exist: false, width: 0, height: 0);

        public nint LoadTexture(string imagePath, bool doMipMaps) => 0;

        public nint LoadTextureAsync(string imagePath, bool doMipMaps) => 0;

        public void ReleaseTexture(nint texturePointer) { }

        public void Deinit() => (callbackTextureLoad, callbackTextureFail) = (null, null);

        public static void OnTextureLoad(nint textureID, nint newTexturePointer) => callbackTextureLoad?.Invoke(textureID, newTexturePointer);

        public static void OnTextureFail(nint textureID, nint newTexturePointer) => callbackTextureFail?.Invoke(textureID, newTexturePointer);
    }
}
