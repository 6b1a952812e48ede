namespace UaMenu.V2;

/// <summary>
/// The developer menu, a panel over the running game. It comes into being when somebody first asks for it; its events can be heard before.
/// Whoever wants something in it makes a model, adds it, and keeps it: <c>menu.AddWidget(new SliderModel { id = "speed", Label = "Speed", onChange = SetSpeed })</c>
/// </summary>
public sealed partial class DevContent : Component
{
    private const string Template = "DevMenu";
    private const int OpeningFingers = 4;

    private static DevContent? instance;

    private readonly List<WidgetView> views = [];
    private readonly List<WidgetModel> widgets = [];
    private int defaultTabIndex;
    private int nextIndexForId;

    /// <summary>Background of the panel: the menu is open while its object is active.</summary>
    [Authored] private Graphic menuObject;

    [Authored] private Graphic tabsBackground;
    [Authored] private TabsWidget tabs;
    [Authored] private Popup popup;
    [Authored] private Button? closeButton;

    static DevContent() => Runtime.AlsoReset(static () =>
    {
        (instance, OnActiveStateChanged, OnMenuOpacityChanged) = (null, null, null);
        (isSerializationEnabled, serializer) = (false, null);
        CountFingers = OneAtMost;
    });

    /// <summary>The menu was opened (true) or closed (false).</summary>
    public static event Action<bool>? OnActiveStateChanged;

    /// <summary>How much of the panel's background is seen, from 0 to 1.</summary>
    public static event Action<float>? OnMenuOpacityChanged;

    public static DevContent Instance => instance.OrNone() ?? Create();

    /// <summary>Nothing until somebody has asked for a menu.</summary>
    public static DevContent? InstanceIfExist => instance.OrNone();

    /// <summary>How many fingers touch the screen. Four open the menu; a mouse is one.</summary>
    public static Func<int> CountFingers { get; set; } = OneAtMost;

    public bool IsActive => menuObject.Owner.IsActive;

    public TabsWidget Tabs => tabs;

    /// <summary>For short messages of all widgets.</summary>
    public Popup Popup => popup;

    protected override void Created()
    {
        instance = this;
        if (closeButton is not null)
            closeButton.Clicked += () => SetActive(false);
        Application.FocusChanged += SaveUnwatched;
    }

    protected override void Destroyed() => Application.FocusChanged -= SaveUnwatched;

    protected override void LateUpdate()
    {
        if (CountFingers() == OpeningFingers)
            SetActive(true);
    }

    public void SetActive(bool state)
    {
        if (state == IsActive)
            return;
        menuObject.Owner.IsActive = state;
        if (state)
            Keys.CatchEscape(this, () => SetActive(false));
        else
            Keys.ReleaseEscape(this);
        OnActiveStateChanged.Raise(state, this);
        if (!state && isSerializationEnabled)
            SaveUaData();
    }

    /// <summary>Where widgets go that name no tab.</summary>
    public void SetDefaultTabIndex(int tabIndex) => defaultTabIndex = tabIndex;

    /// <summary>Puts a widget at the end of a tab. Answers the same model, or null where no view could be made.</summary>
    public T? AddWidget<T>(T widget, int tabIndex = -1)
        where T : WidgetModel => AddWidget(widget, tabs.GetTabContainer(tabIndex < 0 ? defaultTabIndex : tabIndex));

    /// <inheritdoc cref="AddWidget{T}(T, int)"/>
    public T? AddWidget<T>(T widget, Transform container)
        where T : WidgetModel
    {
        var view = WidgetsConfigStorage.Instance.GetTemplate(widget.GetType()).Copy(container);
        if (!view.Exists())
            return null;
        if (string.IsNullOrEmpty(widget.id))
            widget.id = $"widget_{++nextIndexForId}";
        view.Bind(widget);
        views.Add(view);
        widgets.Add(widget);
        if (widget.ShouldBeSerialized && isSerializationEnabled)
            PopulateWidget(widget);
        return widget;
    }

    public void RemoveWidgets(params string[] widgetIds)
    {
        foreach (string id in widgetIds)
        {
            if (widgets.Find(widget => widget.id == id) is not { } widget)
                continue;
            widgets.Remove(widget);
            if (widget.widgetInstance.OrNone() is not { } view)
                continue;
            // With a group goes all that stands in it: else its names would be taken for ever.
            widgets.RemoveAll(one => one.widgetInstance.OrNone()?.Transform.IsWithin(view.Transform) == true);
            views.RemoveAll(one => !one.Exists() || one.Transform.IsWithin(view.Transform));
            view.Owner.Destroy();
        }
    }

    /// <summary>The panel's background is clear from then on, so that the game is seen behind the widgets.</summary>
    public void AddTransparencySlider(int tabIndex = -1)
    {
        var slider = new SliderModel { id = "transparency_slider", Label = "Прозрачность меню", Value = 1, onChange = SetOpacity };
        AddWidget(slider, tabIndex);
        slider.Value = 0;
    }

    public void AddBuildInfoWidget(int tabIndex = -1) => AddWidget(new BuildInfoModel(), tabIndex);

    public void AddSaveLoadButtons(int tabIndex = -1) =>
        AddWidget(
            new DoubleButtonModel
            {
                id = "save_button",
                MainButton = "Сохранить",
                onMainButtonClick = SaveData,
                SecondaryButton = "Загрузить",
                onSecondaryButtonClick = LoadData,
            },
            tabIndex
        );

    private static int OneAtMost() => Pointer.IsHeld ? 1 : 0;

    private static DevContent Create()
    {
        var template =
            Assets.Load<DevContent>(Template) ?? throw new InvalidOperationException($"There is no developer menu: '{Template}' does not load from {ContentFolder.Root}.");
        return template.Copy();
    }

    private void SetOpacity(float opacity)
    {
        menuObject.Alpha = tabsBackground.Alpha = opacity;
        OnMenuOpacityChanged.Raise(opacity, this);
    }
}
