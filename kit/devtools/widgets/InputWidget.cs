using System.Globalization;

namespace UaMenu.V2;

/// <summary>Something that is written.</summary>
public abstract class InputModelBase<T>(T value) : ValueModel<T, InputView>(value), InputView.IModel
{
    public Action<T>? onChange;

    /// <summary>Stands in the empty field.</summary>
    public string Placeholder
    {
        get;
        set
        {
            field = value;
            View?.ShowPlaceholder(value);
        }
    } = "";

    /// <summary>The value as it is written.</summary>
    public virtual string Text => string.Format(CultureInfo.CurrentCulture, "{0}", Value);

    /// <summary>What cannot be read changes nothing.</summary>
    public abstract void Read(string text);

    protected override void ShowValue(InputView view) => view.ShowText(Text);

    protected override void Report()
    {
        onChange.Raise(Value, this);
        base.Report();
    }
}

public sealed class InputModel() : InputModelBase<string>("")
{
    public override void Read(string text) => Value = text;
}

public sealed class IntInputModel() : InputModelBase<int>(0)
{
    public override void Read(string text)
    {
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out int number))
            Value = number;
    }
}

public sealed class FloatInputModel() : InputModelBase<float>(0)
{
    public override void Read(string text)
    {
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out float number) && !number.IsAbout(Value))
            Value = number;
    }
}

/// <summary>One view for text and numbers.</summary>
public sealed class InputView : WidgetView
{
    [Authored] private TextField inputField;
    [Authored] private Label placeholder;

    internal interface IModel
    {
        string? Label { get; }
        string Placeholder { get; }
        string Text { get; }
        void Read(string text);
    }

    public override void Init(WidgetModel model)
    {
        if (model is not IModel input)
            return;
        ShowLabel(input.Label);
        ShowPlaceholder(input.Placeholder);
        ShowText(input.Text);
        inputField.TakesFiguresOnly = input is IntInputModel;
        inputField.Ended += input.Read;
    }

    internal void ShowText(string text) => inputField.Text = text;

    internal void ShowPlaceholder(string text) => placeholder.Text = text;
}
