using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Covers the whole picture while what lies below changes: with a veil, or with a wave that washes over it.</summary>
public sealed class CustomFade : FadeComponent
{
    public enum FadeType
    {
        None = 0,
        DefaultFade = 1,
        WaveFade = 2,
    }

    private const float WaveSeconds = 0.6f;

    /// <summary>The wave stays above the picture for so long, in case the next one comes.</summary>
    private const float RestSeconds = 0.5f;

    /// <summary>So far below the picture the wave rests, and so far above it leaves.</summary>
    private const float Beyond = 1000;

    /// <summary>The wave: it reaches over the whole window.</summary>
    [Authored] private CanvasRect fadeObject;
    [Authored] private Curve customFadeInCurve;
    [Authored] private Curve customFadeOutCurve;

    private readonly List<Action> waiting = [];
    private Tween? waveFadeInTween;
    private bool isWave;
    private bool isCovered;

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

    /// <summary>The next fade out leaves as this one has come.</summary>
    public void FadeIn(FadeType fadeType, Action? callback)
    {
        // Somebody pressed again while it still covers: both are served by the same cover.
        if (waveFadeInTween.IsActive)
        {
            if (callback is not null)
                waiting.Add(callback);
            return;
        }
        isWave = fadeType != FadeType.DefaultFade;
        isCovered = true;
        if (isWave)
            Wash(callback);
        else
            DoFade(1, customFadeInCurve, callback);
    }

    public void FadeOut(FadeType fadeType, Action? callback)
    {
        if (!isCovered)
        {
            callback?.Invoke();
            return;
        }
        isCovered = false;
        if (isWave)
            Leave(callback);
        else
            DoFade(0, customFadeOutCurve, callback);
    }

    public void FadeInOut(FadeType fadeType, Action? inCallback, Action? outCallback) =>
        FadeIn(fadeType, () =>
        {
            inCallback?.Invoke();
            FadeOut(fadeType, outCallback);
        });

    protected override void Created() => Instance = this;

    protected override void Started()
    {
        base.Started();
        Park();
    }

    private void Wash(Action? callback)
    {
        Tweens.Kill(fadeObject);
        fadeObject.Owner.IsActive = true;
        PutWave(-ShiftY);
        Image.TakesPointer = true;
        waveFadeInTween = fadeObject
            .SlideYTo(0, WaveSeconds, Ease.OutSine)
            .Unscaled()
            .OnComplete(() =>
            {
                waveFadeInTween = null;
                callback?.Invoke();
                for (int i = 0; i < waiting.Count; i++)
                    waiting[i]();
                waiting.Clear();
            });
    }

    private void Leave(Action? callback) =>
        fadeObject
            .SlideYTo(ShiftY, WaveSeconds, Ease.InSine)
            .OnComplete(() =>
            {
                Image.TakesPointer = false;
                callback?.Invoke();
            })
            .Wait(RestSeconds)
            .Then(Park)
            .For(fadeObject)
            .Unscaled();

    private void Park()
    {
        PutWave(-ShiftY);
        fadeObject.Owner.IsActive = false;
    }

    private void PutWave(float y) => fadeObject.AnchoredPosition = fadeObject.AnchoredPosition with { Y = y };
}
