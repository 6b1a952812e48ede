namespace Kvor.Tuning;

/// <summary>A colour with a switch: it counts only while the switch is on.</summary>
public sealed class ColorTumblerCombo(string label, Action? onChange, Color defaultColor)
{
    public ColorTumblerCombo(string label, Action? onChange)
        : this(label, onChange, Color.Black) { }

    public string Label => label;

    public bool IsCustomValueEnabled
    {
        get;
        set
        {
            field = value;
            onChange?.Invoke();
        }
    }

    public Color CustomColor
    {
        get;
        set
        {
            field = value;
            onChange?.Invoke();
        }
    } = defaultColor;

    /// <summary>Gives the colour in any case, and answers whether it counts.</summary>
    public bool TryGetUaValue(out Color color)
    {
        color = CustomColor;
        return IsCustomValueEnabled;
    }
}
