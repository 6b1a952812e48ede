namespace UaMenu.V2;

/// <summary>A heading for what follows.</summary>
public sealed class SeparatorModel : WidgetModel<SeparatorView>
{
    public override bool ShouldBeSerialized { get; set; }
}

public sealed class SeparatorView : WidgetView<SeparatorModel>
{
    protected override void Init(SeparatorModel model) => ShowLabel(model.Label);
}
