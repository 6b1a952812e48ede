namespace Engine;

/// <summary>The virtual screen: portrait, always the same size, whatever the window's. A swipe of 300 pixels means the same in every window.</summary>
public static class Screen
{
    public const int Width = 1080;
    public const int Height = 1920;
    private static readonly Color usualSurroundings = Color.Parse("#5A3FA0");

    public static Vector2 Size => new(Width, Height);

    /// <summary>The part that no notch and no rounded corner hides: on a desktop, all of it.</summary>
    public static Rect SafeArea => new(Vector2.Zero, Size);

    /// <summary>All that the window shows, in pixels of the virtual screen: in a wide window it begins left of 0 and ends right of 1080.</summary>
    public static Rect Seen { get; internal set; } = SafeArea;

    /// <summary>Pixels of the window for each of the virtual screen, in steps: who moves the window's edge does not have all pictures drawn anew all the time.</summary>
    internal static float Fineness { get; private set; } = 1;

    /// <summary>What the part of the window beside the virtual screen looks like. The game gives it the colour of its walls.</summary>
    public static Color Surroundings { get; set; } = usualSurroundings;

    /// <summary>The window saves its next picture to this file, once.</summary>
    public static string? WantedPicture { get; set; }

    /// <summary>Waits for the window's next picture.</summary>
    internal static RenderTexture? Kept { get; set; }

    /// <summary>What the window shows next, all of it, is from then on seen in this texture, too. Until then nothing is seen there.</summary>
    public static void Keep(RenderTexture picture)
    {
        picture.IsAwaited = true;
        Kept = picture;
    }

    internal static void SetFineness(float pixels) => Fineness = pixels <= 0.5f ? 0.5f : pixels <= 0.75f ? 0.75f : 1;

    internal static void Reset() => (WantedPicture, Kept, Surroundings, Seen, Fineness) = (null, null, usualSurroundings, SafeArea, 1);
}
