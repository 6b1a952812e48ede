using Kvor.Services;
using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The valve wheel of the levels. Its pegs bend the pointer, and the prize jumps out of its slice.</summary>
public sealed class CustomRouletteScreen : RouletteScreen
{
    private const float SecondsPerTick = 0.115f;

    /// <summary>So long everybody sees what jumps out, before its popup comes.</summary>
    private const float AMomentForIt = 0.7f;

    /// <summary>Degrees from one peg to the next, and from a peg to where the pointer slips off it.</summary>
    private const float PegDistance = 45;
    private const float PegSlips = 13;

    /// <summary>The lamps take turns, the faster the more happens.</summary>
    private const float Resting = 1;
    private const float Turning = 4;
    private const float Winning = 8;

    [Service] private IVibrationService vibration;
    [Service] private ISoundsService sounds;

    /// <summary>Its seconds are the degrees of the wheel.</summary>
    [Authored] private ClipPlayer pegs;
    [Authored] private ClipPlayer lamps;

    private int lastPeg;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        IsInteractable = true;
        lamps.Speed = Resting;
    }

    protected override void Enabled()
    {
        CustomPrefs.SetBool(PrefsKeys.Roulette.WasRouletteShown, true);
        base.Enabled();
    }

    protected override void Update()
    {
        base.Update();
        if (IsInIdle)
            return;
        pegs.PoseAt(Wheel.LocalAngles.Z);
        int peg = (int)MathF.Floor((Wheel.LocalAngles.Z - PegSlips) / PegDistance);
        if (peg != lastPeg)
            sounds.Play("wheel_peg");
        lastPeg = peg;
    }

    protected override void Spin()
    {
        base.Spin();
        lamps.Speed = Turning;
        new Sequence()
            .Then(() => vibration.PlayVibration(HapticType.Selection))
            .Wait(SecondsPerTick)
            .Loops((int)(Data.RotateDuration / SecondsPerTick))
            .Unscaled()
            .For(this)
            .EndsWith(this);
    }

    protected override void RefreshSpinButtons()
    {
        base.RefreshSpinButtons();
        lamps.Speed = Resting;
    }

    /// <summary>However often it is asked for, the screen closes once.</summary>
    protected override void CloseButton_OnClicked()
    {
        if (!IsInIdle || !IsInteractable)
            return;
        IsInteractable = false;
        // Also when a film has come meanwhile and the wheel turns again: what it brings is paid already.
        CustomFade.Cover(CustomFade.FadeType.WaveFade, Hide);
    }

    protected override void CreatePopupUnlock(IPopupUnlockSettings popupSettings)
    {
        lamps.Speed = Winning;
        Tween
            .After(AMomentForIt, () => CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => base.CreatePopupUnlock(popupSettings)))
            .For(this)
            .EndsWith(this);
    }
}
