namespace UaMenu.V2;

/// <summary>Pictures that a tab may carry.</summary>
public enum TabIcon
{
    Cart = 0,
    Cross = 1,
    Dice = 2,
    Flask = 3,
    Gear = 4,
    Home = 5,
    Image = 6,
    Images = 7,
    Palette = 8,
    Wrench = 9,
}

/// <summary>The menu's tabs: a header and a panel each, of which one is seen.</summary>
public sealed class TabsWidget : Component
{
    private readonly List<Tab> tabs = [];
    private readonly List<TabPanel> tabsContainers = [];
    private int selectedTab = -1;

    [Authored] private TabPanel tabTemplate;
    [Authored] private Transform container;
    [Authored] private Tab tabHeaderTemplate;
    [Authored] private Transform tabsContainer;
    [Authored] private Sprite[] icons = [];

    /// <summary>Also comes where the tab was chosen already.</summary>
    public event Action<int>? OnTabChanged;

    /// <summary>-1 while there is none.</summary>
    public int SelectedTab
    {
        get => selectedTab;
        set => SelectTab(value);
    }

    /// <returns>The new tab's number.</returns>
    public int AddTab(TabIcon icon) => AddTab(icon.ToString());

    /// <inheritdoc cref="AddTab(TabIcon)"/>
    public int AddTab(string spriteName) =>
        AddTab(Array.Find(icons, icon => icon.Name.Equals(spriteName, StringComparison.OrdinalIgnoreCase)));

    /// <inheritdoc cref="AddTab(TabIcon)"/>
    public int AddTab(int tabIconIndex) => AddTab(tabIconIndex >= 0 && tabIconIndex < icons.Length ? icons[tabIconIndex] : null);

    /// <summary>Without a picture the header keeps its own.</summary>
    /// <inheritdoc cref="AddTab(TabIcon)"/>
    public int AddTab(Sprite? tabImage)
    {
        var header = tabHeaderTemplate.Copy(tabsContainer);
        header.Owner.IsActive = true;
        header.OnTabClicked += tab => SelectTab(tabs.IndexOf(tab));
        header.SetIcon(tabImage);
        tabs.Add(header);
        var panel = tabTemplate.Copy(container);
        panel.Owner.IsActive = false;
        tabsContainers.Add(panel);
        SelectTab(0);
        return tabs.Count - 1;
    }

    /// <summary>Where the widgets of a tab stand. For a number without a tab it is the first one's, which is made where there is none.</summary>
    public Transform GetTabContainer(int index)
    {
        if (tabsContainers.Count == 0)
            AddTab((Sprite?)null);
        return tabsContainers[index >= 0 && index < tabsContainers.Count ? index : 0].Container;
    }

    /// <summary>A number without a tab does nothing.</summary>
    public void SelectTab(int index)
    {
        if (index < 0 || index >= tabs.Count)
            return;
        for (int i = 0; i < tabs.Count; i++)
        {
            tabsContainers[i].Owner.IsActive = i == index;
            tabs[i].ActiveTab = i == index;
        }
        selectedTab = index;
        OnTabChanged.Raise(index, this);
    }
}
