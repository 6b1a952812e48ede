using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The game's shelf: it comes and goes behind a wave.</summary>
public sealed class CustomGalleryScreenBase : GalleryScreenBase
{
    protected override void OnShow()
    {
        RandomRewardButton.Clicked += OnRandomRewardButtonClick;
        base.OnShow();
    }

    protected override void OnHide()
    {
        RandomRewardButton.Clicked -= OnRandomRewardButtonClick;
        base.OnHide();
    }

    protected override void OnCloseButtonClick() => CustomFade.Cover(CustomFade.FadeType.WaveFade, base.OnCloseButtonClick);

    protected override void CreatePopupUnlock(IScreenSettings settings) => CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => base.CreatePopupUnlock(settings));
}
