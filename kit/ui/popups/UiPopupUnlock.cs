using Modules.General;

namespace Modules.UiKit;

/// <summary>Presents what the player has just got: a picture, a thing with its own movement, or a sum.</summary>
public class UiPopupUnlock : UiPopup
{
    [Authored] private Button continueButton;
    [Authored] private SoundSettings? openScreenSoundSettings;
    [Authored] private ParticleEffect[] particles = [];

    /// <summary>Moves the reward.</summary>
    [Authored] private AnimatorController? animatorController;

    /// <summary>The popup's own coming and going, within that of the item.</summary>
    [Authored] private ScreenAnimations? screenAnimations;

    [Authored] private Image? rewardImage;
    [Authored] private Transform rewardRoot;
    [Authored] private Label? rewardAmountText;

    private Action? onScreenHide;
    private SceneObject? rewardObject;

    /// <summary>Of a reward without a figure.</summary>
    protected Image? RewardImage => rewardImage;

    protected Label? RewardAmountText => rewardAmountText;

    /// <summary>Where the reward stands; games with several kinds of rewards choose.</summary>
    protected virtual Transform RewardRoot => rewardRoot;

    protected override Button? BackButton => continueButton;

    protected virtual AnimatorController? RewardController => animatorController;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        // It cannot be closed before it has arrived.
        continueButton.IsEnabled = false;
        var unlock = (IPopupUnlockSettings)settings!;
        onScreenHide = unlock.OnScreenHide;
        Fill(unlock);
        Present(unlock);
        if (screenAnimations is not null)
            screenAnimations.Show(null);
        else
            Animator_OnItemShow_Internal();
    }

    /// <summary>It has arrived. Called by the clip that shows it.</summary>
    public virtual void Animator_OnItemShow_Internal()
    {
        foreach (var effect in particles)
            effect.Play();
        openScreenSoundSettings?.Play();
        continueButton.IsEnabled = true;
    }

    public virtual void Hide()
    {
        // A second press while it leaves does nothing.
        continueButton.IsEnabled = false;
        if (screenAnimations is not null)
            screenAnimations.Hide(OnItemHide);
        else
            OnItemHide(null);
    }

    protected virtual void OnItemHide(ScreenAnimations? animations)
    {
        foreach (var effect in particles)
            effect.Stop();
        rewardObject.OrNone()?.Destroy();
        rewardObject = null;
        UiManager?.Hide(ItemType!, null, null);
        onScreenHide?.Invoke();
    }

    protected override void Enabled()
    {
        base.Enabled();
        continueButton.Clicked += Hide;
    }

    protected override void Disabled()
    {
        continueButton.Clicked -= Hide;
        base.Disabled();
    }

    private void Fill(IPopupUnlockSettings unlock)
    {
        if (rewardImage is not null)
        {
            rewardImage.Owner.IsActive = unlock.RewardSprite is not null;
            rewardImage.Sprite = unlock.RewardSprite ?? rewardImage.Sprite;
        }
        if (rewardAmountText is not null)
        {
            rewardAmountText.Owner.IsActive = unlock.RewardAmount > 1;
            rewardAmountText.Text = $"{unlock.RewardAmount}";
        }
    }

    private void Present(IPopupUnlockSettings unlock)
    {
        rewardObject.OrNone()?.Destroy();
        rewardObject = unlock.RewardObjectFactory is { } make ? make(RewardRoot) : unlock.RewardObject.OrNone()?.Copy(RewardRoot);
        if (rewardObject is null || RewardController is not { } controller)
            return;
        var animator = rewardObject.Add<Animator>();
        animator.Controller = controller;
        animator.Advance(0);
        if (!string.IsNullOrEmpty(unlock.RewardObjectAnimatorStateName))
            animator.Play(unlock.RewardObjectAnimatorStateName);
    }
}
