using Kvor.Services;

namespace Kvor.Gui;

/// <summary>Darkens the whole picture once, and lets it come back. Whoever has made it destroys it.</summary>
public sealed class FadePanel : Component
{
    [Authored] private CanvasGroup canvasGroup;

    /// <summary>Nothing else is seen now.</summary>
    public event Action<FadePanel>? FadeInFinished;

    public event Action<FadePanel>? FadeOutFinished;

    public static FadePanel CreateAndRun(float fadeDuration)
    {
        var panel = Assets.Load<FadePanel>(Paths.Screens.FadePanel)!.Copy(GameManager.Instance!.LateGuiRoot?.Transform);
        panel.Run(fadeDuration);
        return panel;
    }

    /// <param name="fadeDuration">Seconds until it is dark, and again until it is gone.</param>
    public void Run(float fadeDuration)
    {
        Tweens.Kill(canvasGroup);
        canvasGroup.Alpha = 0;
        canvasGroup
            .FadeTo(1, fadeDuration)
            .Then(() => FadeInFinished.Raise(this))
            .Then(canvasGroup.FadeTo(0, fadeDuration))
            .Then(() => FadeOutFinished.Raise(this))
            .EndsWith(this);
    }
}
