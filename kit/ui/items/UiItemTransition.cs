namespace Modules.UiKit;

/// <summary>Brings an item without an animator, and takes it away. It must report: until then the interface waits.</summary>
public abstract class UiItemTransition : Component
{
    public event Action? OnUiItemShown;
    public event Action? OnUiItemHidden;

    public virtual void PlayShowTransition() { }

    public virtual void PlayHideTransition() { }

    protected virtual void OnShown() => OnUiItemShown.Raise();

    protected virtual void OnHidden() => OnUiItemHidden.Raise();
}

/// <summary>Fades the whole item in and out.</summary>
public sealed class CrossFadeTransitions : UiItemTransition
{
    [Authored] private float fadeTime = 0.25f;

    public override void PlayShowTransition() => Fade(1, OnShown);

    public override void PlayHideTransition() => Fade(0, OnHidden);

    private void Fade(float alpha, Action report)
    {
        if (Get<CanvasGroup>() is not { } group)
            throw new InvalidOperationException($"{this} needs a CanvasGroup beside it to fade.");
        Tweens.Kill(this);
        group.FadeTo(alpha, fadeTime).Unscaled().For(this).EndsWith(this).OnComplete(report);
    }
}
