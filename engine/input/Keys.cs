using System.Runtime.InteropServices;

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

    Enter,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Home,
    End,
    F1,
}

/// <summary>Which keys were pressed, and what was typed. The window reports them before each frame, and so do tests.</summary>
public static class Keys
{
    private static readonly int[] frames = new int[Enum.GetValues<Key>().Length];
    private static readonly bool[] held = new bool[frames.Length];
    private static readonly List<char> typed = [];
    private static int typedFrame;

    /// <summary>What lies over the game and can be left, the latest last.</summary>
    private static readonly List<(Component Thing, Action Leave)> overlays = [];

    /// <summary>Letters that came since the last frame, as the player's keyboard makes them.</summary>
    public static ReadOnlySpan<char> Typed => typedFrame == Time.FrameCount ? CollectionsMarshal.AsSpan(typed) : [];

    /// <summary>True for the one frame that follows the press.</summary>
    public static bool WasPressed(Key key) => frames[(int)key] == Time.FrameCount;

    /// <summary>The key went down: the next frame sees it.</summary>
    public static void Report(Key key) => frames[(int)key] = Time.FrameCount + 1;

    /// <summary>The next frame sees the letter.</summary>
    public static void ReportTyped(char letter)
    {
        if (typedFrame != Time.FrameCount + 1)
            typed.Clear();
        typedFrame = Time.FrameCount + 1;
        typed.Add(letter);
    }

    /// <summary>The key is down. Only the letters are followed.</summary>
    public static bool IsHeld(Key key) => held[(int)key];

    public static void ReportHeld(Key key, bool isHeld) => held[(int)key] = isHeld;

    /// <summary>From now on Escape leaves this thing, and nobody else hears of that press. What came later is left first.</summary>
    public static void CatchEscape(Component thing, Action leave)
    {
        ReleaseEscape(thing);
        overlays.Add((thing, leave));
    }

    public static void ReleaseEscape(Component thing) => overlays.RemoveAll(one => one.Thing == thing);

    internal static void SendEscape()
    {
        if (overlays.Count == 0 || !WasPressed(Key.Escape))
            return;
        overlays.RemoveAll(static one => !one.Thing.Exists());
        if (overlays.Count == 0)
            return;
        frames[(int)Key.Escape] = -1;
        var (thing, leave) = overlays[^1];
        leave.Raise(thing);
    }

    internal static void Reset()
    {
        overlays.Clear();
        Array.Fill(frames, -1);
        Array.Clear(held);
        typedFrame = -1;
    }
}
