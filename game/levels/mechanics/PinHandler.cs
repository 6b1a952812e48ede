/// <summary>Keeps connectors apart until it is pulled. So far nobody can pull it.</summary>
public sealed class PinHandler : Component
{
    /// <summary>A way is free, behind any pin.</summary>
    public static event Action? OnPinOpened;

    static PinHandler() => Runtime.AlsoReset(static () => OnPinOpened = null);

    public static void TellOpened() => OnPinOpened?.Invoke();
}
