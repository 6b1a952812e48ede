namespace Modules.UiKit;

/// <summary>Marks what a screen or popup is given when it opens. Each knows its own kind.</summary>
public interface IScreenSettings;
