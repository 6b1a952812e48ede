namespace Kvor.Services;

/// <summary>A popup that is heard when it comes and when it goes.</summary>
public sealed class PopupSound : Component
{
    [Service] private ISoundsService sounds;

    protected override void Started() => sounds.Play("ui_popup_show");

    protected override void Destroyed() => sounds.Play("ui_popup_hide");
}
