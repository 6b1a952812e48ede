namespace UaMenu.V2;

/// <summary>Shows a model in the menu, and writes into it what the tester does.</summary>
public abstract class WidgetView : Component
{
    [Authored] private Label? label;

    /// <summary>Shows this model from now on.</summary>
    public void Bind(WidgetModel model)
    {
        model.widgetInstance = this;
        Init(model);
    }

    /// <summary>A model of another kind changes nothing.</summary>
    public abstract void Init(WidgetModel model);

    /// <summary>Colour and width of the edge around the caption, where it has one.</summary>
    public virtual void SetOutline(Color color, Vector2 distance) => label.OrNone()?.SetOutline(color, distance);

    public virtual void ShowLabel(string? text)
    {
        if (text is not null && label.Exists())
            label.Text = text;
    }
}

/// <inheritdoc/>
public abstract class WidgetView<TModel> : WidgetView
    where TModel : WidgetModel
{
    public sealed override void Init(WidgetModel model)
    {
        if (model is TModel known)
            Init(known);
    }

    /// <summary>Shows what the model holds, and connects the controls.</summary>
    protected abstract void Init(TModel model);
}
