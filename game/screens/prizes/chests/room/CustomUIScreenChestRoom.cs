using Kvor.Services;
using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The player's own plumber looks on, as long as there are keys.</summary>
public sealed class CustomUIScreenChestRoom : UiScreenChestRoom
{
    /// <summary>Seconds after a chest was chosen.</summary>
    private const float LidClaps = 0.75f;

    [Service] private IGameEventService events;
    [Service] private IVibrationService vibration;
    [Service] private IAssetServices assets;
    [Service] private IPlayerDataService player;

    [Authored] private SceneObject watcher;
    [Authored] private SceneObject flyingKey;

    private ChestEvents ChestEvents => events.ChestEvents;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        watcher = watcher.GiveToPlumber(assets, player);
    }

    protected override void Enabled()
    {
        base.Enabled();
        KeysPanel.KeyShown += ChestEvents.NineChestsShowKey;
    }

    protected override void Disabled()
    {
        KeysPanel.KeyShown -= ChestEvents.NineChestsShowKey;
        base.Disabled();
    }

    protected override void SpendKey(ChestItem chest)
    {
        if (KeysPanel.NextKey is { } key)
        {
            var flying = flyingKey.Copy(KeysPanel.Transform.Parent);
            flying.Transform.Position = key.Transform.Position;
            flying.Transform.JumpTo(chest.Lock, 1, 1, chest.KeySeconds, Ease.InOutSine).Unscaled();
            flying.Destroy(chest.KeySeconds * 2);
        }
        base.SpendKey(chest);
    }

    protected override void OpenChest(int chestIndex)
    {
        base.OpenChest(chestIndex);
        At(Chests[chestIndex].KeySeconds, () =>
        {
            watcher.Get<Animator>()?.SetTrigger("OnOpen");
            ChestEvents.BeginChestOpen();
        });
        At(LidClaps, () => vibration.PlayVibration(HapticType.MediumImpact));
    }

    protected override void ShowPrize(ChestItem chest, Reward prize)
    {
        bool isMoney = prize.Type == RewardType.Currency;
        ChestEvents.ClaimChestItem(new("", isMoney ? $"{prize.Amount}" : prize.Id, !isMoney));
        base.ShowPrize(chest, prize);
    }

    protected override void ShowKeys(int keys)
    {
        if (IsOfferingKeys)
            watcher.Get<Animator>()?.Rebind();
        base.ShowKeys(keys);
    }

    protected override void OfferKeys()
    {
        watcher.Get<Animator>()?.SetTrigger("Leave");
        base.OfferKeys();
    }

    protected override void RewardVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        base.RewardVideoButton_OnRewardedVideoButtonShow(result);
        if (result == AdActionResultType.Success)
            ChestEvents.NineChestsAdReceiveKeys(MoreKeysPlacement);
    }

    protected override void RewardVideoButton_OnSkipButtonClick()
    {
        vibration.PlayVibration(HapticType.LightImpact);
        ChestEvents.NineChestsClickSkip();
        base.RewardVideoButton_OnSkipButtonClick();
    }

    protected override void PopupUnlock_OnClose()
    {
        // He has put it on.
        watcher = watcher.GiveToPlumber(assets, player);
        base.PopupUnlock_OnClose();
    }

    protected override void HideScreen() => CustomFade.Cover(CustomFade.FadeType.WaveFade, base.HideScreen);

    protected override void CreatePopupUnlock(IPopupUnlockSettings popupSettings) =>
        CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => base.CreatePopupUnlock(popupSettings));
}
