using Kvor.Services;

namespace Tests;

/// <summary>A small shop: plumbers 0 to 3 of the rotation are Ninja, Chemist, Fireman, Clown; there are two hose ends and one pet.</summary>
public abstract class OwnedTest : EngineTest
{
    private readonly ContentFixture content = new();

    protected OwnedTest()
    {
        content.Write("Coin.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"/>""");
        Reward("PlumberSkin", "Ninja", "Chemist", "Fireman", "Clown");
        Reward("Connector", "Frog", "Cake");
        Reward("Pet", "Owl");
        content.Write(
            "Data/Shop/Data_Shop.yaml",
            """
            !ShopData
            coinsIcon: Coin
            premiumSlotReward: 100
            giftProgressSequence: [30, 50]
            rewardItems: { Plumber: [Ninja, Chemist, Fireman, Clown], Connector: [Frog, Cake], Pet: Owl }
            """
        );
        content.Write(
            "Data/Chests/Data_Chests.yaml",
            """
            !ChestsData
            singleChestSettings: { rewards: [Plumber, Pet], ticketsRewardItem: !TicketsRewardItem { rewardAmount: 20 } }
            nineChestsSettings:
              bestPrizes: Pet
              chanceWeights: [0, 0, 1]
              topCommonPrizes: []
              commonPrizes: [!CoinsRewardItem { rewardAmount: 1 }, !CoinsRewardItem { rewardAmount: 2 }, !CoinsRewardItem { rewardAmount: 3 }]
            """
        );
        content.Write(
            "Data/MetaShop/Data_MetaShop.yaml",
            """
            !MetaShopData
            itemTypesOrder: [Connector, Plumber]
            slot1: &price { cashRange: [10, 70], cashStep: 0 }
            slot2: *price
            slot3: *price
            ticketsSlot1: &tickets { cashRange: [5, 8], cashStep: 2 }
            ticketsSlot2: *tickets
            ticketsSlot3: *tickets
            """
        );
    }

    protected static ServicesHub Hub => ServicesHub.Instance;

    protected static ShopService Shop => (ShopService)Hub.ShopService;

    protected static RewardItemsController Rotation => Shop.RewardItemsController;

    protected static InventoryItem Plumber(PlumberSkinType skin) => new(InventoryItemType.Plumber, skin, isTaken: false);

    protected override void CleanUp() => content.Dispose();

    private void Reward(string kind, params string[] skins)
    {
        foreach (string skin in skins)
            content.Write($"{skin}.yaml", $"!{kind}RewardItemAsset {{ skinType: {skin} }}");
    }
}
