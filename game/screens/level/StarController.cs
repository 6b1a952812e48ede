namespace Kvor.Gui;

/// <summary>One star of a level, over the dark place that it leaves.</summary>
public sealed class StarController : Component
{
    [Authored] private SceneObject activeState;

    public bool IsLit => activeState.IsActive;

    public void EnableStar() => Put(isLit: true);

    public void DisableStar() => Put(isLit: false);

    public void PlayFlyAwayAnimation() =>
        activeState.ScaleTo(1.2f, 0.12f, Ease.OutQuad).Then().ScaleTo(0, 0.25f, Ease.InCubic).Then(() => activeState.IsActive = false).Unscaled().EndsWith(this);

    private void Put(bool isLit)
    {
        Tweens.Kill(activeState.Transform);
        activeState.Transform.LocalScale = Vector3.One;
        activeState.IsActive = isLit;
    }
}
