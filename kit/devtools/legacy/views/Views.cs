using System.Globalization;
using UaMenu.V2;

namespace DevMenu;

// The menu's views, by the names that its contents know. Each stands on the same object as the younger menu's view, which does the work.

/// <summary>Hands what it is told to the view beside it.</summary>
public abstract class UIWidget : Component
{
    private protected void Show(WidgetModel model) => Get<WidgetView>()!.Bind(model);
}

public sealed class UIButtonWidget : UIWidget
{
    public void Init(string label, string text, Action onClick) => Show(new ButtonModel { Label = label, Button = text, onClick = onClick });
}

public sealed class UIColorWidget : UIWidget
{
    private readonly ColorModel model = new();

    public string Label
    {
        set => model.Label = value;
    }

    /// <summary>The button beside the colours comes back to it.</summary>
    public Color CurrentColor
    {
        set => model.Value = model.DefaultColor = value;
    }

    /// <summary>Adds one who hears of each change.</summary>
    public Action<Color> OnColorChanged
    {
        set => model.onChange += value;
    }

    public void Init(string label, Color currentColor, Action<Color>? onChange)
    {
        (model.Label, model.Value, model.DefaultColor) = (label, currentColor, currentColor);
        model.onChange += onChange;
        Show(model);
    }
}

public sealed class UIInputWidget : UIWidget
{
    /// <param name="setValue">Hears the text whenever somebody has written, also where it is the same as before.</param>
    public void Init(string label, string defaultValue, Action<string> setValue)
    {
        Show(new InputModel { Label = label, Placeholder = defaultValue });
        GetBelow<TextField>(evenInactive: true)!.Ended += setValue;
    }
}

public sealed class UISwitchWidget : UIWidget
{
    public void Init(string label, string[] items, int currentIndex, Action<string>? onValueChange, Action<int>? onIndexChange, Action<int, string>? onChange) =>
        Show(
            new SwitchModel
            {
                Label = label,
                Options = items,
                Value = currentIndex,
                onChange = (index, item) =>
                {
                    onChange.Raise(index, item, this);
                    onValueChange.Raise(item, this);
                    onIndexChange.Raise(index, this);
                },
            }
        );
}

public sealed class UITumblerWidget : UIWidget
{
    public void Init(string label, bool isEnabled, Action<bool> onChange) => Show(new TumblerModel { Label = label, Value = isEnabled, onChange = onChange });
}

public sealed class UISeparatorWidget : UIWidget
{
    public void Init(string label) => Show(new SeparatorModel { Label = label });
}

public sealed class UISliderWidget : UIWidget
{
    [Authored] private Label minValue;
    [Authored] private Label maxValue;

    public void Init(string label, float value, float minValue, float maxValue, Action<float> setValue)
    {
        Show(new SliderModel { Label = label, Min = minValue, Max = maxValue, Value = value, onChange = setValue });
        (this.minValue.Text, this.maxValue.Text) = (Written(minValue), Written(maxValue));
    }

    private static string Written(float end) => end.ToString("0.0", CultureInfo.CurrentCulture);
}

public sealed class UIDropdownWidget : UIWidget
{
    private DropdownModel? model;

    /// <summary>A choice other than the first is told at once.</summary>
    public void Init(string label, string[] options, Action<int> callback, int selectedIndex)
    {
        model = new DropdownModel { Label = label, Options = options, onIndexChange = callback };
        Show(model);
        model.Value = selectedIndex;
    }

    /// <summary>Nothing is chosen then.</summary>
    public void SetOptions(string[] options)
    {
        model?.Value = -1;
        model?.Options = options;
    }
}

public sealed class UIRadioButtonsWidget : UIWidget
{
    public void Init(string label, string[] options, Action<int> callback, int selected) =>
        Show(new RadioModel { Label = label, Options = options, Value = selected, onChange = callback });
}

public sealed class UICameraUtilsWidget : Component
{
    private CameraUtilitiesView View => Get<CameraUtilitiesView>()!;

    public void Init() => View.Init();

    public void OnEnumerateCamerasClick() => View.OnEnumerateCamerasClick();

    public void OnCameraChanged(int index) => View.OnCameraChanged(index);

    public void OnCameraSizeChanged(float value) => View.OnCameraSizeChanged(value);

    public void OnCameraDistanceChanged(float value) => View.OnCameraDistanceChanged(value);

    public void OnPresetChanged(int index) => View.OnPresetChanged(index);

    public void OnApplyPreset() => View.OnApplyPreset();

    public void OnPresetSaved() => View.OnPresetSaved();
}
