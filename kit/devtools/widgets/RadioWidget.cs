namespace UaMenu.V2;

/// <summary>One of a few options that are all seen.</summary>
public sealed class RadioModel() : ValueModel<int, RadioView>(0)
{
    public Action<int>? onChange;

    public string[]? Options
    {
        get;
        set
        {
            field = value;
            View?.SetOptions(value);
        }
    }

    protected override void ShowValue(RadioView view) => view.SetToggleOn(Value);

    protected override void Report()
    {
        onChange.Raise(Value, this);
        base.Report();
    }
}

public sealed class RadioView : WidgetView<RadioModel>
{
    private readonly List<Toggle> toggles = [];
    private RadioModel? radioModel;

    [Authored] private Toggle toggleTemplate;

    /// <summary>Stands on the object that holds the toggles.</summary>
    [Authored] private ToggleGroup toggleGroup;

    /// <summary>Makes as many toggles as there are options; those that are there stay.</summary>
    public void SetOptions(string[]? options)
    {
        int count = options?.Length ?? 0;
        while (toggles.Count > count)
        {
            // Alone on, it would keep its place in the group.
            toggles[^1].Group = null;
            toggles[^1].Owner.Destroy();
            toggles.RemoveAt(toggles.Count - 1);
        }
        while (toggles.Count < count)
            toggles.Add(MakeToggle());
        for (int i = 0; i < count; i++)
            toggles[i].GetBelow<Label>(evenInactive: true)!.Text = options![i];
    }

    /// <summary>Other numbers than those of the toggles do nothing.</summary>
    public void SetToggleOn(int index)
    {
        if (index >= 0 && index < toggles.Count)
            toggleGroup.Choose(toggles[index]);
    }

    public void OnTogglesValueChanged()
    {
        if (radioModel is not { } model)
            return;
        for (int i = 0; i < toggles.Count; i++)
            if (toggles[i].IsOn && i != model.Value)
                model.Value = i;
    }

    protected override void Init(RadioModel model)
    {
        radioModel = model;
        ShowLabel(model.Label);
        SetOptions(model.Options);
        SetToggleOn(model.Value);
    }

    private Toggle MakeToggle()
    {
        var toggle = toggleTemplate.Copy(toggleGroup.Transform);
        toggle.Owner.IsActive = true;
        toggle.Group = toggleGroup;
        toggle.Changed += isOn =>
        {
            // The one that goes off tells nothing new: the one that is chosen speaks.
            if (isOn)
                OnTogglesValueChanged();
        };
        return toggle;
    }
}
