using Modules.General;

namespace Modules.UiKit;

// What lies below the chests: keys, or a way to get some.
public partial class UiScreenChestRoom
{
    [Authored] private KeysPanel keysPanel;
    [Authored] private SoundSettings? keysShowSoundSettings;

    /// <summary>More keys, or none.</summary>
    [Authored] private SceneObject buttonsRoot;
    [Authored] private RewardedVideoAdvertisingButton rewardVideoAdvertisingButton;

    /// <summary>The way to decline comes a little later.</summary>
    [Authored] private CanvasGroup noThanksGroup;
    [Authored] private float noThanksDelay = 1;
    [Authored] private float noThanksFadeDuration = 0.3f;

    /// <summary>From the last key to the buttons.</summary>
    [Authored] private float buttonsDelay;
    [Authored] private float screenAutomaticHideDuration = 1;

    /// <summary>Until the player has closed the popup with the best prize.</summary>
    private bool isPresenting;

    protected KeysPanel KeysPanel => keysPanel;

    /// <summary>He has no key, and can have some.</summary>
    protected bool IsOfferingKeys => buttonsRoot.IsActive;

    /// <summary>Keys, or a way to get some, or the end; not before all that is opening is open and the best prize was seen.</summary>
    protected virtual void UpdatePanels()
    {
        if (isPresenting || chests.Exists(static chest => chest.IsOpening))
            return;
        int keys = settings.GetKeys();
        if (openedChests == chests.Count)
        {
            // An advertisement may have opened the last one: there is nothing left for more keys.
            buttonsRoot.IsActive = false;
            At(screenAutomaticHideDuration, Leave);
        }
        else if (keys < 1 && !IsOfferingKeys)
            OfferKeys();
        else if (keys > 0 && keysPanel.ActiveKeysCount < 1)
            ShowKeys(keys);
    }

    protected virtual void ShowKeys(int keys)
    {
        buttonsRoot.IsActive = false;
        keysPanel.Show(keys);
        keysShowSoundSettings?.Play();
    }

    protected virtual void OfferKeys()
    {
        keysPanel.Hide();
        At(buttonsDelay, () =>
        {
            buttonsRoot.IsActive = true;
            rewardVideoAdvertisingButton.Initialize(MoreKeysPlacement);
            Tweens.Kill(noThanksGroup);
            (noThanksGroup.Alpha, noThanksGroup.IsInteractable) = (0, false);
            At(noThanksDelay, NoThanksButtonAppearance);
        });
    }

    protected virtual void NoThanksButtonAppearance() =>
        noThanksGroup.FadeTo(1, noThanksFadeDuration, Ease.Linear).Unscaled().EndsWith(this).OnComplete(() => noThanksGroup.IsInteractable = true);

    protected virtual void RewardVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result != AdActionResultType.Success)
            return;
        settings.AddKeys(KeysForFilm);
        UpdatePanels();
    }

    protected virtual void RewardVideoButton_OnSkipButtonClick()
    {
        rewardVideoAdvertisingButton.StopRewardRequest();
        Leave();
    }

    /// <summary>The player has seen the best prize.</summary>
    protected virtual void PopupUnlock_OnClose()
    {
        isPresenting = false;
        UpdatePanels();
    }
}
