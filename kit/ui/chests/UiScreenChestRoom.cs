using Modules.General;

namespace Modules.UiKit;

/// <summary>Nine chests and three keys. One chest has the best prize, and the player sees from the start what it is.</summary>
public partial class UiScreenChestRoom : PrizeScreen
{
    protected const string MoreKeysPlacement = "9ChestsReward";
    private const int KeysForFilm = 3;

    [Authored] private Image bestPrizeIcon;

    /// <summary>As long as it is to be won.</summary>
    [Authored] private SceneObject bestPrizeRoot;

    /// <summary>They take turns.</summary>
    [Authored] private List<ChestItem> chestItems = [];
    [Authored] private Transform chestTransform;
    [Authored] private MoneyWidget moneyWidget;
    [Authored] private SoundSettings? openChestSoundSettings;
    [Authored] private float chestsAppearanceOffset = 0.1f;

    private readonly List<ChestItem> chests = [];
    private IChestRoomSettings settings = null!;

    /// <summary>In the order in which they come out.</summary>
    private List<Reward> chestScreenItems = [];
    private Reward? bestPrize;
    private int openedChests;

    /// <summary>What the purse says when all coins are there; those of chests that still open are not among them.</summary>
    private int shownMoney;
    private bool inInterstitialProgress;

    protected IReadOnlyList<ChestItem> Chests => chests;

    protected override Button? BackButton => rewardVideoAdvertisingButton.SkipButton;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        this.settings = (IChestRoomSettings)settings!;
        chestScreenItems = this.settings.DrawPrizes();
        bestPrize = chestScreenItems[Math.Min(this.settings.BestPrizeOpenIndex, chestScreenItems.Count - 1)];
        (openedChests, inInterstitialProgress, isPresenting) = (0, false, false);
        bestPrizeIcon.Sprite = bestPrize.Icon;
        bestPrizeRoot.IsActive = true;
        buttonsRoot.IsActive = false;
        moneyWidget.Initialize(shownMoney = this.settings.GetMoney());
        Furnish();
    }

    protected override void Enabled()
    {
        base.Enabled();
        rewardVideoAdvertisingButton.OnSkipButtonClick += RewardVideoButton_OnSkipButtonClick;
        rewardVideoAdvertisingButton.OnRewardedVideoButtonShow += RewardVideoButton_OnRewardedVideoButtonShow;
    }

    protected override void Disabled()
    {
        rewardVideoAdvertisingButton.OnSkipButtonClick -= RewardVideoButton_OnSkipButtonClick;
        rewardVideoAdvertisingButton.OnRewardedVideoButtonShow -= RewardVideoButton_OnRewardedVideoButtonShow;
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
        settings.OnScreenHide?.Invoke();
    }

    /// <summary>Without a key an advertisement opens it, where the game has any that interrupt.</summary>
    protected virtual void TryToShowInterstitialForKeys(int chestIndex)
    {
        if (inInterstitialProgress || Services.GetService<IUiAdsController>() is not { } adverts)
            return;
        inInterstitialProgress = true;
        var chest = chests[chestIndex];
        adverts.TryShowNineChestInterstitial(result =>
        {
            inInterstitialProgress = false;
            // The room may have closed meanwhile, or stand there anew.
            if (result == AdActionResultType.Success && chests.ElementAtOrDefault(chestIndex) == chest && chest.State == ChestItemState.Closed)
                OpenChest(chestIndex);
        });
    }

    /// <summary>A key leaves the panel for this chest.</summary>
    protected virtual void SpendKey(ChestItem chest) => keysPanel.TrySpendKey();

    /// <summary>Key and prize change hands in the same frame; the rest only shows it.</summary>
    protected virtual void OpenChest(int chestIndex)
    {
        var (chest, prize) = (chests[chestIndex], chestScreenItems[openedChests++]);
        settings.OnClaimedCallback?.Invoke(prize);
        prize.MarkAsReceived();
        openChestSoundSettings?.Play();
        chest.Open(prize, () => ShowPrize(chest, prize));
    }

    /// <summary>The chest is open.</summary>
    protected virtual void ShowPrize(ChestItem chest, Reward prize)
    {
        if (prize.Type == RewardType.Currency)
            moneyWidget.SetValueAfterFlight(shownMoney += prize.Amount, chest.Prize);
        if (prize == bestPrize)
        {
            isPresenting = true;
            bestPrizeRoot.IsActive = false;
            Present(prize, PopupUnlock_OnClose);
        }
        UpdatePanels();
    }

    private void Furnish()
    {
        Clear();
        for (int i = 0; i < chestScreenItems.Count; i++)
        {
            var chest = chestItems[i % chestItems.Count].Copy(chestTransform);
            chest.Initialize();
            chest.TurnOffButtonUntilAnimationEvent();
            chest.Pressed += ChestItem_OnClick;
            chests.Add(chest);
        }
    }

    private void Clear()
    {
        chests.ForEach(static chest => chest.Owner.DestroyNow());
        chests.Clear();
    }

    private void ChestItem_OnClick(ChestItem chest)
    {
        if (chest.State != ChestItemState.Closed)
            return;
        int index = chests.IndexOf(chest);
        if (settings.GetKeys() < 1)
        {
            TryToShowInterstitialForKeys(index);
            return;
        }
        settings.AddKeys(-1);
        SpendKey(chest);
        OpenChest(index);
    }
}
