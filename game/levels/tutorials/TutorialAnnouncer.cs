/// <summary>A few words that pulse until the player has understood.</summary>
public sealed class TutorialAnnouncer : Component
{
    private const float Swelling = 1.18f;

    [Authored] private Label lable;

    private Tween? announcerSequence;

    public void Initialize(string text, float delay, float maxTextSize, float bounceTime)
    {
        (lable.Text, lable.Size, lable.Color) = (text.ToUpperInvariant(), maxTextSize, lable.Color.WithAlpha(0));
        lable.FadeTo(1, 0.5f).Unscaled().EndsWith(this);
        announcerSequence = lable
            .ScaleTo(Swelling, bounceTime, Ease.OutSine)
            .Then(lable.ScaleTo(1, bounceTime, Ease.InSine))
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
