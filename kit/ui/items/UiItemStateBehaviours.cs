namespace Modules.UiKit;

/// <summary>Stands on the state in which an item comes: entered, it begins; left, the item is there.</summary>
public sealed class UiItemShowStateBehaviour : StateBehaviour
{
    public event Action? OnUiItemShow;
    public event Action? OnUiItemShown;

    protected override void Entered(Animator animator) => OnUiItemShow.Raise();

    protected override void Left(Animator animator) => OnUiItemShown.Raise();
}

/// <summary>Stands on the state in which an item goes.</summary>
public sealed class UiItemHideStateBehaviour : StateBehaviour
{
    public event Action? OnUiItemHide;
    public event Action? OnUiItemHidden;

    protected override void Entered(Animator animator) => OnUiItemHide.Raise();

    protected override void Left(Animator animator) => OnUiItemHidden.Raise();
}
