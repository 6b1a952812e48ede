using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace UaMenu.V2;

/// <summary>
/// What a caller makes, fills in and keeps: a value and whoever wants to hear of it. Nobody hears anything before the widget was added.
/// Only marked properties are stored.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class WidgetModel
{
    /// <summary>Names its stored values. Without one it gets a number, which is another as soon as a widget comes before it.</summary>
    public string? id;

    /// <summary>What the menu shows of it.</summary>
    public WidgetView? widgetInstance;

    /// <summary>Runs last, after every change of the value.</summary>
    public Action? onWidgetValueChanged;

    /// <summary>Its values outlive the run.</summary>
    public virtual bool ShouldBeSerialized { get; set; } = true;

    /// <summary>Stored values have come back.</summary>
    public virtual void OnDataPopulated() { }

    /// <summary>Takes stored values, each through its own setter.</summary>
    public virtual void Populate(JToken entry)
    {
        using var reader = entry.CreateReader();
        DevContent.Serializer.Populate(reader, this);
    }
}

/// <summary>A widget with a caption, and a view of its own kind.</summary>
public abstract class WidgetModel<TView> : WidgetModel
    where TView : WidgetView
{
    /// <summary>None keeps what the template says.</summary>
    [JsonProperty(Order = -10, NullValueHandling = NullValueHandling.Ignore)]
    public string? Label
    {
        get;
        set
        {
            field = value;
            View?.ShowLabel(value);
        }
    }

    /// <summary>None until the widget was added.</summary>
    protected TView? View => widgetInstance.OrNone() as TView;
}

/// <summary>A widget with one value. Setting it tells those who listen, but only once it was added, and only where it is another.</summary>
public abstract class ValueModel<T, TView> : WidgetModel<TView>
    where TView : WidgetView
{
    private T value;

    protected ValueModel(T value) => this.value = value;

    [JsonProperty(Order = 0)]
    public T Value
    {
        get => value;
        set
        {
            if (IsSame(this.value, value))
                return;
            this.value = value;
            this.value = Fit(value);
            if (View is not { } view)
                return;
            ShowValue(view);
            Report();
        }
    }

    protected virtual bool IsSame(T one, T other) => EqualityComparer<T>.Default.Equals(one, other);

    /// <summary>Brings a value to where it may be.</summary>
    protected virtual T Fit(T wanted) => wanted;

    protected abstract void ShowValue(TView view);

    /// <summary>Calls all who listen.</summary>
    protected virtual void Report() => onWidgetValueChanged.Raise(this);
}
