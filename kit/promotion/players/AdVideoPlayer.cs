namespace Modules.CrossPromo;

/// <summary>Plays a promotion's film into a picture of the interface.</summary>
public sealed class AdVideoPlayer : Component
{
    // Where the template names none, they stand on the same object.
    [Authored] private FilmPlayer? videoPlayer;
    [Authored] private RawImage? outputImage;
    [Authored] private AspectFitter? aspectRatioFitter;

    /// <summary>To be played as soon as it is prepared.</summary>
    private bool isPlayInvoked;

    public event Action<AdVideoPlayer>? LoopPointReached;
    public event Action<AdVideoPlayer>? PrepareCompleted;
    public event Action<AdVideoPlayer, string>? ErrorReceived;
    public event Action? VideoPlayStarted;
    public event Action? VideoPlayPaused;
    public event Action? VideoPlayStopped;

    /// <summary>Some film has reached its end.</summary>
    public bool IsWatched { get; private set; }

    public bool IsPlaying => Player.IsPlaying;

    public bool IsReady => Player.IsPrepared;

    /// <summary>From 0 to 1.</summary>
    public float Progress => IsReady ? (float)Player.Picture / Player.Count : 0;

    private FilmPlayer Player => videoPlayer ??= Required<FilmPlayer>();

    private RawImage Output => outputImage ??= Required<RawImage>();

    private AspectFitter Fitter => aspectRatioFitter ??= Required<AspectFitter>();

    public void OpenUrl(string? url)
    {
        Stop();
        Log($"OpenUrl: {url}");
        Player.Prepare(url ?? "");
    }

    public void Play()
    {
        if (IsPlaying)
            return;
        if (!IsReady)
        {
            isPlayInvoked = true;
            return;
        }
        Output.IsEnabled = true;
        Player.Play();
        Log("PLAY");
        VideoPlayStarted.Raise();
    }

    public void Pause()
    {
        Player.Pause();
        Log("PAUSE");
        VideoPlayPaused.Raise();
    }

    public void Stop()
    {
        isPlayInvoked = false;
        Output.IsEnabled = false;
        Player.Stop();
        Log("STOP");
        VideoPlayStopped.Raise();
    }

    protected override void Enabled()
    {
        Player.Prepared += Player_Prepared;
        Player.Failed += Player_Failed;
        Player.Ended += Player_Ended;
    }

    protected override void Disabled()
    {
        Player.Prepared -= Player_Prepared;
        Player.Failed -= Player_Failed;
        Player.Ended -= Player_Ended;
    }

    protected override void Destroyed() => Stop();

    private void Player_Prepared()
    {
        var picture = Player.Texture!;
        Log($"OnVideoPrepareCompleted: resolution {picture.Width}x{picture.Height}");
        Output.Texture = picture;
        Fitter.Ratio = (float)picture.Width / picture.Height;
        if (isPlayInvoked)
            Play();
        PrepareCompleted.Raise(this);
    }

    private void Player_Failed(string message)
    {
        Log($"OnErrorReceived: {message}");
        Stop();
        ErrorReceived.Raise(this, message);
    }

    private void Player_Ended()
    {
        IsWatched = true;
        LoopPointReached.Raise(this);
    }

    private T Required<T>()
        where T : Component => Get<T>() ?? throw new InvalidOperationException($"{this} plays films and has no {typeof(T).Name}.");

    private static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.VideoPlayer, message);
}
