using System.Globalization;
using UaMenu.V2;

namespace DevMenu;

/// <summary>Describes one line of the menu: what it says, where it begins, and who hears of changes.</summary>
public class Widget(string label, string? instanceName = null)
{
    public string Label { get; } = label;

    /// <summary>Under this name the content finds the view again.</summary>
    public string? InstanceName { get; } = instanceName;

    /// <summary>None until the menu was built.</summary>
    public SceneObject? InstantiatedWidget { get; set; }

    /// <summary>Gives the edges of its texts the colour of the settings.</summary>
    public void UpdateOutlineColor()
    {
        if (!InstantiatedWidget.Exists())
            return;
        var settings = DevMenuSettings.Instance;
        var texts = new List<Label>();
        InstantiatedWidget.GetBelow(texts, evenInactive: true);
        foreach (var text in texts)
            text.SetOutline(settings.OutlineColor, settings.OutlineDistance);
    }
}

public sealed class ButtonWidget(string label, string text, Action onClick) : Widget(label)
{
    public string Text { get; } = text;
    public Action OnClick { get; } = onClick;
}

public sealed class ColorWidget(string label, Color currentColor, Action<Color>? onChange) : Widget(label)
{
    public Color CurrentColor { get; } = currentColor;
    public Action<Color>? OnChange { get; } = onChange;
}

public sealed class DropdownWidget(string? widgetName, string label, string[] options, Action<int> callback, int selected) : Widget(label, widgetName)
{
    public int SelectedIndex { get; } = selected;
    public string[] Options { get; } = options;
    public Action<int> OnChange { get; } = callback;
}

public sealed class RadioButtonsWidget(string label, string[] options, Action<int> callback, int selected) : Widget(label)
{
    public string[] Options { get; } = options;
    public Action<int> OnChange { get; } = callback;
    public int SelectedIndex { get; } = selected;
}

public sealed class ColorSchemeWidget(Action<Color, int>? onChange) : Widget("Color schemes")
{
    public Action<Color, int>? OnChange { get; } = onChange;
}

public sealed class StaticCameraPresetWidget() : Widget("");

public class InputWidget : Widget
{
    public InputWidget(string label, Action<string>? setValue)
        : this(label, "", setValue) { }

    public InputWidget(string label, string defaultValue, Action<string>? setValue)
        : base(label)
    {
        this.defaultValue = defaultValue;
        SetValue = setValue ?? DefaultChangeValue;
    }

    public string defaultValue;

    /// <summary>Hears what was written.</summary>
    public Action<string> SetValue { get; }

    /// <summary>For kinds that read something out of the text.</summary>
    protected virtual void DefaultChangeValue(string s) { }
}

public sealed class InputIntWidget(string label, string defaultValue, Action<int> setValue) : InputWidget(label, defaultValue, null)
{
    public InputIntWidget(string label, Action<int> setValue)
        : this(label, "", setValue) { }

    public InputIntWidget(string label, int defaultValue, Action<int> setValue)
        : this(label, defaultValue.ToString(CultureInfo.CurrentCulture), setValue) { }

    /// <summary>The last number that could be read.</summary>
    public int Value { get; private set; }

    public Action<int> IntSetValue { get; } = setValue;

    protected override void DefaultChangeValue(string s)
    {
        if (!int.TryParse(s, NumberStyles.Integer, CultureInfo.CurrentCulture, out int number))
            return;
        Value = number;
        IntSetValue(number);
    }
}

public sealed class InputFloatWidget(string label, string defaultValue, Action<float> setValue) : InputWidget(label, defaultValue, null)
{
    public InputFloatWidget(string label, Action<float> setValue)
        : this(label, "", setValue) { }

    public InputFloatWidget(string label, float defaultValue, Action<float> setValue)
        : this(label, defaultValue.ToString(CultureInfo.CurrentCulture), setValue) { }

    /// <summary>The last number that could be read.</summary>
    public float Value { get; private set; }

    public Action<float> FloatSetValue { get; } = setValue;

    protected override void DefaultChangeValue(string s)
    {
        if (!float.TryParse(s, NumberStyles.Float, CultureInfo.CurrentCulture, out float number))
            return;
        Value = number;
        FloatSetValue(number);
    }
}

/// <summary>One of its three callbacks is set.</summary>
public sealed class SwitchWidget : Widget
{
    public SwitchWidget(string label, string[] items, int currentIndex, Action<string> onValueChange)
        : this(label, items, currentIndex) => OnValueChange = onValueChange;

    public SwitchWidget(string label, string[] items, int currentIndex, Action<int> onIndexChange)
        : this(label, items, currentIndex) => OnIndexChange = onIndexChange;

    public SwitchWidget(string label, string[] items, int currentIndex, Action<int, string> onChange)
        : this(label, items, currentIndex) => OnChange = onChange;

    private SwitchWidget(string label, string[] items, int currentIndex)
        : base(label) => (Items, CurrentIndex) = (items, currentIndex);

    public string[] Items { get; }
    public int CurrentIndex { get; }
    public Action<string>? OnValueChange { get; }
    public Action<int>? OnIndexChange { get; }
    public Action<int, string>? OnChange { get; }
}

public sealed class TumblerWidget(string label, bool isOn, Action<bool> onChange) : Widget(label)
{
    public bool IsOn { get; } = isOn;
    public Action<bool> OnChange { get; } = onChange;
}

public sealed class SeparatorWidget(string label) : Widget(label);

public sealed class SliderWidget(string label, float value, float minValue, float maxValue, Action<float> setValue) : Widget(label)
{
    public float Value { get; } = value;
    public float MinValue { get; } = minValue;
    public float MaxValue { get; } = maxValue;
    public Action<float> OnChange { get; } = setValue;
}
