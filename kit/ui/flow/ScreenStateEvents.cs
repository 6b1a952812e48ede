namespace Modules.UiKit;

/// <summary>Through this a screen or popup tells the state that has opened it when it begins to come and to go.</summary>
public interface IScreenStateEvents
{
    event Action? OnShow;
    event Action? OnHide;

    void Show();

    void Hide();
}

/// <inheritdoc cref="IScreenStateEvents"/>
public sealed class ScreenStateEvents : IScreenStateEvents
{
    public event Action? OnShow;
    public event Action? OnHide;

    public void Show() => OnShow.Raise(this);

    public void Hide() => OnHide.Raise(this);
}
