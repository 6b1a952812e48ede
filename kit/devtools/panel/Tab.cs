namespace UaMenu.V2;

/// <summary>The header of a tab.</summary>
public sealed class Tab : Component, IPointerClick
{
    [Authored] private SceneObject activeState;
    [Authored] private SceneObject inactiveState;
    [Authored] private Image[] icons = [];

    public event Action<Tab>? OnTabClicked;

    public bool ActiveTab
    {
        set => (activeState.IsActive, inactiveState.IsActive) = (value, !value);
    }

    public void SetIcon(Sprite? sprite)
    {
        if (sprite is null)
            return;
        foreach (var icon in icons)
            icon.Sprite = sprite;
    }

    public void OnClick() => OnTabClicked.Raise(this, this);

    void IPointerClick.PointerClick(PointerEvent pointer) => OnClick();
}

/// <summary>What is seen of a tab while it is chosen.</summary>
public sealed class TabPanel : Component
{
    [Authored] private Transform container;

    /// <summary>Holds the widgets.</summary>
    public Transform Container => container;
}
