namespace Engine;

/// <summary>Where the virtual screen lies in a window: as large as fits, in the middle. All in pixels of the window, with y down.</summary>
internal readonly record struct ScreenArea(int Left, int Top, int Width, int Height)
{
    public static ScreenArea Within(int width, int height)
    {
        float scale = Math.Min(width / (float)Screen.Width, height / (float)Screen.Height);
        var (across, down) = (Math.Max(1, (int)MathF.Round(Screen.Width * scale)), Math.Max(1, (int)MathF.Round(Screen.Height * scale)));
        return new ScreenArea((width - across) / 2, (height - down) / 2, across, down);
    }

    /// <summary>All of a window of this size, in pixels of the virtual screen.</summary>
    public Rect Seen(int width, int height) => Rect.Between(ToScreen(new Vector2(0, height)), ToScreen(new Vector2(width, 0)));

    /// <summary>A point of the window as one of the virtual screen, with y up. Beside the screen it lies outside 0..1080 or 0..1920.</summary>
    public Vector2 ToScreen(Vector2 window) =>
        new((window.X - Left) / Width * Screen.Width, Screen.Height - (window.Y - Top) / Height * Screen.Height);
}
