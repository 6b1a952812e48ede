/*
 * Keeps the owned skins in one list, read from the preferences at first use and written back as a
 * single JSON array of short texts. Queries and changes work on that list; a change reaches the
 * preferences only through Save, which adding and removing call on request. Stored text that is
 * damaged is handled in two ways: Load throws, while the first use through Items rescues what it
 * can.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kvor.Services;

/// <inheritdoc/>
public sealed class InventoryService(IPrefsService prefsService) : IInventoryService
{
    /// <summary>What could not be read, as it was.</summary>
    private const string UnreadableItems = PrefsKeys.Inventory.Items + "_unreadable";

    /// <summary>
    /// Null until the first use or a Load; an empty inventory is an empty list, not null.
    /// </summary>
    private List<InventoryItem>? itemsCache;

    private List<InventoryItem> Items => itemsCache ??= LoadOrRescue();

    /// <exception cref="InvalidOperationException">An entry is malformed. What was loaded before stays.</exception>
    /// <exception cref="JsonException">The whole text is.</exception>
    public void Load() => itemsCache = ReadStored();

    public void Save()
    {
        // Writes the whole list each time, so it also stores earlier changes that were made
        // without saving.
        prefsService.SetString(PrefsKeys.Inventory.Items, JsonConvert.SerializeObject(Items.Select(Format)));
        prefsService.SaveSoon();
    }

    public void SetTaken(InventoryItem item, bool isTaken)
    {
        // Changes the held object, not the one passed in; an item that is not held is ignored.
        if (Find(item) is { } held)
            held.IsTaken = isTaken;
    }

    /// <summary>
    /// The view wraps the current list. Load puts a new list in its place, and a view taken before
    /// then no longer follows.
    /// </summary>
    public IReadOnlyList<InventoryItem> GetAllItems() => Items.AsReadOnly();

    /// <summary>
    /// A new list, but with the held objects themselves: setting IsTaken on one changes the
    /// inventory.
    /// </summary>
    public IReadOnlyList<InventoryItem> GetItems(InventoryItemType itemType) => Items.FindAll(item => item.ItemType == itemType);

    public bool TryAddItem(InventoryItem item, bool save)
    {
        if (HasItem(item))
            return false;
        Items.Add(item);
        if (save)
            Save();
        return true;
    }

    public bool HasItem(InventoryItem item) => Items.Contains(item);

    public InventoryItem? TryRemoveItem(InventoryItem item, bool save)
    {
        if (Find(item) is not { } held)
            return null;
        Items.Remove(held);
        if (save)
            Save();
        // The held object carries the real IsTaken, which may differ from that of the argument, as
        // equality leaves it out.
        return held;
    }

    private InventoryItem? Find(InventoryItem item) => Items.Find(item.Equals);

    // ---- the stored form: ["1_20_0", ...] for kind, skin, and whether the player has looked at it

    private static string Format(InventoryItem item) =>
        string.Create(CultureInfo.InvariantCulture, $"{(int)item.ItemType}_{Convert.ToInt32(item.AsEnum(), CultureInfo.InvariantCulture)}_{(item.IsTaken ? 1 : 0)}");

    /// <summary>
    /// "2_20_1" becomes the connector Default3, already looked at. A kind without an enumeration,
    /// such as 0, gives null, as do missing or non-numeric fields; fields after the third are
    /// ignored.
    /// </summary>
    private static InventoryItem? Parse(string entry) =>
        entry.Split('_') is [var kind, var skin, var taken, ..]
        && Enum.TryParse(kind, out InventoryItemType itemType)
        && InventoryItem.ItemTypeToEnum.ContainsKey(itemType)
        && int.TryParse(skin, CultureInfo.InvariantCulture, out int number)
        && int.TryParse(taken, CultureInfo.InvariantCulture, out int isTaken)
            ? new InventoryItem(itemType, InventoryItem.AsEnum(itemType, number), isTaken != 0)
            : null;

    private List<InventoryItem> ReadStored() =>
        Split(StoredText).ConvertAll(static entry => Parse(entry) ?? throw new InvalidOperationException($"The inventory holds '{entry}', which is no item."));

    /// <summary>
    /// Empty text means that nothing is stored yet; the JSON parser would throw on it.
    /// </summary>
    private static List<string> Split(string text) => text.Length == 0 ? [] : [.. JArray.Parse(text).Select(static entry => entry.ToString())];

    private string StoredText => prefsService.GetString(PrefsKeys.Inventory.Items, "");

    /// <summary>The game must start whatever is stored: it goes on with what can be read, and throws nothing away.</summary>
    private List<InventoryItem> LoadOrRescue()
    {
        try
        {
            return ReadStored();
        }
        catch (Exception fault) when (fault is InvalidOperationException or JsonException)
        {
            string text = StoredText;
            // Must come before Save, which overwrites the damaged text under the usual key.
            prefsService.SetString(UnreadableItems, text);
            // The cache must be set before Save: Save reads Items, which with a null cache would
            // start this rescue again without end.
            itemsCache = [.. SplitIfPossible(text).Select(Parse).OfType<InventoryItem>()];
            Save();
            Log.Warning($"The inventory is damaged: {fault.Message} The game goes on with {itemsCache.Count} items; the whole text is kept under '{UnreadableItems}'.");
            return itemsCache;
        }
    }

    private static List<string> SplitIfPossible(string text)
    {
        try
        {
            return Split(text);
        }
        catch (JsonException)
        {
            // If the text is no JSON array, no entry can be saved, and the rescue goes on with an
            // empty inventory.
            return [];
        }
    }
}
