/// <summary>A hand that taps a thing, and a few words, until the player has done it himself.</summary>
public sealed class TapHint : Component
{
    private const float BounceSize = 1.15f;
    private const float BounceSeconds = 0.5f;

    private Image? hand;
    private TutorialAnnouncer? announcer;
    private float height;

    /// <param name="at">How far above the thing's middle it is taken hold of.</param>
    public void Show(string words, float at = 0)
    {
        height = at;
        if (hand is not null || GameManager.InstanceIfExist?.GuiRoot?.Transform is not { } canvas)
            return;
        hand = Teaching.GiveHand(canvas);
        hand.Tap(BounceSize, BounceSeconds);
        Follow();
        // One word is enough, however many there are to tap.
        if (canvas.GetBelow<TutorialAnnouncer>() is null)
            announcer = Teaching.Say(words, GetAbove<LevelSegmentBase>(), canvas, BounceSeconds);
    }

    /// <summary>He knows now, and needs no hand at the others either.</summary>
    public static void EndAll(Component thing)
    {
        var hints = new List<TapHint>();
        thing.GetAbove<LevelSegmentBase>()?.GetBelow(hints);
        foreach (var hint in hints)
            hint.End();
    }

    private void End()
    {
        hand.OrNone()?.Owner.Destroy();
        announcer.OrNone()?.Owner.Destroy();
        (hand, announcer) = (null, null);
    }

    /// <summary>The camera may still be on its way.</summary>
    protected override void LateUpdate() => Follow();

    protected override void Disabled() => End();

    private void Follow()
    {
        if (hand.Exists())
            ((CanvasRect)hand.Transform).AnchoredPosition = TutorialCalculator.ToCanvas(Transform.Position + Transform.Up * height);
    }
}
