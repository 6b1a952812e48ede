/// <summary>Turns the pipes that hang on it, which parts their joints from others. So far it only marks them: nothing can turn it yet.</summary>
public sealed class ValveHandler : Component
{
    /// <summary>A turn is over, on any valve.</summary>
    public static event Action? OnPipeRotated;

    static ValveHandler() => Runtime.AlsoReset(static () => OnPipeRotated = null);

    public static void TellRotated() => OnPipeRotated?.Invoke();

    /// <summary>Back to how the segment began.</summary>
    public void Reset() { }
}
