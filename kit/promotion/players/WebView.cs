namespace Modules.CrossPromo;

/// <summary>What a page says to the game: an address like "uniwebview://open?from=button".</summary>
public sealed record WebViewMessage(string RawMessage, string Scheme, string Path, IReadOnlyDictionary<string, string> Args)
{
    /// <summary>Nothing where the address leads to another page.</summary>
    public static WebViewMessage? Parse(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is "http" or "https" or "file" or "javascript" or "data")
            return null;
        var args = new Dictionary<string, string>();
        foreach (string pair in uri.Query.TrimStart('?').Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = pair.Split('=', 2);
            args[Uri.UnescapeDataString(parts[0])] = parts.Length > 1 ? Uri.UnescapeDataString(parts[1]) : "";
        }
        return new WebViewMessage(address, uri.Scheme, uri.Host.Length > 0 ? uri.Host : uri.AbsolutePath.Trim('/'), args);
    }
}

/// <summary>
/// Stands in for a browser inside the window. It runs nothing that a page brings along: it shows the page's picture and title,
/// and two buttons that say what the page itself would say.
/// </summary>
public sealed class WebView : Component
{
    private const int Fine = 200;
    private const int Unreadable = -1;

    [Authored] private CanvasGroup group;
    [Authored] private RawImage picture;
    [Authored] private AspectFitter pictureFitter;
    [Authored] private Label title;
    [Authored] private Button closeButton;
    [Authored] private Button openButton;
    [Authored] private Label openText;

    /// <summary>Where the page has no words of its own.</summary>
    [Authored] private string openWords = "GET IT";

    private Task<PageFile>? reading;
    private string address = "";
    private string openAddress = "";

    public event Action<WebView, WebViewMessage>? OnMessageReceived;
    public event Action<WebView, string>? OnPageStarted;
    public event Action<WebView, int, string>? OnPageFinished;
    public event Action<WebView, int, string>? OnPageErrorReceived;

    /// <summary>Whoever answers false keeps it open.</summary>
    public event Func<WebView, bool>? OnShouldClose;

    public void Load(string url)
    {
        const string Scheme = "file://";
        address = url;
        OnPageStarted.Raise(this, url);
        string path = url.StartsWith(Scheme, StringComparison.Ordinal) ? url[Scheme.Length..] : url;
        reading = Beside.Run(() => PageFile.Read(path));
    }

    public void Show(float seconds, Action? completion)
    {
        group.Owner.IsActive = true;
        group.FadeTo(1, seconds).Unscaled().OnComplete(() => completion?.Invoke());
    }

    public void Hide(float seconds, Action? completion) =>
        group
            .FadeTo(0, seconds)
            .Unscaled()
            .OnComplete(() =>
            {
                group.Owner.IsActive = false;
                completion?.Invoke();
            });

    public void StopLoading() => reading = null;

    protected override void Created()
    {
        group.Alpha = 0;
        // Nobody may press what he does not see.
        group.Owner.IsActive = false;
        closeButton.Clicked += Close;
        openButton.Clicked += () => Send(openAddress);
    }

    protected override void Update()
    {
        if (group.Owner.IsActive && Keys.WasPressed(Key.Escape))
            Close();
        if (reading is not { IsCompleted: true } read)
            return;
        reading = null;
        if (read.IsCompletedSuccessfully)
            Show(read.Result);
        else
            OnPageErrorReceived.Raise(this, Unreadable, read.Exception!.InnerException!.Message);
    }

    protected override void Destroyed() => picture.Texture?.Unload();

    private void Show(PageFile page)
    {
        title.Text = page.Title;
        picture.Texture = page.Picture;
        picture.IsEnabled = page.Picture is not null;
        if (page.Picture is { } shown)
            pictureFitter.Ratio = (float)shown.Width / shown.Height;
        var (link, words) = page.Links.FirstOrDefault(static one => WebViewMessage.Parse(one.Address)?.Path == AdWebView.OpenPath);
        openAddress = link ?? $"page://{AdWebView.OpenPath}";
        openText.Text = string.IsNullOrEmpty(words) ? openWords : words;
        OnPageFinished.Raise(this, Fine, address);
    }

    private void Close()
    {
        if (OnShouldClose?.Invoke(this) ?? true)
            Send($"page://{AdWebView.ClosePath}");
    }

    private void Send(string message)
    {
        if (WebViewMessage.Parse(message) is { } parsed)
            OnMessageReceived.Raise(this, parsed);
    }
}
