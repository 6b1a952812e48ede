namespace Modules.UiKit;

/// <summary>A level on the <see cref="ProgressMap"/>. It stretches as it appears.</summary>
public sealed class ProgressMapItem : Component
{
    [Authored] private Image? iconImage;

    private Tween? appearing;

    public void Initialize(Sprite? icon, float animationDelay)
    {
        if (iconImage is not null)
            iconImage.Sprite = icon;
        var group = Get<CanvasGroup>() ?? Owner.Add<CanvasGroup>();
        group.Alpha = 0;
        Stretch(0.8f);
        appearing.Kill();
        appearing = Tween.Value(0.8f, 1.2f, 0.05f, Stretch)
            .With(group.FadeTo(1, 0.05f))
            .Then(Tween.Value(1.2f, 1, 0.025f, Stretch))
            .Delayed(animationDelay)
            .Unscaled()
            .EndsWith(this);
    }

    private void Stretch(float height) => Transform.LocalScale = Transform.LocalScale with { Y = height };
}
