using Modules.General;

namespace DevMenu;

/// <summary>How captions stand out from whatever lies behind the menu.</summary>
public sealed class DevMenuSettings : ScriptableSingleton<DevMenuSettings>
{
    [Authored] private Color outlineColor = new(255, 189, 0);
    [Authored] private Vector2 outlineDistance = new(2, -3);

    static DevMenuSettings() => Runtime.AlsoReset(static () => OnOutlineColorChanged = null);

    public static event Action? OnOutlineColorChanged;

    public Color OutlineColor => outlineColor;

    public Vector2 OutlineDistance => outlineDistance;

    /// <summary>All menus take the colour anew.</summary>
    public void UpdateOutlineColor() => OnOutlineColorChanged.Raise();
}
