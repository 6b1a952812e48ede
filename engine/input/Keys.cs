namespace Engine;

/// <summary>Keys that the game listens to.</summary>
public enum Key
{
    Escape,
    Space,

    /// <summary>A button of the mouse is a key, too, for those who ask only whether it went down.</summary>
    LeftButton,
    RightButton,

    C,
    S,
}

/// <summary>Which keys were pressed. The window reports them before each frame, and so do tests.</summary>
public static class Keys
{
    private static readonly int[] frames = new int[Enum.GetValues<Key>().Length];
    private static readonly bool[] held = new bool[frames.Length];

    /// <summary>True for the one frame that follows the press.</summary>
    public static bool WasPressed(Key key) => frames[(int)key] == Time.FrameCount;

    /// <summary>The key went down: the next frame sees it.</summary>
    public static void Report(Key key) => frames[(int)key] = Time.FrameCount + 1;

    /// <summary>The key is down. Only the letters are followed.</summary>
    public static bool IsHeld(Key key) => held[(int)key];

    public static void ReportHeld(Key key, bool isHeld) => held[(int)key] = isHeld;

    internal static void Reset()
    {
        Array.Fill(frames, -1);
        Array.Clear(held);
    }
}
