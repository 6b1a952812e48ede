using Kvor.Services;

/// <summary>A finger that drags from one place to another, and a few words. It hides while the player tries himself, and comes back when he gives up.</summary>
public abstract class FingerTutorial : Component
{
    [Service] private IInputService input;

    private const float InactivityTimer = 4;
    private const float WordSeconds = 0.8f;

    private Image? tutorialFinger;
    private TutorialAnnouncer? announcer;
    private Tween? tutorialSequence;
    private Tween? comeBack;
    private Func<(Vector2 Start, Vector2 End)>? findWay;

    /// <summary>The part of the way that the finger has behind it.</summary>
    private float progress;

    protected virtual float WordSize => Teaching.WordSize;

    /// <summary>Seconds until the finger is seen in full.</summary>
    protected virtual float FadeIn => 0.5f;

    /// <summary>Seconds from one drag to the next.</summary>
    protected virtual float Pause => 0;

    public void StopTutorial()
    {
        tutorialSequence.Kill();
        comeBack.Kill();
        tutorialFinger.OrNone()?.Owner.Destroy();
        announcer.OrNone()?.Owner.Destroy();
        (tutorialFinger, announcer) = (null, null);
    }

    protected override void Enabled()
    {
        input.OnPointerDown += Input_OnPointerDown;
        input.OnPointerUp += Input_OnPointerUp;
    }

    protected override void Disabled()
    {
        input.OnPointerDown -= Input_OnPointerDown;
        input.OnPointerUp -= Input_OnPointerUp;
        StopTutorial();
    }

    /// <summary>The camera may still be on its way.</summary>
    protected override void LateUpdate() => Follow();

    /// <param name="way">From where to where it drags, on the canvas. It is asked in each frame.</param>
    /// <returns>False where there is no canvas to show it on.</returns>
    protected bool TryPlay(Func<(Vector2 Start, Vector2 End)> way, string? words = null)
    {
        if (GameManager.InstanceIfExist?.GuiRoot?.Transform is not { } canvas)
            return false;
        tutorialFinger = Teaching.GiveHand(canvas);
        if (words is not null)
            announcer = Teaching.Say(words, Get<LevelSegmentBase>(), canvas, WordSeconds, WordSize);
        findWay = way;
        CreateAnimSequence();
        // Whoever has a hose in his hand before he is shown one needs no other hand over it.
        if (input.IsDraggingHose)
            SetTutorialPausedState(true);
        return true;
    }

    private void Input_OnPointerDown(PointerEvent pointer)
    {
        comeBack.Kill();
        SetTutorialPausedState(true);
    }

    private void Input_OnPointerUp(PointerEvent pointer)
    {
        comeBack.Kill();
        comeBack = Tween.After(InactivityTimer, () => SetTutorialPausedState(false)).EndsWith(this);
    }

    public void SetTutorialPausedState(bool isPaused)
    {
        if (tutorialFinger is null)
            return;
        if (isPaused)
            tutorialSequence.Rewind();
        else
            tutorialSequence.Play();
        tutorialFinger.Owner.IsActive = !isPaused;
        announcer?.SetPauseState(isPaused);
    }

    private void CreateAnimSequence()
    {
        var finger = tutorialFinger!;
        finger.Transform.LocalScale = new Vector3(1.5f);
        finger.Color = finger.Color.WithAlpha(0);
        progress = 0;
        Follow();
        tutorialSequence = finger
            .ScaleTo(1, 0.4f, Ease.OutQuad)
            .With(finger.FadeTo(1, FadeIn))
            .Then(Tween.To(this, static hint => hint.progress, static (hint, progress) => hint.progress = progress, 1, 1.2f, Ease.InOutSine))
            .Then(finger.FadeTo(0, 0.3f))
            .Wait(Pause)
            .Loops()
            .EndsWith(finger);
    }

    private void Follow()
    {
        if (!tutorialFinger.Exists())
            return;
        var (start, end) = findWay!();
        ((CanvasRect)tutorialFinger.Transform).AnchoredPosition = Vector2.Lerp(start, end, progress);
    }
}
