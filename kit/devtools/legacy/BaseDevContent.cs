namespace DevMenu;

/// <summary>
/// What a menu holds, line by line: <c>new BaseDevContent().AddSeparator("Hoses").AddSlider("Length", 14, 5, 30, SetLength)</c>.
/// <see cref="DevMenuManager.Initialize"/> shows it.
/// </summary>
public class BaseDevContent : IDisposable
{
    private readonly List<Widget> widgets = [];

    static BaseDevContent() => Runtime.AlsoReset(static () => (OnChangeMenuOpacity, OnChangeDebugButtonVisibility) = (null, null));

    public BaseDevContent()
    {
        AddSlider("Прозрачность меню", 0, 0, 1, ChangeMenuOpacity);
        DevCanvas.OnDevContentEnable += DevCanvas_OnDevContentEnable;
        DevMenuSettings.OnOutlineColorChanged += DevMenuSettings_OnOutlineColorChanged;
    }

    public static event Action<float>? OnChangeMenuOpacity;

    /// <summary>The button that opens the menu is seen (true) or not, but still there.</summary>
    public static event Action<bool>? OnChangeDebugButtonVisibility;

    public IReadOnlyList<Widget> Widgets => widgets;

    public BaseDevContent AddButtonWidget(string label, string text, Action onClick) => Add(new ButtonWidget(label, text, onClick));

    public BaseDevContent AddColorWidget(string label, Color currentColor, Action<Color>? onChange) => Add(new ColorWidget(label, currentColor, onChange));

    public BaseDevContent AddDropdownWidget(string label, string[] options, Action<int> onChange, int selected, string? widgetName = null) =>
        Add(new DropdownWidget(widgetName, label, options, onChange, selected));

    public BaseDevContent AddRadiobuttonsWidget(string label, string[] options, Action<int> onChange, int selected) =>
        Add(new RadioButtonsWidget(label, options, onChange, selected));

    public BaseDevContent AddColorSchemeWidget(Action<Color, int>? onChange) => Add(new ColorSchemeWidget(onChange));

    public BaseDevContent AddStaticCameraPresetsWidget() => Add(new StaticCameraPresetWidget());

    public BaseDevContent AddInputWidget(string label, Action<string> setValue) => Add(new InputWidget(label, setValue));

    public BaseDevContent AddInputWidget(string label, string defaultValue, Action<string> setValue) => Add(new InputWidget(label, defaultValue, setValue));

    public BaseDevContent AddInputIntWidget(string label, Action<int> setValue) => Add(new InputIntWidget(label, setValue));

    public BaseDevContent AddInputIntWidget(string label, int defaultValue, Action<int> setValue) => Add(new InputIntWidget(label, defaultValue, setValue));

    public BaseDevContent AddInputFloatWidget(string label, Action<float> setValue) => Add(new InputFloatWidget(label, setValue));

    public BaseDevContent AddInputFloatWidget(string label, float defaultValue, Action<float> setValue) => Add(new InputFloatWidget(label, defaultValue, setValue));

    public BaseDevContent AddSwitchWidget(string label, string[] items, int currentIndex, Action<string> onValueChange) =>
        Add(new SwitchWidget(label, items, currentIndex, onValueChange));

    public BaseDevContent AddSwitchWidget(string label, string[] items, int currentIndex, Action<int> onIndexChange) =>
        Add(new SwitchWidget(label, items, currentIndex, onIndexChange));

    public BaseDevContent AddSwitchWidget(string label, string[] items, int currentIndex, Action<int, string> onChange) =>
        Add(new SwitchWidget(label, items, currentIndex, onChange));

    public BaseDevContent AddTumblerWidget(string label, bool isOn, Action<bool> onChange) => Add(new TumblerWidget(label, isOn, onChange));

    public BaseDevContent AddSeparator(string label) => Add(new SeparatorWidget(label));

    public BaseDevContent AddSlider(string label, float value, float minValue, float maxValue, Action<float> onChange) =>
        Add(new SliderWidget(label, value, minValue, maxValue, onChange));

    /// <summary>A part of the view that shows the line of that name; null before the menu was built.</summary>
    public T? GetWidget<T>(string widgetInstanceName)
        where T : class => widgets.Find(widget => widget.InstanceName == widgetInstanceName)?.InstantiatedWidget.OrNone()?.Get<T>();

    public virtual void ChangeMenuOpacity(float value) => OnChangeMenuOpacity.Raise(value);

    /// <summary>The menu no longer tells this content anything.</summary>
    public void Dispose()
    {
        DevCanvas.OnDevContentEnable -= DevCanvas_OnDevContentEnable;
        DevMenuSettings.OnOutlineColorChanged -= DevMenuSettings_OnOutlineColorChanged;
        GC.SuppressFinalize(this);
    }

    protected static void ChangeDebugButtonVisibility(bool isVisible) => OnChangeDebugButtonVisibility.Raise(isVisible);

    protected virtual void DevMenuSettings_OnOutlineColorChanged()
    {
        foreach (var widget in widgets)
            widget.UpdateOutlineColor();
    }

    /// <summary>The menu was opened (true) or closed.</summary>
    protected virtual void DevCanvas_OnDevContentEnable(bool isShowing) { }

    private BaseDevContent Add(Widget widget)
    {
        widgets.Add(widget);
        return this;
    }
}

/// <summary>What most games want to change for their videos.</summary>
public abstract class OptionalDevContent : BaseDevContent
{
    protected OptionalDevContent(string[] backgrounds, int currentIndex, Color currentColor)
    {
        AddButtonWidget("Unlock all", "UNLOCK", OnUnlockAll);
        AddTumblerWidget("UI/UX", true, OnChangeUIUX);
        AddSwitchWidget("Background", backgrounds, currentIndex, OnChangeBackground);
        AddColorWidget("BackgroundColor", currentColor, OnChangeBackgroundColor);
        AddSeparator("Game settings");
    }

    protected abstract void OnUnlockAll();

    protected abstract void OnChangeUIUX(bool isActive);

    protected abstract void OnChangeBackground(string backgroundName);

    protected abstract void OnChangeBackgroundColor(Color backgroundColor);
}
