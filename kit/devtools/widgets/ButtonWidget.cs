namespace UaMenu.V2;

/// <summary>Does something when it is clicked.</summary>
public sealed class ButtonModel : WidgetModel<ButtonView>
{
    public Action? onClick;

    public override bool ShouldBeSerialized { get; set; }

    /// <summary>The caption on the button.</summary>
    public string Button
    {
        get;
        set
        {
            field = value;
            View?.ShowButton(this);
        }
    } = "";

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            View?.ShowButton(this);
        }
    } = true;
}

public sealed class ButtonView : WidgetView<ButtonModel>
{
    [Authored] private Label buttonText;
    [Authored] private Button button;

    /// <summary>Without a caption beside it the button takes the whole row.</summary>
    [Authored] private bool fillsRow = true;

    protected override void Init(ButtonModel model)
    {
        ShowLabel(model.Label);
        ShowButton(model);
        button.Clicked += () => model.onClick.Raise(model);
        if (fillsRow && string.IsNullOrEmpty(model.Label) && button.Transform is CanvasRect place)
            place.AnchorMin = place.AnchorMin with { X = 0 };
    }

    internal void ShowButton(ButtonModel model) => (buttonText.Text, button.IsInteractable) = (model.Button, model.Interactable);
}
