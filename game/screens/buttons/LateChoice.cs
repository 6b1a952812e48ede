namespace Kvor.Gui;

/// <summary>The offer first: the way to decline it comes a little later.</summary>
internal static class LateChoice
{
    private const float FadeSeconds = 0.2f;

    /// <summary>Until then it cannot be pressed.</summary>
    public static void ShowWithFade(this CanvasGroup choice, float after, Component owner)
    {
        Tweens.Kill(choice);
        (choice.Alpha, choice.IsInteractable) = (0, false);
        choice.FadeTo(1, FadeSeconds).Delayed(after).Unscaled().EndsWith(owner).OnStart(() => choice.IsInteractable = true);
    }
}
