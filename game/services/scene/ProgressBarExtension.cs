using Modules.UiKit;

public static class ProgressBarExtension
{
    /// <summary>Fills or empties it from where it stands.</summary>
    public static Tween DOProgress(this ProgressBar progressBar, float progress, float duration) =>
        Tween.Value(progressBar.Progress, progress, duration, value => progressBar.Progress = value).EndsWith(progressBar);
}
