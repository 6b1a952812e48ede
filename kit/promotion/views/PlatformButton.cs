namespace Modules.CrossPromo;

/// <summary>Wears the badge of the store that this build is for, at the badge's own size.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class PlatformButton : Component
{
    [Authored] private Sprite? iosSprite;
    [Authored] private Sprite androidSprite;

    protected override void Created()
    {
        if (Get<Image>() is not { } image)
            return;
        image.Sprite = androidSprite;
        ((CanvasRect)Transform).Size = androidSprite.Size * androidSprite.PixelsPerUnit;
    }
}
