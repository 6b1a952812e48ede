using Modules.General;

namespace Modules.Builder;

/// <summary>Remembers which looks were built.</summary>
public sealed class ItemsUnlockStorage
{
    public string GetPrefsKey(string itemId, string variantId) => $"{PrefsKeys.Builder.ItemUnlockedPrefix}_{itemId}_{variantId}";

    /// <summary>In the order of the settings.</summary>
    public IEnumerable<string> GetUnlockedVariantIds(string itemId) =>
        BuilderData.Instance.GetItemData(itemId).Variants.Select(static variant => variant.VariantId).Where(variantId => CustomPrefs.GetBool(GetPrefsKey(itemId, variantId)));

    public void UnlockVariantId(string itemId, string variantId) => CustomPrefs.SetBool(GetPrefsKey(itemId, variantId), true);
}
