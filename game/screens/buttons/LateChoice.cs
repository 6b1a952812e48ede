namespace Kvor.Gui;

/// <summary>The offer first: the way to decline it comes a little later.</summary>
internal static class LateChoice
{
    private const float FadeSeconds = 0.2f;

    /// <summary>It is there no more, and cannot be pressed.</summary>
    public static void Withdraw(this CanvasGroup choice)
    {
        Tweens.Kill(choice);
        (choice.Alpha, choice.IsInteractable) = (0, false);
    }

    /// <summary>Where it has come already, or is on its way, nobody waits for it again.</summary>
    public static void ShowWithFade(this CanvasGroup choice, float after, Component owner)
    {
        if (choice.IsInteractable || Tweens.Any(choice))
            return;
        choice.FadeTo(1, FadeSeconds).Delayed(after).Unscaled().EndsWith(owner).OnStart(() => choice.IsInteractable = true);
    }
}
