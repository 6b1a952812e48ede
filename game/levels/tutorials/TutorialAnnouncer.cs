/// <summary>A few words that pulse until the player has understood.</summary>
public sealed class TutorialAnnouncer : Component
{
    private const float Swelling = 1.18f;

    [Authored] private Label label;

    private Tween? announcerSequence;

    public void Initialize(string text, float delay, float maxTextSize, float bounceTime)
    {
        (label.Text, label.Size, label.Color) = (text.ToUpperInvariant(), maxTextSize, label.Color.WithAlpha(0));
        label.FadeTo(1, 0.5f).Unscaled().EndsWith(this);
        announcerSequence = label
            .ScaleTo(Swelling, bounceTime, Ease.OutSine)
            .Then(label.ScaleTo(1, bounceTime, Ease.InSine))
            .Loops()
            .Delayed(delay)
            .Unscaled()
            .EndsWith(this);
    }

    /// <summary>Meanwhile nothing is said. It goes on from its beginning.</summary>
    public void SetPauseState(bool isPaused)
    {
        if (isPaused)
            announcerSequence.Rewind();
        else
            announcerSequence.Play();
        Owner.IsActive = !isPaused;
    }

    /// <summary>The words stay, and pulse no more.</summary>
    public void Stop() => announcerSequence.Kill();
}
