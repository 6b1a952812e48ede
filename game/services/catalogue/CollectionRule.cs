using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Services;

/// <summary>Shop, wheel, rewards pool and content database speak of the same skins.</summary>
internal sealed class CollectionRule : ContentRule
{
    public override IEnumerable<string> FindFaults()
    {
        // Where they do not load, that has been told already.
        if (Assets.Load<CustomContentDatabase>("Data/Rewards/ContentDatabase") is not { } skins
            || Assets.Load<CustomRewardsPool>("Data/Rewards/RewardsPool") is not { } pool
            || Assets.Load<ShopData>("Data/Shop/Data_Shop") is not { } shop)
            yield break;
        string database = Assets.PlaceOf(skins, "");
        foreach (var item in skins.Items)
            if (!InventoryItem.ItemTypeToEnum.TryGetValue(item.ItemType, out var kind) || !Enum.TryParse(kind, item.SkinName, out _))
                yield return $"{database} has '{item.Id}', but there is no {item.ItemType} '{item.SkinName}'.";
        foreach (string id in pool.Rewards.Values.SelectMany(static list => list).Select(static reward => reward.Id).Distinct())
            if (skins.Get(id) is null)
                yield return $"{Assets.PlaceOf(pool, "")} gives '{id}', which {database} does not know.";
        if (Assets.Load<Quellan.Data.RouletteData>("Data/Roulette/Data_Roulette") is { } wheel)
            foreach (string list in wheel.AllLists)
                if (!pool.Rewards.ContainsKey(list))
                    yield return $"{Assets.PlaceOf(wheel, "itemsTypeRewards")} draws from '{list}', but there are only {string.Join(", ", pool.Rewards.Keys)}.";
        foreach (var kind in InventoryItem.ItemTypeToEnum.Keys)
            foreach (var reward in shop.GetRewardItems(kind))
                if (reward.CreateInventoryItem() is { } skin && skins.Find(skin) is null)
                    yield return $"{Assets.PlaceOf(shop, "")} sells the {kind} {skin.AsEnum()}, which {database} does not know.";
        foreach (var skin in RewardItemTypesPicker.GetAll())
            if (skins.Find(skin) is null)
                yield return $"Nobody can win the {skin.ItemType} {skin.AsEnum()}: {database} has no line for it.";
    }
}
