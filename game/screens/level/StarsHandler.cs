using Kvor.Services;

namespace Kvor.Gui;

/// <summary>The stars of a level. Lost ones stay as dark places.</summary>
public sealed class StarsHandler : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    [Authored]
    private List<SceneObject> stars;

    /// <summary>At once.</summary>
    public void Put(int count)
    {
        Tweens.Kill(this);
        for (int i = 0; i < stars.Count; i++)
        {
            Tweens.Kill(stars[i].Transform);
            stars[i].Transform.LocalScale = Vector3.One;
            stars[i].IsActive = i < count;
        }
    }

    /// <summary>Those that are too many drop out.</summary>
    public void SetStars(int count)
    {
        bool isAnyLost = false;
        for (int i = count; i < stars.Count; i++)
        {
            var star = stars[i];
            if (!star.IsActive)
                continue;
            isAnyLost = true;
            star.ScaleTo(1.2f, 0.12f, Ease.OutQuad).Then().ScaleTo(0, 0.25f, Ease.InCubic).Then(() => star.IsActive = false).Unscaled().EndsWith(this);
        }
        if (!isAnyLost)
            return;
        sounds.Play("Star_left");
        Tween.After(0.37f, () => vibration.PlayVibration(HapticType.LightImpact)).For(this).EndsWith(this);
    }
}
