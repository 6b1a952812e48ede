using Kvor.Services;

/// <summary>What shows a player something, in a level and in the town: a hand, and a few words that pulse with it.</summary>
public static class Teaching
{
    public const float WordSize = 65;

    public static Image GiveHand(Transform canvas) => Assets.Load<Image>(Paths.Tutorial.TutorialFingerPath)!.Copy(canvas);

    /// <summary>It taps until it is destroyed.</summary>
    public static void Tap(this Image hand, float size, float seconds) =>
        hand.ScaleTo(size, seconds, Ease.OutCubic).Then(hand.ScaleTo(1, seconds, Ease.InCubic)).Loops().Unscaled().EndsWith(hand);

    public static TutorialAnnouncer Say(string words, Transform canvas, float pulseSeconds, float size = WordSize)
    {
        var announcer = Assets.Load<TutorialAnnouncer>(Paths.Tutorial.TutorialAnnouncerPath)!.Copy(canvas);
        announcer.Initialize(words, 0, size, pulseSeconds);
        return announcer;
    }

    /// <summary>At the place that a level keeps for words; without one nothing is said.</summary>
    public static TutorialAnnouncer? Say(string words, LevelSegmentBase? segment, Transform canvas, float pulseSeconds, float size = WordSize)
    {
        if (segment?.TutorialTextRoot is not { } place)
            return null;
        var announcer = Say(words, canvas, pulseSeconds, size);
        ((CanvasRect)announcer.Transform).AnchoredPosition = TutorialCalculator.ToCanvas(place.Position);
        return announcer;
    }
}
