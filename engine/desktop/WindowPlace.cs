using Raylib_cs;

namespace Engine;

/// <summary>How large the window is at first: never larger than the screen, and not lost on a large one.</summary>
internal static class WindowPlace
{
    /// <summary>Of the screen's height. In between, a window has the size that it was made for.</summary>
    private const float Least = 0.6f;

    /// <summary>What title bar and taskbar leave over, also where the system shows all things half as large again: a usual laptop.</summary>
    private const float Free = 0.85f;

    public static void Fit()
    {
        Raylib.SetWindowMinSize(270, 480);
        int monitor = Raylib.GetCurrentMonitor();
        var screen = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var wanted = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var size = SizeOn(screen, wanted);
        if (size == wanted)
            return;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        var corner = Raylib.GetMonitorPosition(monitor) + (screen - size) / 2;
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>Keeps the window's shape.</summary>
    public static Vector2 SizeOn(Vector2 screen, Vector2 wanted)
    {
        // Some systems do not tell.
        if (screen.X <= 0 || screen.Y <= 0)
            return wanted;
        float part = wanted.Y / screen.Y;
        float scale = part is < Least or > Free ? Free / part : 1;
        scale = Math.Min(scale, screen.X / wanted.X);
        return new Vector2(MathF.Round(wanted.X * scale), MathF.Round(wanted.Y * scale));
    }
}
