using Kvor.Services;
using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Nine chests and three keys. One chest has the best prize, and the player sees from the start what it is.</summary>
public sealed class CustomUIScreenChestRoom : PrizeScreen
{
    private const string MoreKeysPlacement = "9ChestsReward";

    /// <summary>From its well into the lock.</summary>
    private const float KeyFlight = 0.25f;
    private const float AMoment = 0.5f;
    private const float WatcherLeaves = 0.3f;

    [Service] private IGameEventService events;
    [Service] private IVibrationService vibration;
    [Service] private IAssetServices assets;
    [Service] private IPlayerDataService player;

    [Authored] private CancellableRewardVideoButton rewardVideoButton;

    /// <summary>More keys, or none.</summary>
    [Authored] private SceneObject buttonsRoot;
    [Authored] private Image bestPrizeIcon;
    [Authored] private SceneObject bestPrizeRoot;
    [Authored] private KeysPanel keysPanel;
    [Authored] private SceneObject flyingKey;

    /// <summary>They take turns.</summary>
    [Authored] private List<ChestItem> chestItems = [];
    [Authored] private Transform chestTransform;
    [Authored] private MoneyWidget moneyWidget;

    /// <summary>The player's own plumber, as long as there are keys.</summary>
    [Authored] private SceneObject watcher;
    [Authored] private float screenAutomaticHideDuration = 1;
    [Authored] private float chestsAppearanceOffset = 0.1f;

    private readonly List<ChestItem> chests = [];
    private IChestRoomSettings room = null!;
    private List<Reward> prizes = [];
    private Reward? bestPrize;
    private int openedChests;
    private bool isAskingForAdvert;

    /// <summary>Until the player has closed the popup with the best prize.</summary>
    private bool isPresenting;

    protected override Button? BackButton => rewardVideoButton.SkipButton;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        room = (IChestRoomSettings)settings!;
        prizes = room.DrawPrizes();
        bestPrize = prizes[Math.Min(room.BestPrizeOpenIndex, prizes.Count - 1)];
        (openedChests, isAskingForAdvert, isPresenting) = (0, false, false);
        bestPrizeIcon.Sprite = bestPrize.Icon;
        bestPrizeRoot.IsActive = true;
        buttonsRoot.IsActive = false;
        moneyWidget.Initialize(room.GetMoney());
        watcher = watcher.GiveToPlumber(assets, player);
        Furnish();
    }

    protected override void Enabled()
    {
        base.Enabled();
        rewardVideoButton.OnSkipButtonClick += Decline;
        rewardVideoButton.OnRewardedVideoButtonShow += TakeKeys;
        keysPanel.KeyShown += events.ChestEvents.NineChestsShowKey;
    }

    protected override void Disabled()
    {
        rewardVideoButton.OnSkipButtonClick -= Decline;
        rewardVideoButton.OnRewardedVideoButtonShow -= TakeKeys;
        keysPanel.KeyShown -= events.ChestEvents.NineChestsShowKey;
        base.Disabled();
    }

    protected override void OnShow()
    {
        base.OnShow();
        for (int i = 0; i < chests.Count; i++)
            At(chestsAppearanceOffset * i, chests[i].Appear);
        At(chestsAppearanceOffset * chests.Count, UpdatePanels);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        Clear();
        room.OnScreenHide?.Invoke();
    }

    protected override void HideScreen() => CustomFade.Cover(CustomFade.FadeType.WaveFade, base.HideScreen);

    protected override void CreatePopupUnlock(IPopupUnlockSettings popupSettings) =>
        CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => base.CreatePopupUnlock(popupSettings));

    private void Furnish()
    {
        Clear();
        for (int i = 0; i < prizes.Count; i++)
        {
            var chest = chestItems[i % chestItems.Count].Copy(chestTransform);
            chest.Initialize();
            chest.Pressed += Choose;
            chests.Add(chest);
        }
    }

    private void Clear()
    {
        chests.ForEach(static chest => chest.Owner.DestroyNow());
        chests.Clear();
    }

    private void Choose(ChestItem chest)
    {
        if (chest.State != ChestItemState.Closed)
            return;
        if (room.GetKeys() < 1)
        {
            AskForAdvert(chest);
            return;
        }
        room.AddKeys(-1);
        Fly(chest);
        Open(chest, KeyFlight);
    }

    /// <summary>Without a key an advertisement opens it, where the game has any that interrupt.</summary>
    private void AskForAdvert(ChestItem chest)
    {
        if (isAskingForAdvert)
            return;
        isAskingForAdvert = true;
        KitServices.GetService<IUiAdsController>()?.TryShowNineChestInterstitial(result =>
        {
            isAskingForAdvert = false;
            if (result == AdActionResultType.Success && chest.State == ChestItemState.Closed)
                Open(chest, keySeconds: 0);
        });
    }

    private void Fly(ChestItem chest)
    {
        if (keysPanel.NextKey is not { } key)
            return;
        keysPanel.TrySpendKey();
        var flying = flyingKey.Copy(keysPanel.Transform.Parent);
        flying.Transform.Position = key.Transform.Position;
        flying.Transform.JumpTo(chest.Lock, 1, 1, KeyFlight, Ease.InOutSine).Unscaled();
        flying.Destroy(KeyFlight * 2);
    }

    /// <summary>Key and prize change hands in the same frame; the rest only shows it.</summary>
    private void Open(ChestItem chest, float keySeconds)
    {
        var prize = prizes[openedChests++];
        room.OnClaimedCallback?.Invoke(prize);
        chest.Open(prize, keySeconds, () => Show(prize, chest));
        At(keySeconds, () => watcher.Get<Animator>()?.SetTrigger("OnOpen"));
        At(keySeconds, events.ChestEvents.BeginChestOpen);
        At(0.75f, () => vibration.PlayVibration(HapticType.MediumImpact));
    }

    private void Show(Reward prize, ChestItem chest)
    {
        bool isMoney = prize.Type == RewardType.Currency;
        events.ChestEvents.ClaimChestItem(new("", isMoney ? $"{prize.Amount}" : prize.Id, !isMoney));
        if (isMoney)
        {
            int sum = moneyWidget.MoneyCount + prize.Amount;
            moneyWidget.CreateVisualMoney(chest.Prize, 0);
            moneyWidget.SetValueWithBounce(sum);
        }
        if (prize == bestPrize)
        {
            isPresenting = true;
            bestPrizeRoot.IsActive = false;
            At(AMoment, () => Present(prize, GoOn));
        }
        UpdatePanels();
    }

    private void GoOn()
    {
        isPresenting = false;
        // He has put it on.
        watcher = watcher.GiveToPlumber(assets, player);
        UpdatePanels();
    }

    /// <summary>Keys, or a way to get some, or the end; not before all that is opening is open and the best prize was seen.</summary>
    private void UpdatePanels()
    {
        if (isPresenting || chests.Exists(static chest => chest.State == ChestItemState.Opening))
            return;
        int keys = room.GetKeys();
        if (openedChests == chests.Count)
            At(screenAutomaticHideDuration, Leave);
        else if (keys < 1 && !buttonsRoot.IsActive)
            OfferKeys();
        else if (keys > 0 && keysPanel.ActiveKeysCount < 1)
            ShowKeys(keys);
    }

    private void ShowKeys(int keys)
    {
        if (buttonsRoot.IsActive)
            watcher.Get<Animator>()?.Rebind();
        buttonsRoot.IsActive = false;
        keysPanel.Show(keys);
    }

    private void OfferKeys()
    {
        keysPanel.Hide();
        watcher.Get<Animator>()?.SetTrigger("Leave");
        At(WatcherLeaves, () =>
        {
            buttonsRoot.IsActive = true;
            rewardVideoButton.Initialize(MoreKeysPlacement);
        });
    }

    private void TakeKeys(CancellableRewardVideoButton button, AdActionResultType result)
    {
        if (result != AdActionResultType.Success)
            return;
        room.AddKeys(NineChests.KeysRequiredToShowScreen);
        events.ChestEvents.NineChestsAdReceiveKeys(MoreKeysPlacement);
        UpdatePanels();
    }

    private void Decline()
    {
        vibration.PlayVibration(HapticType.LightImpact);
        events.ChestEvents.NineChestsClickSkip();
        rewardVideoButton.StopRewardRequest();
        Leave();
    }
}
