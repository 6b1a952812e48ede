using Modules.General;
using Newtonsoft.Json;
using JsonConvert = Newtonsoft.Json.JsonConvert;

namespace Modules.UiKit;

/// <summary>What the player has seen on the shelf: the rest is marked as new, once.</summary>
internal sealed class SeenItems(IRewardsPool pool)
{
    private const string ReceivedItemsKey = "gallery_received_items";

    private readonly List<string> receivedItems = Load();

    /// <param name="save">From now on it is seen.</param>
    public bool IsNewItem(string id, bool save)
    {
        if (receivedItems.Contains(id))
            return false;
        if (save)
        {
            receivedItems.Add(id);
            CustomPrefs.SetString(ReceivedItemsKey, JsonConvert.SerializeObject(receivedItems));
        }
        return !pool.InitiallyOpenedRewardsIds.Contains(id);
    }

    private static List<string> Load()
    {
        try
        {
            return CustomPrefs.GetString(ReceivedItemsKey) is { Length: > 0 } text ? JsonConvert.DeserializeObject<List<string>>(text) ?? [] : [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
