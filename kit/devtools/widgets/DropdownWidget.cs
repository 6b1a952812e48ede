namespace UaMenu.V2;

/// <summary>One option out of a list. Setting -1 and then a number tells the number even where it was the same before.</summary>
public sealed class DropdownModel : ChoiceModel<DropdownView>
{
    public override string[]? Options
    {
        get;
        set
        {
            field = value;
            View?.SetOptions(value);
        }
    }

    protected override void ShowValue(DropdownView view) => view.Choose(Value);
}

public sealed class DropdownView : WidgetView<DropdownModel>
{
    [Authored] private Dropdown dropdown;

    /// <summary>The chosen number stays.</summary>
    public void SetOptions(string[]? options) => dropdown.Options = options ?? [];

    protected override void Init(DropdownModel model)
    {
        ShowLabel(model.Label);
        SetOptions(model.Options);
        Choose(model.Value);
        dropdown.Changed += choice => model.Value = choice;
    }

    internal void Choose(int choice) => dropdown.Value = choice;
}
