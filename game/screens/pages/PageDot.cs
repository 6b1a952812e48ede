namespace Kvor.Gui;

public enum PageDotState
{
    Inactive = 0,
    Active = 1,
}

/// <summary>Stands for a page.</summary>
public sealed class PageDot : Component
{
    [Authored] private Image icon;
    [Authored] private Sprite activeStateIcon;
    [Authored] private Sprite inactiveStateIcon;

    private PageDotState currentState;

    public PageDotState State
    {
        get => currentState;
        set
        {
            if (currentState != value)
                SetState(value);
        }
    }

    public void SetState(PageDotState state)
    {
        currentState = state;
        icon.Sprite = state == PageDotState.Active ? activeStateIcon : inactiveStateIcon;
    }

    protected override void Created() => SetState(PageDotState.Inactive);
}
