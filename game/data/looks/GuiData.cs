/*
 * Gives a button's animator one of two shared controllers, bouncing or static, and keeps no record
 * of which animators it changed.
 */
namespace Quellan.Data;

/// <summary>What buttons do while nobody touches them.</summary>
public sealed class GuiData : Asset
{
    [Authored] private AnimatorController buttonStaticController;
    [Authored] private AnimatorController buttonBounceController;

    public void SetButtonBounceActive(Animator animator, bool isActive) => animator.Controller = isActive ? buttonBounceController : buttonStaticController;
}
