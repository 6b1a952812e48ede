namespace Kvor.Services;

public enum SoundButtonClickType
{
    None = 0,
    Click = 1,
    Back = 2,
}

/// <summary>A button that can be heard and felt.</summary>
public sealed class ButtonSound : Component, IPointerClick
{
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    [Authored] private SoundButtonClickType clickType = SoundButtonClickType.Click;
    [Authored] private HapticType haptic = HapticType.LightImpact;

    public void PointerClick(PointerEvent pointer)
    {
        if (clickType != SoundButtonClickType.None)
            sounds.Play("ui_button_click");
        // All buttons feel alike, whichever tap they ask for.
        if (haptic != HapticType.None)
            vibration.PlayVibration(HapticType.LightImpact);
    }
}
