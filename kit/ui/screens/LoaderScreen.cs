using Modules.General;

namespace Modules.UiKit;

/// <summary>Covers the picture while a game starts, before there is any service. It takes over what the system showed until then, and lets it grow slowly.</summary>
public class LoaderScreen : Component
{
    /// <summary>Keeps its own picture where the system has shown none.</summary>
    [Authored] private RawImage? loaderImage;

    /// <summary>Fills the window behind it.</summary>
    [Authored] private RawImage? backImage;

    [Authored] private Image? spinner;

    /// <summary>Seconds. Without any it is there, or gone, at once.</summary>
    [Authored] private float fadeInDuration;
    [Authored] private float fadeOutDuration;
    [Authored] private Curve? fadeCurve;

    [Authored] private LayoutElement? loaderLayoutElement;
    [Authored] private LayoutElement? backLayoutElement;
    [Authored] private float scaleMultiplier = 1.5f;
    [Authored] private float scaleDuration = 10;
    [Authored] private bool hideSpinner;
    [Authored] private bool destroyOnHide;

    private ISplashHelper? splashHelper;
    private Texture? splash;
    private Sequence? showSequence;

    public event Action? OnLoaderHide;

    public virtual ISplashHelper SplashHelper => splashHelper ??= new SplashHelper();

    public virtual void Show()
    {
        Tweens.Kill(this);
        foreach (var part in (ReadOnlySpan<Graphic?>)[backImage, loaderImage, spinner])
        {
            part?.Owner.IsActive = part != spinner || !hideSpinner;
            part?.Alpha = 1;
        }
        backLayoutElement?.PreferredSize = Screen.Seen.Size;
        if (loaderImage is not null)
            TakeOver(loaderImage);
        if (fadeInDuration > 0)
            showSequence = CreateShowSequence().Unscaled().For(this);
    }

    /// <summary>The game is there. A loader that still comes goes from where it is.</summary>
    public virtual void Hide()
    {
        if (fadeOutDuration <= 0)
        {
            OnComplete();
            return;
        }
        showSequence.Kill();
        Fade(0, fadeOutDuration, backImage, spinner, loaderImage).Unscaled().For(this).OnComplete(OnComplete);
    }

    protected virtual Sequence CreateShowSequence()
    {
        loaderImage?.Alpha = 0;
        spinner?.Alpha = 0;
        return Fade(1, fadeInDuration, loaderImage, spinner);
    }

    protected virtual void OnComplete()
    {
        Tweens.Kill(this);
        foreach (var part in (ReadOnlySpan<Graphic?>)[backImage, loaderImage, spinner])
            part?.Owner.IsActive = false;
        OnLoaderHide.Raise();
        if (destroyOnHide)
            Owner.Destroy();
    }

    protected override void Destroyed()
    {
        Tweens.Kill(this);
        if (splash is not null)
            SplashHelper.UnloadSplash(splash);
    }

    private void TakeOver(RawImage image)
    {
        if (splash is null && SplashHelper.LoadSplash() is { } shown)
        {
            image.Texture = splash = shown;
            loaderLayoutElement?.PreferredSize = SplashHelper.SplashSize;
        }
        image.ScaleTo(scaleMultiplier, scaleDuration).Unscaled().For(this);
    }

    private Sequence Fade(float alpha, float seconds, params ReadOnlySpan<Graphic?> parts)
    {
        var fade = new Sequence();
        foreach (var part in parts)
            if (part is not null)
                fade = fade.With(part.FadeTo(alpha, seconds, fadeCurve));
        return fade;
    }
}
