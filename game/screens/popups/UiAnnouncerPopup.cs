using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>One picture that says what comes. It closes itself.</summary>
public sealed class UiAnnouncerPopup : UiPopup
{
    [Service] private ISoundsService sounds;

    [Authored] private Image icon;
    [Authored] private float delay = 0.4f;
    [Authored] private float animScale = 2;
    [Authored] private float iconAnimDuration = 0.2f;
    [Authored] private float intervalToHideView = 0.25f;
    [Authored] private List<ParticleEffect> confettis = [];
    [Authored] private SceneObject usuallBackground;
    [Authored] private SceneObject cityBackground;

    /// <summary>It is gone with the ground.</summary>
    private const float LeaveSeconds = 0.14f;

    private Tween? delayedCall;
    private bool useConfetti;
    private float playDelay;
    private float hideInterval;

    /// <summary>Opens it, or takes the one that is open.</summary>
    public static void Announce(Sprite picture, float? delayTime = null, float? hideTime = null, bool confetti = false, bool isCityBackground = false)
    {
        if (UiManager?.PopupManager is not { } popups)
            return;
        var popup = popups.Show<UiAnnouncerPopup>(UiPopupType.Common, null, null) ?? popups.ActiveItems.OfType<UiAnnouncerPopup>().FirstOrDefault();
        popup?.SetLabel(picture, delayTime, hideTime, confetti, isCityBackground);
    }

    /// <summary>Called right after it was opened, or while another picture is there: it plays from now on.</summary>
    public void SetLabel(Sprite sprite, float? delayTime, float? hideTime, bool confetti, bool isCityBackground)
    {
        icon.Sprite = sprite;
        (playDelay, hideInterval, useConfetti) = (delayTime ?? delay, hideTime ?? intervalToHideView, confetti);
        (usuallBackground.IsActive, cityBackground.IsActive) = (!isCityBackground, isCityBackground);
        PlaySoon();
    }

    public Tween ShowLabel()
    {
        icon.Owner.IsActive = true;
        icon.Transform.LocalScale = new Vector3(animScale);
        icon.Alpha = 0;
        if (useConfetti)
        {
            sounds.Play("confetti_drop");
            foreach (var effect in confettis)
                effect.Play();
        }
        return icon.ScaleTo(1, iconAnimDuration, Ease.InCubic)
            .With(icon.FadeTo(1, iconAnimDuration, Ease.OutExpo))
            .Wait(hideInterval)
            .Then(Leave)
            .Then(icon.ScaleTo(0, LeaveSeconds, Ease.OutQuad))
            .Then(() => icon.Owner.IsActive = false)
            .Unscaled()
            .EndsWith(this);
    }

    protected override void Created()
    {
        base.Created();
        (playDelay, hideInterval) = (delay, intervalToHideView);
    }

    /// <summary>It covers the game, and closes itself also where nobody has said what it shows.</summary>
    protected override void OnShow()
    {
        base.OnShow();
        PlaySoon();
    }

    /// <summary>What still plays would close it too early.</summary>
    private void PlaySoon()
    {
        delayedCall.Kill();
        icon.Owner.IsActive = false;
        delayedCall = Tween.After(playDelay, () => delayedCall = ShowLabel()).EndsWith(this);
    }

    /// <summary>By its own key: something else may have been opened meanwhile.</summary>
    private void Leave() => UiManager?.Hide(ItemType!, null, null);
}
