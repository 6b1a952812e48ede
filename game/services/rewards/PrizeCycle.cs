namespace Kvor.Services;

/// <summary>Chests take turns with the kinds of skins, and leave out those that have nothing left.</summary>
internal static class PrizeCycle
{
    /// <param name="key">Where the chest keeps the kind that comes next.</param>
    public static IRewardItem? GetNext(InventoryItemType[] kinds, string key, IPrefsService prefsService, RewardItemsController rotation)
    {
        int start = Math.Max(0, prefsService.GetInt(key, 0)) % kinds.Length;
        int next = start;
        IRewardItem? prize;
        do
        {
            prize = rotation.GetNextRewardItem(kinds[next]);
            next = (next + 1) % kinds.Length;
        } while (prize is null && next != start);
        prefsService.SetInt(key, next);
        return prize;
    }
}
