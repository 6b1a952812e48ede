using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Covers the whole picture while what lies below changes: with the picture itself, pulled up like a blind, or with a wave that washes over it.</summary>
public sealed class CustomFade : FadeComponent
{
    public enum FadeType
    {
        None = 0,
        DefaultFade = 1,
        WaveFade = 2,
    }

    private enum State
    {
        Away,
        Covers,
        Covered,
    }

    private const float WaveSeconds = 0.6f;

    /// <summary>The wave stays above the picture for so long, in case the next one comes.</summary>
    private const float RestSeconds = 0.5f;

    /// <summary>In the middle of the way, when neither a press is answered nor the picture changes.</summary>
    private const float TidyAfter = 0.25f;

    /// <summary>So far below the picture the wave rests, and so far above it leaves.</summary>
    private const float Beyond = 1000;

    /// <summary>The wave: as large as the window, with crest and trough beyond it.</summary>
    [Authored] private CanvasRect fadeObject;

    /// <summary>One of them is in each wave.</summary>
    [Authored] private Transform swimmers;

    /// <summary>What was seen when it began, printed on a blind.</summary>
    [Authored] private CanvasRect blind;
    [Authored] private RawImage print;

    /// <summary>So far somebody lifts it before he lets it snap up.</summary>
    [Authored] private float lift;
    [Authored] private Curve customFadeInCurve;
    [Authored] private Curve customFadeOutCurve;

    private readonly List<Action> waiting = [];
    private State state;
    private bool isWave;
    private int waves;

    static CustomFade() => Runtime.AlsoReset(static () => Instance = null);

    public static CustomFade? Instance { get; private set; }

    private static float ShiftY => Screen.Height + Beyond;

    /// <summary>Without a fade in the scene what was to come under its cover comes at once.</summary>
    public static void Cover(FadeType fadeType, Action? inCallback, Action? outCallback = null)
    {
        if (Instance is { } fade)
        {
            fade.FadeInOut(fadeType, inCallback, outCallback);
            return;
        }
        inCallback?.Invoke();
        outCallback?.Invoke();
    }

    /// <summary>The next fade out leaves as this one has come. Whoever asks while it covers, or has covered, is served by the same cover.</summary>
    public void FadeIn(FadeType fadeType, Action? callback)
    {
        if (state == State.Covered)
        {
            callback?.Invoke();
            return;
        }
        if (callback is not null)
            waiting.Add(callback);
        if (state == State.Covers)
            return;
        state = State.Covers;
        Tween.After(TidyAfter, Runtime.Tidy);
        isWave = fadeType != FadeType.DefaultFade;
        if (isWave)
            Wash();
        else
            Print();
    }

    public void FadeOut(FadeType fadeType, Action? callback)
    {
        if (state != State.Covered)
        {
            callback?.Invoke();
            return;
        }
        state = State.Away;
        if (isWave)
            Leave(callback);
        else
            SnapUp(callback);
    }

    /// <summary>Whoever names no kind gets the blind.</summary>
    public override void FadeIn(Action? callback) => FadeIn(FadeType.DefaultFade, callback);

    public override void FadeOut(Action? callback) => FadeOut(FadeType.DefaultFade, callback);

    public void FadeInOut(FadeType fadeType, Action? inCallback, Action? outCallback) =>
        FadeIn(fadeType, () =>
        {
            // Whatever fails below the cover: the player sees the game again.
            inCallback.Raise(this);
            FadeOut(fadeType, outCallback);
        });

    protected override void Created() => Instance = this;

    protected override void Started()
    {
        base.Started();
        Park();
    }

    /// <summary>The picture is covered: what lies below may change. Whoever is served first uncovers it again, when all have been.</summary>
    private void Serve()
    {
        state = State.Covered;
        Action[] all = [.. waiting];
        waiting.Clear();
        foreach (var change in all)
            change.Raise(this);
        FrameLoop.BeginAnew();
    }

    /// <summary>Nothing has changed yet, and the blind shows the same: only its edge comes into sight.</summary>
    private void Print()
    {
        Tweens.Kill(blind);
        Screen.Keep((RenderTexture)(print.Texture ??= new RenderTexture(Screen.Width, Screen.Height)));
        blind.Owner.IsActive = true;
        (blind.AnchoredPosition, blind.Size) = (default, Screen.Seen.Size);
        blind.SlideYTo(lift, Duration, Ease.OutCubic).Unscaled();
        DoFade(1, customFadeInCurve, Serve);
    }

    private void SnapUp(Action? callback)
    {
        KitServices.SoundManager?.Play("ui_blind");
        // Nobody has drawn a picture meanwhile, and now it would be of the new one.
        if (print.Texture is RenderTexture { IsAwaited: true })
            blind.Owner.IsActive = false;
        blind.SlideYTo(Screen.Seen.Height + lift, Duration, Ease.InQuad).Unscaled().Then(() => blind.Owner.IsActive = false);
        DoFade(0, customFadeOutCurve, callback);
        Image.TakesPointer = false;
    }

    private void Wash()
    {
        Tweens.Kill(fadeObject);
        // A blind that still snaps up would let presses through at its end.
        Tweens.Complete(this);
        fadeObject.Size = Screen.Seen.Size;
        swimmers.Child(waves++ % swimmers.ChildCount).Owner.IsActive = false;
        swimmers.Child(waves % swimmers.ChildCount).Owner.IsActive = true;
        fadeObject.Owner.IsActive = true;
        PutWave(-ShiftY);
        KitServices.SoundManager?.Play("ui_wave");
        Image.TakesPointer = true;
        fadeObject.SlideYTo(0, WaveSeconds, Ease.OutSine).Unscaled().OnComplete(Serve);
    }

    /// <summary>What it has left behind can be touched at once.</summary>
    private void Leave(Action? callback)
    {
        KitServices.SoundManager?.Play("ui_wave_leaves");
        Image.TakesPointer = false;
        fadeObject.SlideYTo(ShiftY, WaveSeconds, Ease.InSine).OnComplete(callback).Wait(RestSeconds).Then(Park).For(fadeObject).Unscaled();
    }

    private void Park()
    {
        PutWave(-ShiftY);
        fadeObject.Owner.IsActive = false;
    }

    private void PutWave(float y) => fadeObject.AnchoredPosition = fadeObject.AnchoredPosition with { Y = y };
}
