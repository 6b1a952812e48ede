namespace Modules.UiKit;

/// <summary>Fills the picture. One is there at a time.</summary>
public class UiScreen : UiBaseItem<ScreenDefinition>;

/// <summary>Stands above the screen, and popups that are opened later stand above it.</summary>
public class UiPopup : UiBaseItem<PopupDefinition>;
