namespace Kvor.Gui;

/// <summary>A way to decline that comes a little later than the offer.</summary>
public sealed class NoThanksButton : Component
{
    private const float FadeSeconds = 0.15f;

    [Authored] private float showDelay = 2;
    [Authored] private CanvasGroup noThanksCanvasGroup;
    [Authored] private Button noThanksButton;

    public Button Button => noThanksButton;

    public void AddListener(Action callback) => noThanksButton.Clicked += callback;

    public void RemoveListener(Action callback) => noThanksButton.Clicked -= callback;

    public void SetEnabled(bool isOn) => noThanksButton.IsEnabled = isOn;

    public void SetVisible(bool isVisible)
    {
        Tweens.Kill(noThanksCanvasGroup);
        (noThanksCanvasGroup.Alpha, noThanksCanvasGroup.IsInteractable) = (0, false);
        if (isVisible)
            noThanksCanvasGroup
                .FadeTo(1, FadeSeconds, Ease.Linear)
                .Delayed(showDelay)
                .Unscaled()
                .EndsWith(this)
                .OnComplete(() => noThanksCanvasGroup.IsInteractable = true);
    }

    protected override void Destroyed() => Tweens.Kill(noThanksCanvasGroup);
}
