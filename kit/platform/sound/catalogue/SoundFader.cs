namespace Modules.Sound.Catalogue;

/// <summary>How loud something is on its way from silence, or into it. A fade that turns round goes on from where it is.</summary>
public sealed class SoundFader
{
    private float fadeDuration;
    private float initialValue = 1;
    private float targetValue = 1;

    /// <summary>Seconds.</summary>
    public float Elapsed { get; set; }

    public bool IsFading => Elapsed < fadeDuration;

    /// <summary>From 0 to 1.</summary>
    public float Fade =>
        Math.Clamp(fadeDuration <= 0 ? targetValue : float.Lerp(initialValue, targetValue, Math.Clamp(Elapsed / fadeDuration, 0, 1)), 0, 1);

    public void FadeIn(float time) => Begin(time, from: 0, to: 1);

    public void FadeOut(float time) => Begin(time, from: 1, to: 0);

    public void Reset() => (fadeDuration, initialValue, targetValue, Elapsed) = (0, 1, 1, 0);

    private void Begin(float time, float from, float to) =>
        (initialValue, fadeDuration, targetValue, Elapsed) = (IsFading ? Fade : from, time, to, 0);
}
