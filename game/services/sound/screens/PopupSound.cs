namespace Kvor.Services;

/// <summary>A popup that is heard when it comes and when it goes.</summary>
public sealed class PopupSound : Component
{
    protected override void Started() => ServicesHub.Instance.Sounds.Play("ui_popup_show");

    protected override void Destroyed() => ServicesHub.Instance.Sounds.Play("ui_popup_hide");
}
