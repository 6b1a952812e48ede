using System.Globalization;
using Newtonsoft.Json;
using Quellan.Data;

namespace Kvor.Services;

/// <summary>Only for records of the older roulette: the game's own shows a <see cref="Modules.UiKit.Reward"/>. Coins or a skin.</summary>
public class RouletteRewardInfo : PolymorphicObject
{
    /// <summary>How likely it is among the others.</summary>
    [JsonProperty]
    public int WeightFromPack { get; set; } = 1;

    public virtual RouletteRewardType Type => throw new NotImplementedException();

    /// <summary>It can still be won.</summary>
    public virtual bool IsAvailable(IShopService shop) => throw new NotImplementedException();

    public virtual InventoryItem? CreateInventoryItem() => throw new NotImplementedException();
}

public sealed class CurrencyRouletteRewardInfo : RouletteRewardInfo
{
    [JsonProperty("value")]
    public int Value { get; set; }

    public override RouletteRewardType Type => RouletteRewardType.Currency;

    public override bool IsAvailable(IShopService shop) => true;

    public string UiRewardText => Value.ToString(CultureInfo.InvariantCulture);

    public override InventoryItem? CreateInventoryItem() => null;
}

public sealed class CannonRouletteRewardInfo : RouletteRewardInfo
{
    [JsonProperty("skinType")]
    public PlumberSkinType SkinType { get; set; } = PlumberSkinType.Mario;

    public override RouletteRewardType Type => RouletteRewardType.Cannon;

    /// <exception cref="InvalidOperationException">The shop does not know the skin.</exception>
    public override bool IsAvailable(IShopService shop) =>
        !shop.GetItems(InventoryItemType.Plumber).First(item => item.InventoryItem.AsPlumberSkin() == SkinType).IsUnlocked;

    public override InventoryItem CreateInventoryItem() => new(InventoryItemType.Plumber, SkinType, isTaken: false);
}
