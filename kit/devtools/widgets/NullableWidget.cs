using System.Diagnostics.CodeAnalysis;

namespace UaMenu.V2;

/// <summary>A value that may be absent: it counts while its group is unfolded.</summary>
public sealed class NullableWidget<T>
    where T : WidgetModel
{
    private readonly WidgetGroupModel group;
    private readonly T? widget;

    /// <param name="onChange">The value has come, gone or changed.</param>
    public NullableWidget(string label, bool nullAtStart, T widgetModel, Action? onChange, int tabIndex)
    {
        group = new WidgetGroupModel { Label = label, IsCollapsed = nullAtStart, onChange = _ => onChange?.Invoke() };
        DevContent.Instance.AddWidget(group, tabIndex);
        widgetModel.onWidgetValueChanged += onChange;
        widget = group.AddWidget(widgetModel);
    }

    public bool TryGetWidget([NotNullWhen(true)] out T? found)
    {
        found = group.IsCollapsed ? null : widget;
        return found is not null;
    }
}
