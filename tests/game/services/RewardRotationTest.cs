using Kvor.Services;
using Modules.General;
using static Kvor.Services.PlumberSkinType;

namespace Tests;

public sealed class RewardRotationTest : OwnedTest
{
    /// <summary>Where the rotation stands, what is reserved, and what the player owns; then what comes, and where the rotation stands after it.</summary>
    [Theory]
    [InlineData(0, -1, "", "Chemist", 1)]
    [InlineData(3, -1, "", "Ninja", 0)]
    [InlineData(0, 1, "Fireman", "Clown", 3)]
    [InlineData(0, 2, "Ninja Chemist Clown", "Fireman", 0)]
    [InlineData(0, 2, "Ninja Chemist Fireman Clown", null, 0)]
    [InlineData(0, 9, "Ninja Chemist Clown", "Fireman", 2)]
    [InlineData(-3, -1, "", null, -2)]
    public void Each_kind_has_its_order(int stored, int reserved, string owned, string? next, int storedThen)
    {
        foreach (string skin in owned.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Shop.TryUnlockItem(Enum.Parse<PlumberSkinType>(skin), select: false);
        CustomPrefs.SetInt("reward_plumber_index", stored);
        CustomPrefs.SetInt("special_reward_plumber_index", reserved);
        Assert.Equal(next, NameOf(Rotation.GetNextRewardItem(InventoryItemType.Plumber)));
        Assert.Equal(storedThen, CustomPrefs.GetInt("reward_plumber_index"));
    }

    [Fact]
    public void The_gift_waits_for_the_player_and_nobody_else_gets_it()
    {
        Assert.Equal("Chemist", NameOf(Rotation.GetSpecialRewardItem(InventoryItemType.Plumber)));
        Shop.TryUnlockRandomItem(InventoryItemType.Plumber, select: false);
        Assert.Equal("Chemist", NameOf(Rotation.GetSpecialRewardItem(InventoryItemType.Plumber)));
        Assert.Equal(3, Rotation.GetLockedCount(InventoryItemType.Plumber));

        Shop.TryUnlockItem(Chemist, select: false);
        Assert.Equal("Clown", NameOf(Rotation.GetSpecialRewardItem(InventoryItemType.Plumber)));
    }

    [Fact]
    public void Every_level_brings_the_gift_nearer()
    {
        CustomPrefs.SetInt("special_reward_progress_index", -1);
        for (int level = 0; level < 4; level++)
            Rotation.ClaimProgress();
        Assert.Equal((20, 30, true), (Rotation.PrevGiftProgress, Rotation.GetCalculatedMaxGiftProgress, Rotation.IsAllGiftProgressReceived));

        Rotation.ClaimGiftProgress(Rotation.GetSpecialRewardItem(InventoryItemType.Plumber)!, RewardedVideoShowingAdsState.None, isAutoSelect: true);
        Assert.Equal((0, 50, Chemist), (Rotation.PrevGiftProgress, Rotation.GetCalculatedMaxGiftProgress, Hub.PlayerDataService.Skins.PlumberSkin));
        Rotation.SkipGiftProgress();
        Rotation.SkipGiftProgress();
        Assert.Equal(50, Rotation.GetCalculatedMaxGiftProgress);
        Assert.Equal("Clown", NameOf(Rotation.GetSpecialRewardItem(InventoryItemType.Plumber)));
    }

    [Fact]
    public void Chests_take_turns_with_the_kinds_that_have_something_left()
    {
        CustomPrefs.SetInt("single_chest_reward_index", -1);
        var chest = Hub.Chests.SingleChest;
        Assert.Equal("Chemist", NameOf(chest.GetRewardItem()));
        Assert.Equal("Owl", NameOf(chest.GetRewardItem()));
        Shop.TryUnlockItem(PetType.Owl, select: false);
        Assert.Equal("Fireman", NameOf(chest.GetRewardItem()));
        Assert.Equal("Clown", NameOf(chest.GetRewardItem()));
        Assert.Null(Hub.Chests.NineChests.GetBestPrize());
    }

    [Fact]
    public void The_room_with_nine_chests_never_repeats_a_common_prize()
    {
        var room = Hub.Chests.NineChests;
        Assert.InRange(room.BestPrizeOpenIndex(), 6, 8);
        Assert.Equal([1, 2, 3], room.GetCommonItems(8).Select(static item => item.RewardAmount).Order());
        Assert.Null(room.GetTopCommonItem());
    }

    private static string? NameOf(IRewardItem? reward) => reward?.CreateInventoryItem()?.AsEnum().ToString();
}
