namespace UaMenu.V2;

/// <summary>On or off.</summary>
public sealed class TumblerModel() : ValueModel<bool, TumblerView>(false)
{
    public Action<bool>? onChange;

    protected override void ShowValue(TumblerView view) => view.SetState(Value);

    protected override void Report()
    {
        onChange.Raise(Value, this);
        base.Report();
    }
}

public sealed class TumblerView : WidgetView<TumblerModel>
{
    [Authored] private SceneObject onIndicator;
    [Authored] private SceneObject offIndicator;
    [Authored] private Button button;

    public void SetState(bool state) => (onIndicator.IsActive, offIndicator.IsActive) = (state, !state);

    protected override void Init(TumblerModel model)
    {
        ShowLabel(model.Label);
        SetState(model.Value);
        button.Clicked += () => model.Value = !model.Value;
    }
}
