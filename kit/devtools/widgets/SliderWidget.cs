using System.Globalization;
using Newtonsoft.Json;

namespace UaMenu.V2;

/// <summary>A number between two others.</summary>
public sealed class SliderModel() : ValueModel<float, SliderView>(0)
{
    public Action<float>? onChange;

    [JsonProperty(Order = -3)]
    public float Min
    {
        get;
        set
        {
            field = value;
            View?.Slider.Min = value;
        }
    }

    [JsonProperty(Order = -2)]
    public float Max
    {
        get;
        set
        {
            field = value;
            View?.Slider.Max = value;
        }
    } = 1;

    [JsonProperty(Order = 1)]
    public bool WholeNumbers
    {
        get;
        set
        {
            field = value;
            View?.Slider.WholeNumbers = value;
        }
    }

    protected override void ShowValue(SliderView view) => view.Slider.Value = Value;

    protected override void Report()
    {
        onChange.Raise(Value, this);
        base.Report();
    }
}

public sealed class SliderView : WidgetView<SliderModel>
{
    [Authored] private Label currentValue;
    [Authored] private Slider slider;

    /// <summary>How the value is written.</summary>
    [Authored] private string format = "0.##";

    internal Slider Slider => slider;

    protected override void Init(SliderModel model)
    {
        ShowLabel(model.Label);
        (slider.Min, slider.Max) = (model.Min, model.Max);
        (slider.Value, slider.WholeNumbers) = (model.Value, model.WholeNumbers);
        ShowNumber(slider.Value);
        slider.Changed += value =>
        {
            ShowNumber(value);
            if (!value.IsAbout(model.Value))
                model.Value = value;
        };
    }

    private void ShowNumber(float value) => currentValue.Text = value.ToString(format, CultureInfo.CurrentCulture);
}
