namespace Modules.UiKit;

/// <summary>What lies around a popup: a click there closes it, where it can be closed.</summary>
public sealed class BesidePopup : Component, IPointerClick
{
    void IPointerClick.PointerClick(PointerEvent pointer) => GetAbove<UiPopup>()?.GoBack();
}
