using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>One feels the click.</summary>
public sealed class ButtonVibration : Component
{
    [Authored] private HapticType hapticType;

    [Service] private IVibrationService vibrations;

    private Button? button;

    protected override void Created() => button = GetBelow<Button>(evenInactive: true);

    protected override void Enabled() => button?.Clicked += Vibrate;

    protected override void Disabled() => button?.Clicked -= Vibrate;

    private void Vibrate() => vibrations.PlayVibration(hapticType);
}
