namespace UaMenu.V2;

/// <summary>Steps through options in a circle.</summary>
public sealed class SwitchModel : ChoiceModel<SwitchView>
{
    protected override int Fit(int wanted) =>
        Options is not { Length: > 0 } options ? wanted
        : wanted < 0 ? options.Length - 1
        : wanted >= options.Length ? 0
        : wanted;

    protected override void ShowValue(SwitchView view) => view.ShowOption(Chosen);
}

public sealed class SwitchView : WidgetView<SwitchModel>
{
    [Authored] private Label value;
    [Authored] private Button leftButton;
    [Authored] private Button rightButton;

    protected override void Init(SwitchModel model)
    {
        ShowLabel(model.Label);
        ShowOption(model.Chosen);
        leftButton.Clicked += () => model.Value--;
        rightButton.Clicked += () => model.Value++;
    }

    internal void ShowOption(string? option)
    {
        if (option is not null)
            value.Text = option;
    }
}
