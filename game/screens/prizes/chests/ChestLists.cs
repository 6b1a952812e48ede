using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Which list of the rewards pool a chest draws from: people, hose ends and pets take turns, and whatever has nothing left is passed over.</summary>
internal static class ChestLists
{
    private static readonly string[] lists = ["DefaultPlumbers", "DefaultConnectors", "DefaultPets"];

    /// <summary>Every call goes on to the next list: ask once for each chest.</summary>
    public static Reward? Draw(string meta, IPlayerDataService player) => Reward.CreateFromPool(meta, [Next(player)], skipReserved: true, shouldReserve: false);

    private static string Next(IPlayerDataService player)
    {
        if (CustomContentDatabase.Service.IsAllItemsReceived())
            return lists[0];
        int index = (player.CurrentChestsListIndex + 1) % lists.Length;
        for (int i = 0; i < lists.Length && CustomContentDatabase.IsComplete(lists[index]); i++)
            index = (index + 1) % lists.Length;
        player.CurrentChestsListIndex = index;
        return lists[index];
    }
}
