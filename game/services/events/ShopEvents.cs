/*
 * Lets outside code raise the shop's events through methods; only an unlocking says which item it
 * concerns, the others carry nothing.
 */
namespace Kvor.Services;

/// <summary>What happens in the shop.</summary>
public sealed class ShopEvents
{
    public event Action<ShopItem>? ItemUnlocked;
    public event Action? ItemSelected;
    public event Action? TabSwitched;

    public void UnlockItem(ShopItem item) => ItemUnlocked.Raise(item);

    public void SelectItem() => ItemSelected.Raise();

    public void SwitchTab() => TabSwitched.Raise();
}
