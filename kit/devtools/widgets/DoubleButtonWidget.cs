namespace UaMenu.V2;

/// <summary>Two buttons side by side.</summary>
public sealed class DoubleButtonModel : WidgetModel<DoubleButtonView>
{
    public Action? onMainButtonClick;
    public Action? onSecondaryButtonClick;

    public override bool ShouldBeSerialized { get; set; }

    /// <summary>The caption on the first one.</summary>
    public string MainButton
    {
        get;
        set
        {
            field = value;
            View?.ShowButtons(this);
        }
    } = "";

    public string SecondaryButton
    {
        get;
        set
        {
            field = value;
            View?.ShowButtons(this);
        }
    } = "";
}

public sealed class DoubleButtonView : WidgetView<DoubleButtonModel>
{
    [Authored] private Label buttonText;
    [Authored] private Button button;
    [Authored] private Label secondaryButtonText;
    [Authored] private Button secondaryButton;

    protected override void Init(DoubleButtonModel model)
    {
        ShowButtons(model);
        button.Clicked += () => model.onMainButtonClick.Raise(model);
        secondaryButton.Clicked += () => model.onSecondaryButtonClick.Raise(model);
    }

    internal void ShowButtons(DoubleButtonModel model) =>
        (buttonText.Text, secondaryButtonText.Text) = (model.MainButton, model.SecondaryButton);
}
