namespace Quellan.Game;

/// <summary>Covers the screen while what is behind it changes.</summary>
public sealed class Curtain : Component
{
    /// <summary>What is new needs a moment to find its place.</summary>
    private const float Rest = 0.1f;

    [Authored]
    private Image image;

    [Authored]
    private float seconds = 0.22f;

    /// <summary>Covers everything already, and shows it.</summary>
    public void Lift()
    {
        Owner.IsActive = true;
        image.Color = image.Color.WithAlpha(1);
        image.TakesPointer = false;
        image.FadeTo(0, seconds, Ease.InQuad).Delayed(Rest).For(this).Unscaled().EndsWith(this);
    }

    /// <summary>Nothing can be touched before the change has been made. A second change follows the first at once.</summary>
    public void Cover(Action change)
    {
        Tweens.Kill(this);
        Owner.IsActive = true;
        image.TakesPointer = true;
        image
            .FadeTo(1, seconds, Ease.OutQuad)
            .Then(change)
            .Wait(Rest)
            .Then(() => image.TakesPointer = false)
            .Then(image.FadeTo(0, seconds, Ease.InQuad))
            .For(this)
            .Unscaled()
            .EndsWith(this);
    }
}
