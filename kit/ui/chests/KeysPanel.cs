namespace Modules.UiKit;

/// <summary>The keys that are left. It only shows them: how many there are, its caller says.</summary>
public sealed class KeysPanel : Component
{
    [Authored] private CanvasGroup canvasGroup;

    /// <summary>In the order in which they come; the last goes first.</summary>
    [Authored] private List<Image> keyIcons = [];

    /// <summary>One for each place. There may be fewer.</summary>
    [Authored] private List<ParticleEffect> keyEffects = [];
    [Authored] private Curve? keysScaleUpCurve;
    [Authored] private Curve? keysScaleDownCurve;
    [Authored] private Curve? fadeInCurve;
    [Authored] private Curve? fadeOutCurve;
    [Authored] private float keysScaleUpDuration = 0.3f;
    [Authored] private float keysScaleDownDuration = 0.3f;
    [Authored] private float keysTimeOffset = 0.1f;
    [Authored] private float fadeInDuration = 0.15f;
    [Authored] private float fadeOutDuration = 0.15f;

    /// <summary>A key has grown, by its place from 0.</summary>
    public event Action<int>? KeyShown;

    /// <summary>How many can be seen.</summary>
    public int ActiveKeysCount { get; private set; }

    /// <summary>The one that is spent next.</summary>
    public Image? NextKey => ActiveKeysCount > 0 ? keyIcons[ActiveKeysCount - 1] : null;

    public void Show(int keysCount, Action? callback = null)
    {
        Clear();
        ActiveKeysCount = Math.Clamp(keysCount, 0, keyIcons.Count);
        Fade(1, fadeInDuration, fadeInCurve);
        float end = fadeInDuration;
        for (int i = 0; i < ActiveKeysCount; i++)
        {
            int key = i;
            float start = fadeInDuration + keysTimeOffset * i;
            Scale(key, 1, keysScaleUpDuration, keysScaleUpCurve, start).OnComplete(() => Greet(key));
            end = start + keysScaleUpDuration;
        }
        After(end, callback);
    }

    public void Hide(Action? callback = null)
    {
        float end = 0;
        for (int i = ActiveKeysCount - 1; i >= 0; i--)
        {
            float start = keysTimeOffset * (ActiveKeysCount - 1 - i);
            Scale(i, 0, keysScaleDownDuration, keysScaleDownCurve, start);
            end = start + keysScaleDownDuration;
        }
        ActiveKeysCount = 0;
        Fade(0, fadeOutDuration, fadeOutCurve).Delayed(end);
        After(end + fadeOutDuration, Clear + callback);
    }

    /// <summary>False when none is seen.</summary>
    public bool TrySpendKey()
    {
        if (ActiveKeysCount < 1)
            return false;
        ActiveKeysCount--;
        Scale(ActiveKeysCount, 0, keysScaleDownDuration, keysScaleDownCurve);
        return true;
    }

    protected override void Created() => Clear();

    protected override void Destroyed() => Tweens.Kill(this);

    private void Clear()
    {
        Tweens.Kill(this);
        ActiveKeysCount = 0;
        canvasGroup.Alpha = 0;
        foreach (var icon in keyIcons)
        {
            Tweens.Kill(icon);
            icon.Owner.IsActive = true;
            icon.Transform.LocalScale = Vector3.Zero;
        }
    }

    private void Greet(int key)
    {
        if (key < keyEffects.Count)
            keyEffects[key].Play();
        KeyShown.Raise(key);
    }

    private Tween Fade(float alpha, float seconds, Curve? curve) => canvasGroup.FadeTo(alpha, seconds, curve).Unscaled().For(this).EndsWith(this);

    /// <summary>A key that still grows shrinks from where it is.</summary>
    private Tween Scale(int key, float size, float seconds, Curve? curve, float delay = 0)
    {
        var icon = keyIcons[key];
        Tweens.Kill(icon);
        return icon.Transform.ScaleTo(size, seconds, curve).Delayed(delay).Unscaled().For(icon).EndsWith(this);
    }

    private void After(float seconds, Action? action)
    {
        if (action is not null)
            Tween.After(seconds, action).For(this).EndsWith(this);
    }
}
