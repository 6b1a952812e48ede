namespace DevMenu;

/// <summary>The content with which colour schemes are tried.</summary>
public sealed class TestCanvas : BaseDevContent
{
    public TestCanvas() => AddColorSchemeWidget(null);
}

/// <summary>Brings the menu with it into a scene.</summary>
public sealed class ColorSchemeTestMain : Component
{
    private Action? end;

    protected override void Started()
    {
        var content = new TestCanvas();
        end = content.Dispose;
        DevMenuManager.Initialize(content);
    }

    /// <summary>The menu stays, and tells this content nothing more.</summary>
    protected override void Destroyed() => end?.Invoke();
}
