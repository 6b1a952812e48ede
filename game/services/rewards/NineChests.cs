using Modules.General;
using Quellan.Data;

namespace Kvor.Services;

/// <summary>The room with nine chests in groups of three.</summary>
public sealed class NineChests(IPrefsService prefsService, IShopService shopService)
{
    public const int MaxKeysCount = 3;
    public const int KeysRequiredToShowScreen = 3;

    private const int chestsInGroup = 3;

    private readonly NineChestsSettings nineChestsSettings = DataHub.Instance.Chests.NineChestsSettings;

    /// <summary>The chest that holds the best prize, from 0 to 8.</summary>
    public int BestPrizeOpenIndex()
    {
        var weights = nineChestsSettings.ChanceWeights;
        float drawn = Chance.Between(0f, weights.Sum());
        float reached = 0;
        int group = Array.FindIndex(weights, weight => (reached += weight) >= drawn);
        return Math.Max(group, 0) * chestsInGroup + Chance.Between(0, chestsInGroup);
    }

    /// <summary>A skin; nothing when the player has them all.</summary>
    public IRewardItem? GetBestPrize() =>
        PrizeCycle.GetNext(nineChestsSettings.BestPrizes, PrefsKeys.Chests.BestPrizeIndex, prefsService, shopService.RewardItemsController);

    public IRewardItem? GetTopCommonItem() => nineChestsSettings.TopCommonPrizes.RandomObject();

    /// <summary>Different ones in random order; fewer where there are not so many.</summary>
    public IRewardItem[] GetCommonItems(int count) => [.. nineChestsSettings.CommonPrizes.RandomObjects(count)];
}
