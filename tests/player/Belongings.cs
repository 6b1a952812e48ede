using Kvor.Services;
using Modules.Builder;
using PrefsKeys = Kvor.Services.PrefsKeys;

namespace Playing;

/// <summary>What a player would miss. What he has won and not taken yet is his, too.</summary>
internal readonly record struct Belongings(int Level, int Coins, int Keys, int Stars, int Things, int Buildings)
{
    /// <summary>Under these stands what was built.</summary>
    private static readonly Lazy<string[]> buildings = new(static () =>
    {
        var storage = new ItemsUnlockStorage();
        return [.. BuilderData.Instance.ItemsUnlockOrder.SelectMany(item => item.Variants, (item, look) => storage.GetPrefsKey(item.Id, look.VariantId))];
    });

    public static Belongings Count()
    {
        var owed = Preferences.GetText(PrefsKeys.OwedRewards).Split(';', StringSplitOptions.RemoveEmptyEntries).Select(static debt => debt.Split(':')[^1]).ToList();
        var coins = owed.FindAll(static one => int.TryParse(one, out _));
        return new Belongings(
            Preferences.GetInt(PrefsKeys.CurrentLevel, 1),
            // No purse holds more than its number, whatever a damaged save owes.
            (int)Math.Clamp(Preferences.GetInt(PrefsKeys.MoneyAmount) + coins.Sum(long.Parse), int.MinValue, int.MaxValue),
            Preferences.GetInt(PrefsKeys.KeysAmount),
            Preferences.GetInt(PrefsKeys.StarsAmount),
            Entries(Preferences.GetText(PrefsKeys.Inventory.Items)) + owed.Count - coins.Count,
            buildings.Value.Count(Preferences.Has)
        );
    }

    private static int Entries(string list) => list.Count(static letter => letter == '"') / 2;
}
