namespace Engine;

/// <summary>Keys that the game listens to.</summary>
public enum Key
{
    Escape,
    Space,

    /// <summary>A button of the mouse is a key, too, for those who ask only whether it went down.</summary>
    LeftButton,
    RightButton,
}

/// <summary>Which keys were pressed. The window reports them before each frame, and so do tests.</summary>
public static class Keys
{
    private static readonly int[] frames = new int[Enum.GetValues<Key>().Length];

    /// <summary>True for the one frame that follows the press.</summary>
    public static bool WasPressed(Key key) => frames[(int)key] == Time.FrameCount;

    /// <summary>The key went down: the next frame sees it.</summary>
    public static void Report(Key key) => frames[(int)key] = Time.FrameCount + 1;

    internal static void Reset() => Array.Fill(frames, -1);
}
