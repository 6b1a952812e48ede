namespace DevMenu;

/// <summary>The panel with a view for each line of the content.</summary>
public sealed class DevMenu : Component
{
    [Authored] private Button buttonClose;
    [Authored] private Transform widgetsParent;
    [Authored] private Image? menuOpacityImage;
    [Authored] private UIButtonWidget buttonWidgetTemplate;
    [Authored] private UISwitchWidget switchWidgetTemplate;
    [Authored] private UIColorWidget colorWidgetTemplate;
    [Authored] private UIInputWidget inputWidgetTemplate;
    [Authored] private UITumblerWidget tumblerWidgetTemplate;
    [Authored] private UISeparatorWidget separatorWidgetTemplate;
    [Authored] private UISliderWidget sliderWidgetTemplate;
    [Authored] private UICameraUtilsWidget cameraUtilsWidgetTemplate;
    [Authored] private UIColorSchemesWidget colorSchemesWidgetTemplate;
    [Authored] private UIDropdownWidget dropdownWidgetTemplate;
    [Authored] private UIRadioButtonsWidget radiobuttonsWidgetTemplate;

    public event Action? OnClose;

    public float Opacity
    {
        set => menuOpacityImage?.Alpha = value;
    }

    protected override void Created() => buttonClose.Clicked += () => OnClose.Raise(this);

    public void AddButton(ButtonWidget widget) => Add(widget, buttonWidgetTemplate).Init(widget.Label, widget.Text, widget.OnClick);

    public void AddColor(ColorWidget widget) => Add(widget, colorWidgetTemplate).Init(widget.Label, widget.CurrentColor, widget.OnChange);

    public void AddInputField(InputWidget widget) => Add(widget, inputWidgetTemplate).Init(widget.Label, widget.defaultValue, widget.SetValue);

    public void AddSwitcher(SwitchWidget widget) =>
        Add(widget, switchWidgetTemplate).Init(widget.Label, widget.Items, widget.CurrentIndex, widget.OnValueChange, widget.OnIndexChange, widget.OnChange);

    public void AddTumbler(TumblerWidget widget) => Add(widget, tumblerWidgetTemplate).Init(widget.Label, widget.IsOn, widget.OnChange);

    public void AddSeparator(SeparatorWidget widget) => Add(widget, separatorWidgetTemplate).Init(widget.Label);

    public void AddSlider(SliderWidget widget) =>
        Add(widget, sliderWidgetTemplate).Init(widget.Label, widget.Value, widget.MinValue, widget.MaxValue, widget.OnChange);

    public void AddCameraPreset(StaticCameraPresetWidget widget) => Add(widget, cameraUtilsWidgetTemplate).Init();

    public void AddColorScheme(ColorSchemeWidget widget) => Add(widget, colorSchemesWidgetTemplate).Init(widget.OnChange);

    public void AddDropdown(DropdownWidget widget) =>
        Add(widget, dropdownWidgetTemplate).Init(widget.Label, widget.Options, widget.OnChange, widget.SelectedIndex);

    public void AddRadioButtons(RadioButtonsWidget widget) =>
        Add(widget, radiobuttonsWidgetTemplate).Init(widget.Label, widget.Options, widget.OnChange, widget.SelectedIndex);

    private T Add<T>(Widget widget, T template)
        where T : Component
    {
        var view = template.Copy(widgetsParent);
        view.Owner.IsActive = true;
        widget.InstantiatedWidget = view.Owner;
        widget.UpdateOutlineColor();
        return view;
    }
}
