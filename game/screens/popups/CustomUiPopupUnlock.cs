using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>What the player has got, each kind before its own wall: people, hose ends, pets, or a heap of coins.</summary>
public sealed class CustomUiPopupUnlock : UiPopupUnlock
{
    private const float TouchAfter = 0.1f;

    [Service] private IVibrationService vibration;
    [Service] private IPlayerDataService player;
    [Service] private IAssetServices assets;

    /// <summary>By the kind of thing: wall and place. "None" is money.</summary>
    [Authored] private Dictionary<InventoryItemType, SceneObject> windows = [];

    /// <summary>By the kind of thing, too.</summary>
    [Authored] private Dictionary<InventoryItemType, string> titles = [];

    /// <summary>From so much money on it has a title of its own.</summary>
    [Authored] private int jackpot;
    [Authored] private string jackpotTitle;
    [Authored] private Label title;
    [Authored] private Label rewardName;

    /// <summary>Bathes in the coins.</summary>
    [Authored] private SceneObject bather;

    /// <summary>How a person comes into the window.</summary>
    [Authored] private AnimatorController personController;

    private InventoryItemType kind;

    protected override Transform RewardRoot => windows.TryGetValue(kind, out var window) ? window.Transform.Child(0) : base.RewardRoot;

    protected override AnimatorController? RewardController => kind == InventoryItemType.Plumber ? personController : base.RewardController;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        var reward = (settings as IPopupUnlockSettings)?.RewardObject;
        kind = KindOf(reward);
        bool isPicture = settings is IPopupUnlockSettings { RewardSprite: not null, RewardObject: null, RewardObjectFactory: null, RewardAmount: <= 1 };
        foreach (var (one, window) in windows)
            window.IsActive = one == kind && !isPicture;
        if (kind == InventoryItemType.None)
            bather = bather.GiveToPlumber(assets, player);
        base.Initialize(settings, stateEvents);
        RewardImage?.Owner.IsActive = isPicture;
        title.Text = titles[kind];
        if (settings is IPopupUnlockSettings unlock)
        {
            if (unlock.RewardAmount >= jackpot)
                title.Text = jackpotTitle;
            rewardName.Text = unlock.RewardName.ToUpperInvariant();
            RewardAmountText?.Text = $"+{unlock.RewardAmount}";
        }
    }

    /// <summary>It stands still while its picture is taken, which is pulled up like a blind; who has opened it goes on behind that.</summary>
    public override void Hide()
    {
        BackButton?.IsEnabled = false;
        CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => OnItemHide(null));
    }

    protected override void Enabled()
    {
        base.Enabled();
        Tween.After(TouchAfter, () => vibration.PlayVibration(HapticType.MediumImpact)).EndsWith(this);
    }

    /// <summary>Previews stand in a folder for each kind, and are named after it.</summary>
    private static InventoryItemType KindOf(SceneObject? reward) =>
        reward is null ? InventoryItemType.None
        : reward.GetBelow<Character>(evenInactive: true) is not null ? InventoryItemType.Plumber
        : reward.Name.Contains($"{InventoryItemType.Pet}", StringComparison.Ordinal) ? InventoryItemType.Pet
        : InventoryItemType.Connector;
}
