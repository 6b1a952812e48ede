using Kvor.Services;

namespace Kvor.Gui;

/// <summary>Which list of the rewards pool a chest draws from: people, hose ends and pets take turns, and whatever has nothing left is passed over.</summary>
internal static class ChestLists
{
    /// <summary>Every call goes on to the next list: ask once for each chest.</summary>
    public static string[] Next(IPlayerDataService player)
    {
        if (CustomContentDatabase.Service.IsAllItemsReceived())
            return [PrizeLists.Default[0]];
        player.CurrentChestsListIndex = PrizeLists.Choose(player.CurrentChestsListIndex + 1, PrizeLists.Default);
        return [PrizeLists.Default[player.CurrentChestsListIndex]];
    }
}
