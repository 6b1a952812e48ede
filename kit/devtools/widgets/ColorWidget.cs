using Newtonsoft.Json;

namespace UaMenu.V2;

/// <summary>A colour, with a place to mix it that unfolds.</summary>
public sealed class ColorModel() : ValueModel<Color, ColorView>(default)
{
    public Action<Color>? onChange;

    /// <summary>What the button at its end brings back.</summary>
    [JsonProperty(Order = 1)]
    public Color DefaultColor { get; set; }

    public bool IsCollapsed
    {
        get;
        set
        {
            field = value;
            View?.SetEditorState(!value);
        }
    } = true;

    protected override bool IsSame(Color one, Color other) => Sameness.Of(one, other);

    protected override void ShowValue(ColorView view) => view.ShowColor(Value);

    protected override void Report()
    {
        onChange.Raise(Value, this);
        base.Report();
    }
}

public sealed class ColorView : WidgetView<ColorModel>
{
    private ColorModel? model;

    [Authored] private ColorPicker colorPicker;
    [Authored] private Slider alphaSlider;
    [Authored] private SceneObject colorEditorObject;
    [Authored] private float initialHeight;
    [Authored] private float expandedHeight;

    /// <summary>Shows the colour while the rest is folded.</summary>
    [Authored] private Graphic? sample;

    /// <summary>Folds and unfolds.</summary>
    [Authored] private Button? header;

    [Authored] private Button? revertButton;

    public void SetEditorState(bool state) => this.Unfold(colorEditorObject, state ? expandedHeight : initialHeight, state);

    public void RevertColor() => model?.Value = model.DefaultColor;

    protected override void Init(ColorModel model)
    {
        this.model = model;
        ShowLabel(model.Label);
        ShowColor(model.Value);
        alphaSlider.Changed += alpha => colorPicker.Alpha = alpha;
        colorPicker.Changed += color =>
        {
            model.Value = color;
            ShowSample(color);
        };
        if (header is not null)
            header.Clicked += () => model.IsCollapsed = !model.IsCollapsed;
        if (revertButton is not null)
            revertButton.Clicked += RevertColor;
        SetEditorState(!model.IsCollapsed);
    }

    internal void ShowColor(Color color)
    {
        colorPicker.Color = color;
        alphaSlider.Value = color.A;
        ShowSample(color);
    }

    private void ShowSample(Color color) => sample?.Color = color.WithAlpha(1);
}
