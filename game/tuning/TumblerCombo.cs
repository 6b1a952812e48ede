using UaMenu.V2;

namespace Kvor.Tuning;

/// <summary>A value with a switch: it counts only while the switch is on.</summary>
public abstract class TumblerCombo<T, TModel>(string label, Action? onChange) : IWidgetsCreator
    where TModel : WidgetModel
{
    public string Label => label;

    public bool IsCustomValueEnabled
    {
        get;
        set
        {
            field = value;
            Report();
        }
    }

    /// <summary>Gives the value in any case, and answers whether it counts.</summary>
    public bool TryGetUaValue(out T value)
    {
        value = GetCustomValue();
        return IsCustomValueEnabled;
    }

    /// <summary>The switch, and below it the value.</summary>
    public virtual void CreateWidgets(DevContent devContent, int tabIndex)
    {
        devContent.AddWidget(new TumblerModel { id = label, Label = label, onChange = isOn => IsCustomValueEnabled = isOn }, tabIndex);
        var value = CreateValueWidgetModel();
        value.id = $"{label}: value";
        devContent.AddWidget(value, tabIndex);
    }

    protected abstract TModel CreateValueWidgetModel();

    protected abstract T GetCustomValue();

    protected void Report() => onChange?.Invoke();
}

public sealed class ColorTumblerCombo(string label, Action? onChange, Color defaultColor) : TumblerCombo<Color, ColorModel>(label, onChange)
{
    public ColorTumblerCombo(string label, Action? onChange)
        : this(label, onChange, Color.Black) { }

    public Color CustomColor
    {
        get;
        set
        {
            field = value;
            Report();
        }
    } = defaultColor;

    protected override ColorModel CreateValueWidgetModel() =>
        new()
        {
            Label = Label,
            Value = CustomColor,
            DefaultColor = CustomColor,
            onChange = color => CustomColor = color,
        };

    protected override Color GetCustomValue() => CustomColor;
}

public sealed class SliderTumblerCombo(string label, float min, float max, Action? onChange) : TumblerCombo<float, SliderModel>(label, onChange)
{
    private float customValue;

    protected override SliderModel CreateValueWidgetModel() =>
        new()
        {
            Label = Label,
            Min = min,
            Max = max,
            Value = customValue,
            onChange = value =>
            {
                customValue = value;
                Report();
            },
        };

    protected override float GetCustomValue() => customValue;
}

public sealed class Vector3TumblerCombo(string label, Action? onChange, Vector3 defaultValue) : TumblerCombo<Vector3, Vector3Model>(label, onChange)
{
    private Vector3 value = defaultValue;

    public Vector3TumblerCombo(string label, Action? onChange)
        : this(label, onChange, default) { }

    protected override Vector3Model CreateValueWidgetModel() =>
        new()
        {
            Label = Label,
            Value = value,
            onChange = changed =>
            {
                value = changed;
                Report();
            },
        };

    protected override Vector3 GetCustomValue() => value;
}

public sealed class DropdownTumblerCombo<T>(string label, IReadOnlyList<T> values, Func<T, string> translation, Action? onChange)
    : TumblerCombo<T, DropdownModel>(label, onChange)
{
    private readonly T[] values = [.. values];
    private readonly string[] options = [.. values.Select(translation)];
    private int index;

    protected override DropdownModel CreateValueWidgetModel() =>
        new()
        {
            Label = Label,
            Options = options,
            onIndexChange = choice =>
            {
                index = choice;
                Report();
            },
        };

    protected override T GetCustomValue() => values[index];
}
