namespace Modules.UiKit;

public enum GalleryScrollDirection
{
    /// <summary>As the screen is made.</summary>
    Default = 0,
    Horizontal = 1,
    Vertical = 2,
}

/// <summary>How a tab is filled up with empty places.</summary>
public enum GalleryFillMode
{
    None = 0,

    /// <summary>So many more.</summary>
    AddCount = 1,

    /// <summary>Until there are so many.</summary>
    MatchCount = 2,

    /// <summary>Until the last row or page is full.</summary>
    Fit = 3,
}

public interface IGallerySettings : IScreenSettings
{
    /// <summary>A bought thing was shown: its list, and it.</summary>
    Action<string, Reward>? OnItemOpened { get; }

    /// <summary>The player wears it from now on.</summary>
    Action<string, Reward>? OnItemSelected { get; }

    /// <summary>May change the tabs before they are put in order.</summary>
    Action<List<GalleryTabData>>? OnDataPrepared { get; }

    /// <summary>What one film earns.</summary>
    int Reward { get; }

    /// <summary>Above 0: so many columns.</summary>
    int RowsCount { get; }

    GalleryScrollDirection ScrollDirection { get; }

    string? Title { get; }

    int SelectedTab { get; }

    Action<string, int>? AdvertisingRewardCallback { get; }

    /// <summary>Less than nothing pays.</summary>
    Action<int> AddCurrency { get; }

    Func<int> GetCurrency { get; }
}

/// <inheritdoc cref="IGallerySettings"/>
public sealed class GallerySettings : IGallerySettings
{
    public Action<string, Reward>? OnItemOpened { get; set; }
    public Action<string, Reward>? OnItemSelected { get; set; }
    public Action<List<GalleryTabData>>? OnDataPrepared { get; set; }
    public int Reward { get; set; }
    public int RowsCount { get; set; }
    public GalleryScrollDirection ScrollDirection { get; set; }
    public string? Title { get; set; }
    public int SelectedTab { get; set; }
    public Action<string, int>? AdvertisingRewardCallback { get; set; }
    public Action<int> AddCurrency { get; set; } = static _ => { };
    public Func<int> GetCurrency { get; set; } = static () => 0;
}

/// <summary>A tab: one list of the rewards pool.</summary>
public sealed class GalleryTabData
{
    public string id = "";
    public int order;
    public Sprite? icon;
    public List<GalleryItemData> itemsData = [];

    /// <summary>What the next closed thing costs.</summary>
    public int unlockPrice;

    public GalleryFillMode fillMode;
    public int fillCount;
    public bool isButtonsVisible = true;
    public bool isItemsSelectable = true;
}

/// <summary>A place on the shelf.</summary>
public sealed class GalleryItemData
{
    /// <summary>None for a place that stays empty.</summary>
    public Reward? reward;

    public int order;
    public bool isPremium;
    public bool isOpened;
    public bool isSelected;
    public bool isTemporal;
    public bool isSelectable = true;
}
