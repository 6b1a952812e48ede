using Kvor.Services;
using Quellan.Pipes;

/// <summary>A finger that shows how a hose is plugged in, sand is dug, or mud wiped away. It hides while the player tries himself, and comes back when he gives up.</summary>
public sealed class TutorialController : Component
{
    [Service] private IInputService input;

    private const float InactivityTimer = 4;
    private const float WordSeconds = 0.8f;

    /// <summary>Where it wipes mud away.</summary>
    [Authored]
    private Transform? fromPos;

    [Authored]
    private Transform? toPos;

    private Image? tutorialFinger;
    private TutorialAnnouncer? announcer;
    private Tween? tutorialSequence;
    private Tween? comeBack;

    /// <returns>False where there is no hose to show.</returns>
    public bool TryPlayTutorial(List<Pipe> pipes, BaseConnector initialConnector)
    {
        if (!TutorialCalculator.TryCalculatePathPoints(pipes, initialConnector, out var start, out var end))
            return false;
        return TryPlay(start, end, "Drag\nto connect");
    }

    /// <param name="start">In the world, as the end.</param>
    public void PlaySandTutorial(Vector3 start, Vector3 end) =>
        TryPlay(TutorialCalculator.ToCanvas(start), TutorialCalculator.ToCanvas(end), "drag to dig");

    public void PlayMudTutorial()
    {
        if (fromPos is not null && toPos is not null)
            TryPlay(TutorialCalculator.ToCanvas(fromPos.Position), TutorialCalculator.ToCanvas(toPos.Position));
    }

    private bool TryPlay(Vector2 start, Vector2 end, string? words = null)
    {
        if (GameManager.InstanceIfExist?.GuiRoot?.Transform is not { } canvas)
            return false;
        tutorialFinger = Teaching.GiveHand(canvas);
        if (words is not null)
            announcer = Teaching.Say(words, Get<LevelSegmentBase>(), canvas, WordSeconds);
        CreateAnimSequence(start, end);
        // Whoever has a hose in his hand before he is shown one needs no other hand over it.
        if (input.IsDraggingHose)
            SetTutorialPausedState(true);
        return true;
    }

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

    private void SetTutorialPausedState(bool isPaused)
    {
        if (tutorialFinger is null)
            return;
        if (isPaused)
            tutorialSequence.Rewind();
        else
            tutorialSequence.Play();
        tutorialFinger.Owner.IsActive = !isPaused;
        announcer?.Owner.IsActive = !isPaused;
    }

    private void CreateAnimSequence(Vector2 startPoint, Vector2 endPoint)
    {
        var finger = tutorialFinger!;
        var rect = (CanvasRect)finger.Transform;
        rect.AnchoredPosition = startPoint;
        rect.LocalScale = new Vector3(1.5f);
        finger.Color = finger.Color.WithAlpha(0);
        tutorialSequence = finger
            .ScaleTo(1, 0.4f, Ease.OutQuad)
            .With(finger.FadeTo(1, 0.5f))
            .Then(rect.SlideTo(endPoint, 1.2f, Ease.InOutSine))
            .Then(finger.FadeTo(0, 0.3f))
            .Loops()
            .EndsWith(finger);
    }
}
