namespace UaMenu.V2;

/// <summary>Widgets under one heading that folds them away. They can be added once the group itself was.</summary>
public sealed class WidgetGroupModel : WidgetModel<WidgetGroupView>
{
    /// <summary>Folded (true) or not.</summary>
    public Action<bool>? onChange;

    public override bool ShouldBeSerialized { get; set; }

    public bool IsCollapsed
    {
        get;
        set
        {
            field = value;
            if (View is not { } view)
                return;
            view.ShowState(value);
            onChange.Raise(value, this);
        }
    }

    /// <summary>Null where the group itself was not added.</summary>
    public T? AddWidget<T>(T widget)
        where T : WidgetModel => View is { } view ? DevContent.Instance.AddWidget(widget, view.Container) : null;
}

public sealed class WidgetGroupView : WidgetView<WidgetGroupModel>
{
    private WidgetGroupModel? groupModel;

    [Authored] private Transform container;
    [Authored] private SceneObject groupObject;

    /// <summary>Folds and unfolds.</summary>
    [Authored] private Button? header;

    internal Transform Container => container;

    /// <summary>Unfolds (true) or folds.</summary>
    public void SetActive(bool state) => groupModel?.IsCollapsed = !state;

    protected override void Init(WidgetGroupModel model)
    {
        groupModel = model;
        ShowLabel(model.Label);
        ShowState(model.IsCollapsed);
        if (header is not null)
            header.Clicked += () => SetActive(model.IsCollapsed);
    }

    internal void ShowState(bool isCollapsed) => groupObject.IsActive = !isCollapsed;
}
