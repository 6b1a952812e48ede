namespace Modules.CrossPromo;

/// <summary>Shows a promotion's page and hears the two things that it may say.</summary>
public sealed class AdWebView
{
    public const string ClosePath = "close";
    public const string OpenPath = "open";

    private const string ViewPath = "WebView/AdWebView";
    private const float FadeSeconds = 0.1f;

    private WebView? cachedWebView;
    private Action? cachedShowCompletionHandler;
    private bool isShowReady;

    /// <summary>To be shown as soon as the page is there.</summary>
    private bool isShowInvoked;

    public event Action? OnErrorReceived;
    public event Action? OnClosedWebView;
    public event Action? OnOpenStore;

    /// <param name="reference">The page covers it.</param>
    public void Create(CanvasRect reference)
    {
        if (cachedWebView is not null)
            return;
        var template = Assets.Load<WebView>(ViewPath) ?? throw new InvalidOperationException($"There is no template {ViewPath}.");
        var view = cachedWebView = template.Copy(reference);
        ((CanvasRect)view.Transform).Fill();
        view.OnMessageReceived += View_MessageReceived;
        view.OnPageStarted += View_PageStarted;
        view.OnPageFinished += View_PageFinished;
        view.OnPageErrorReceived += View_PageErrorReceived;
        view.OnShouldClose += View_ShouldClose;
    }

    public void LoadFromFile(string path)
    {
        if (path.Length > 0)
            cachedWebView?.Load("file://" + path);
    }

    public void Show(Action? completion)
    {
        if (isShowReady)
            cachedWebView?.Show(FadeSeconds, completion);
        else
            (isShowInvoked, cachedShowCompletionHandler) = (true, completion);
    }

    public void Hide(Action? completion) => cachedWebView?.Hide(FadeSeconds, completion);

    public void DestroyWebView()
    {
        if (cachedWebView is { } view)
        {
            isShowReady = isShowInvoked = false;
            view.StopLoading();
            view.OnMessageReceived -= View_MessageReceived;
            view.OnPageStarted -= View_PageStarted;
            view.OnPageFinished -= View_PageFinished;
            view.OnPageErrorReceived -= View_PageErrorReceived;
            view.OnShouldClose -= View_ShouldClose;
            if (view.Exists())
                view.Owner.Destroy();
        }
        (cachedShowCompletionHandler, cachedWebView) = (null, null);
    }

    private void View_MessageReceived(WebView view, WebViewMessage message)
    {
        Log($"{view} MessageReceived:");
        Log($"RawMessage: {message.RawMessage}");
        Log($"Scheme: {message.Scheme}");
        Log($"Path: {message.Path}");
        foreach (var arg in message.Args)
            Log($"Arg: {arg}");
        if (message.Path == ClosePath)
            OnClosedWebView.Raise();
        else if (message.Path == OpenPath)
            OnOpenStore.Raise();
    }

    private void View_PageStarted(WebView view, string url) => Log($"{view} OnPageStarted: {url}");

    private void View_PageFinished(WebView view, int code, string url)
    {
        Log($"{view} OnPageFinished [{code}]: {url}");
        isShowReady = true;
        if (isShowInvoked)
            Show(cachedShowCompletionHandler);
    }

    private void View_PageErrorReceived(WebView view, int code, string message)
    {
        Log($"{view} OnPageErrorReceived [{code}]: {message}");
        OnErrorReceived.Raise();
        DestroyWebView();
    }

    private bool View_ShouldClose(WebView view)
    {
        Log($"{view} OnShouldClose");
        return true;
    }

    private static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.WebView, message);
}
