namespace UaMenu.V2;

/// <summary>One of several options, by its number.</summary>
public abstract class ChoiceModel<TView>() : ValueModel<int, TView>(0)
    where TView : WidgetView
{
    public Action<int>? onIndexChange;
    public Action<string>? onValueChange;
    public Action<int, string>? onChange;

    public virtual string[]? Options { get; set; }

    /// <summary>None where the number is no option's.</summary>
    internal string? Chosen => Options is { } options && Value >= 0 && Value < options.Length ? options[Value] : null;

    /// <summary>A number without an option is kept, and nobody is told.</summary>
    protected override void Report()
    {
        if (Chosen is not { } option)
            return;
        int index = Value;
        onIndexChange.Raise(index, this);
        onValueChange.Raise(option, this);
        onChange.Raise(index, option, this);
        base.Report();
    }
}
