using Kvor.Services;

namespace Kvor.Gui;

/// <summary>The stars of a level. Lost ones stay as dark places.</summary>
public sealed class StarsHandler : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    [Authored] private List<StarController> stars;

    /// <summary>At once.</summary>
    public void Put(int count)
    {
        Tweens.Kill(this);
        for (int i = 0; i < stars.Count; i++)
        {
            if (i < count)
                stars[i].EnableStar();
            else
                stars[i].DisableStar();
        }
    }

    /// <summary>Those that are too many drop out; whoever has more again sees them at once.</summary>
    public void SetStars(int count)
    {
        foreach (var star in stars.Take(count).Where(static star => !star.IsLit))
            star.EnableStar();
        bool isAnyLost = false;
        for (int i = count; i < stars.Count; i++)
        {
            if (!stars[i].IsLit)
                continue;
            isAnyLost = true;
            stars[i].PlayFlyAwayAnimation();
        }
        if (!isAnyLost)
            return;
        sounds.Play("Star_left");
        Tween.After(0.37f, () => vibration.PlayVibration(HapticType.LightImpact)).For(this).EndsWith(this);
    }
}
