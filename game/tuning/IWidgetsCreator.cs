using UaMenu.V2;

namespace Kvor.Tuning;

/// <summary>Something with widgets of its own for the developer menu. All of them carry ids: stored values must find them again.</summary>
public interface IWidgetsCreator
{
    void CreateWidgets(DevContent devContent, int tabIndex);
}

public static class DevContentExtension
{
    /// <summary>Adds them in their order.</summary>
    public static void AddWidgets(this DevContent devContent, IEnumerable<WidgetModel> widgets, int tabIndex)
    {
        foreach (var widget in widgets)
            devContent.AddWidget(widget, tabIndex);
    }
}
