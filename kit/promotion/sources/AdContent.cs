namespace Modules.CrossPromo;

/// <summary>A promotion whose files are on the disk. They stay there until it is disposed.</summary>
public interface IAdContent<out T> : IDisposable
    where T : ICrossPromoAdData
{
    T AdData { get; }

    void AddImpressionCallback(Action<AdImpressionResult> callback);

    /// <summary>Tells how it was received, once.</summary>
    void SetImpressionResult(AdImpressionResult result);
}

/// <summary>What all contents share.</summary>
public abstract class CommonAdContent<T> : IAdContent<T>
    where T : ICrossPromoAdData
{
    private readonly IContentFileDescriptor?[] files;
    private Action<AdImpressionResult>? impressionCallback;
    private bool isDisposed;

    protected CommonAdContent(T adData, params IContentFileDescriptor?[] files)
    {
        (AdData, this.files) = (adData, files);
        foreach (var file in files)
            file?.RetainReference();
    }

    public T AdData { get; }

    /// <summary>Where it is shown.</summary>
    public string Placement { get; set; } = "";

    public void AddImpressionCallback(Action<AdImpressionResult> callback) => impressionCallback += callback;

    public void SetImpressionResult(AdImpressionResult result)
    {
        var callback = impressionCallback;
        impressionCallback = null;
        // Whoever fails to hear of it must not leave the promotion on the screen.
        callback.Raise(result, this);
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        isDisposed = true;
        impressionCallback = null;
        foreach (var file in files)
            file?.ReleaseReference();
        GC.SuppressFinalize(this);
    }
}

/// <summary>A film, a page to play with and a picture; any of them may be missing.</summary>
public sealed class InterstitialAdContent(IInterstitialAdData adData, IContentFileDescriptor? videoFile, IContentFileDescriptor? playableAdFile, IContentFileDescriptor? imageFile)
    : CommonAdContent<IInterstitialAdData>(adData, videoFile, playableAdFile, imageFile)
{
    public IContentFileDescriptor? VideoFile => videoFile;

    public IContentFileDescriptor? PlayableAdFile => playableAdFile;

    public IContentFileDescriptor? ImageFile => imageFile;
}

/// <summary>One film.</summary>
public sealed class InGameVideoAdContent(IInGameVideoAdData adData, IContentFileDescriptor videoFile) : CommonAdContent<IInGameVideoAdData>(adData, videoFile)
{
    public IContentFileDescriptor VideoFile => videoFile;
}
