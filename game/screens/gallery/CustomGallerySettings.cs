using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The shelf in the game's own currency. What is opened or chosen there, the plumber wears at once.</summary>
public sealed class CustomGallerySettings : IGallerySettings
{
    private readonly IShopService shop;

    public CustomGallerySettings(ISequencer sequencer, IShopService shop, ICurrencyService currency)
    {
        this.shop = shop;
        (AddCurrency, GetCurrency) = (currency.EarnMoney, currency.GetMoney);
        ((CustomRewardsPool)KitServices.GetRequiredService<IRewardsPool>()).ReceiveInitiallyOpened();
        CloseButtonOnCLick = () => sequencer.ExecuteTransition(Transition.ToMain);
    }

    public Action CloseButtonOnCLick { get; }
    public Action<string, Reward> OnItemOpened => OpenItem;
    public Action<string, Reward> OnItemSelected => SelectItem;
    public Action<List<GalleryTabData>>? OnDataPrepared => null;
    public int Reward => DataHub.Instance.Shop.AdReward;
    public int RowsCount => 0;
    public GalleryScrollDirection ScrollDirection => GalleryScrollDirection.Default;
    public string? Title => null;
    public int SelectedTab => 0;
    public Action<string, int>? AdvertisingRewardCallback => null;
    public Action<int> AddCurrency { get; }
    public Func<int> GetCurrency { get; }

    /// <param name="id">Of the tab.</param>
    public void OpenItem(string id, Reward reward)
    {
        KitServices.GetRequiredService<IRewardsPool>().MarkAsReceived(reward.Id);
        SelectItem(id, reward);
    }

    /// <inheritdoc cref="OpenItem"/>
    public void SelectItem(string id, Reward reward) => shop.TrySelectItem(reward);
}
