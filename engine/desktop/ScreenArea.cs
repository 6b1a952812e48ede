namespace Engine;

/// <summary>Where the virtual screen lies in a window: as large as fits, in the middle. All in pixels of the window, with y down.</summary>
internal readonly record struct ScreenArea(int Left, int Top, int Width, int Height)
{
    /// <summary>Width by height, and height by width, of what is seen of the game at most: its walls end there. The rest of a window frames it.</summary>
    private const float Widest = 2.5f;
    private const float Highest = 2.3f;

    public static ScreenArea Within(int width, int height)
    {
        float scale = Math.Min(width / (float)Screen.Width, height / (float)Screen.Height);
        var (across, down) = (Math.Max(1, (int)MathF.Round(Screen.Width * scale)), Math.Max(1, (int)MathF.Round(Screen.Height * scale)));
        return new ScreenArea((width - across) / 2, (height - down) / 2, across, down);
    }

    /// <summary>The part of a window that shows the game, with what stands beside the virtual screen: nearly always all of it.</summary>
    public static ScreenArea Shown(int width, int height)
    {
        int left = (int)Math.Max(0, (width - height * Widest) / 2);
        int top = (int)Math.Max(0, (height - width * Highest) / 2);
        return new ScreenArea(left, top, width - 2 * left, height - 2 * top);
    }

    /// <summary>The same, in pixels of the virtual screen.</summary>
    public Rect Seen(int width, int height)
    {
        var shown = Shown(width, height);
        return Rect.Between(ToScreen(new Vector2(shown.Left, shown.Top + shown.Height)), ToScreen(new Vector2(shown.Left + shown.Width, shown.Top)));
    }

    /// <summary>A point of the window as one of the virtual screen, with y up. Beside the screen it lies outside 0..1080 or 0..1920.</summary>
    public Vector2 ToScreen(Vector2 window) =>
        new((window.X - Left) / Width * Screen.Width, Screen.Height - (window.Y - Top) / Height * Screen.Height);
}
