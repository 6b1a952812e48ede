namespace UaMenu.V2;

/// <summary>
/// For contents that were written for the older menu: the same calls, with a tab behind them, put their widgets into this one.
/// A switch and a group of buttons become lists.
/// </summary>
public sealed class V1Bridge
{
    private readonly DevContent devContent = DevContent.Instance;

    public ButtonModel? AddButtonWidget(string label, string text, Action? callback, int tabIndex = -1) =>
        devContent.AddWidget(new ButtonModel { Label = label, Button = text, onClick = callback }, tabIndex);

    public ColorModel? AddColorWidget(string label, Color currentColor, Action<Color>? onChange, int tabIndex = -1) =>
        devContent.AddWidget(new ColorModel { Label = label, Value = currentColor, onChange = onChange }, tabIndex);

    public DropdownModel? AddDropdownWidget(string label, string[] options, Action<int>? onChange, int selected, int tabIndex = -1) =>
        devContent.AddWidget(new DropdownModel { Label = label, Options = options, Value = selected, onIndexChange = onChange }, tabIndex);

    public DropdownModel? AddRadiobuttonsWidget(string label, string[] options, Action<int>? onChange, int selected, int tabIndex = -1) =>
        AddDropdownWidget(label, options, onChange, selected, tabIndex);

    public ColorSchemeModel? AddColorSchemeWidget(int tabIndex = -1) => devContent.AddWidget(new ColorSchemeModel(), tabIndex);

    /// <summary>This menu has none: the call is there so that contents need no change.</summary>
    public void AddStaticCameraPresetsWidget() { }

    public InputModel? AddInputWidget(string label, Action<string>? setValue, int tabIndex = -1) =>
        devContent.AddWidget(new InputModel { Label = label, onChange = setValue }, tabIndex);

    public IntInputModel? AddInputIntWidget(string label, Action<int>? setValue, int tabIndex = -1) =>
        devContent.AddWidget(new IntInputModel { Label = label, onChange = setValue }, tabIndex);

    public FloatInputModel? AddInputFloatWidget(string label, Action<float>? setValue, int tabIndex = -1) =>
        devContent.AddWidget(new FloatInputModel { Label = label, onChange = setValue }, tabIndex);

    public DropdownModel? AddSwitchWidget(string label, string[] items, int currentIndex, Action<string>? onValueChange, int tabIndex = -1) =>
        devContent.AddWidget(new DropdownModel { Label = label, Options = items, Value = currentIndex, onValueChange = onValueChange }, tabIndex);

    public DropdownModel? AddSwitchWidget(string label, string[] items, int currentIndex, Action<int>? onIndexChange, int tabIndex = -1) =>
        AddDropdownWidget(label, items, onIndexChange, currentIndex, tabIndex);

    public DropdownModel? AddSwitchWidget(string label, string[] items, int currentIndex, Action<int, string>? onChange, int tabIndex = -1) =>
        devContent.AddWidget(new DropdownModel { Label = label, Options = items, Value = currentIndex, onChange = onChange }, tabIndex);

    public TumblerModel? AddTumblerWidget(string label, bool isOn, Action<bool>? onChange, int tabIndex = -1) =>
        devContent.AddWidget(new TumblerModel { Label = label, Value = isOn, onChange = onChange }, tabIndex);

    public SeparatorModel? AddSeparator(string label, int tabIndex = -1) => devContent.AddWidget(new SeparatorModel { Label = label }, tabIndex);

    public SliderModel? AddSlider(string label, float value, float minValue, float maxValue, Action<float>? onChange, int tabIndex = -1) =>
        devContent.AddWidget(new SliderModel { Label = label, Value = value, Max = maxValue, Min = minValue, onChange = onChange }, tabIndex);
}
