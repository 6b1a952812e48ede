using System.Diagnostics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// The window: it shows the virtual screen as large as fits, with a border beside it, runs a frame sixty times a second,
/// and tells the game about pointer, keys, focus and being minimised.
/// </summary>
public sealed partial class GameWindow : IDisposable
{
    private const int NoWindow = 3;

    /// <summary>Milliseconds between two looks at a minimised window.</summary>
    private const int Rest = 50;

    /// <summary>Round enough at the size of a window. Most of a picture's time is spent for each triangle.</summary>
    private const float DetailInSoftware = 0.5f;

    private static volatile bool isCalled;

    private readonly Painter painter;
    private bool wasFocused = true;

    private GameWindow(bool fine) => painter = new Painter(fine) { Drawn = Listen };

    /// <summary>Whether a window can be expected to open.</summary>
    public static bool HasDisplay => !OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"));

    /// <summary>Calls to the graphics device in the last frame.</summary>
    public int DrawCalls => painter.DrawCalls;

    /// <summary>Call it before the first content is read, which happens while the window opens: toys have fewer corners where a processor paints them.</summary>
    public static void Expect()
    {
        if (SoftwareDriver.IsExpected)
            MeshBuilder.Detail = DetailInSoftware;
    }

    /// <summary>Opens the one window. Where this machine has no display or no OpenGL 3.3, the program ends with a message and code 3.</summary>
    /// <param name="isHidden">For taking pictures only.</param>
    /// <param name="fine">False for quick pictures on a machine that draws in software.</param>
    /// <param name="isExact">As large as it says, whatever the screen. Otherwise it is fitted to that.</param>
    public static GameWindow Open(string title, int width = 540, int height = 960, bool isHidden = false, bool fine = true, bool isExact = false)
    {
        LibraryLog.Install();
        SoftwareDriver.KeepMemory();
        LibraryLog.DuringOpening(() =>
        {
            var looks = isHidden ? ConfigFlags.HiddenWindow : ConfigFlags.VSyncHint | ConfigFlags.Msaa4xHint;
            Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | looks);
            Raylib.InitWindow(width, height, title);
        });
        SoftwareDriver.Find();
        Raylib.SetExitKey(KeyboardKey.Null);
        if (!isHidden && !isExact)
            WindowPlace.Fit();
        NoteSize();
        return new GameWindow(fine && (isHidden || !SoftwareDriver.IsUsed));
    }

    /// <summary>
    /// Compiles every shader of the content, as pictures would. Each that fails is told in the log; answers their number, or null without a display.
    /// </summary>
    public static int? CheckShaders()
    {
        if (!HasDisplay)
            return null;
        using var window = Open("Skarnel", 64, 64, isHidden: true);
        return SurfacePrograms.Check();
    }

    internal static void GiveUp(string reason)
    {
        LastWords.Say(
            "No window can be opened: this machine has no display, or no OpenGL 3.3. "
                + (OperatingSystem.IsLinux() ? "Start the program on a desktop, or under a virtual display such as 'xvfb-run'." : "Install the newest driver of its graphics card.")
                + $" ({reason.Trim()})"
        );
        Environment.Exit(NoWindow);
    }

    /// <summary>From any thread: the window comes back from wherever it is, in front of all others.</summary>
    public static void ComeForward() => isCalled = true;

    /// <summary>Runs frames until the player closes the window, or the game or the system ends it.</summary>
    public void Run(Action<double> frame)
    {
        using var signals = new EndSignals();
        // It was fitted to the screen since it was opened. Without a graphics card the next picture would still be as high as before, with black above it.
        Raylib.SwapScreenBuffer();
        var clock = Stopwatch.StartNew();
        double last = -1.0 / FrameLoop.TargetFrameRate;
        while (!isClosing && !Raylib.WindowShouldClose() && !Application.IsQuitting)
        {
            Raylib.SetTargetFPS(FrameLoop.TargetFrameRate);
            AnswerCall();
            bool isMinimized = Raylib.IsWindowMinimized() || !HasSize;
            if (!Application.Runs(isMinimized))
            {
                // The time here does not count as one long frame.
                Raylib.PollInputEvents();
                Thread.Sleep(Rest);
                // What is pressed now is meant for others.
                presses?.Forget();
                last = clock.Elapsed.TotalSeconds;
                continue;
            }
            if (!isMinimized)
                NoteSize();
            ReportInput();
            ReportFocus();
            double now = clock.Elapsed.TotalSeconds;
            frame(FrameLoop.Count(now - last));
            last = now;
            // The frame in which the game hears that it is minimised is seen by nobody.
            if (isMinimized)
                continue;
            Listen();
            Draw();
            SaveWantedPicture();
        }
    }

    /// <summary>Tells the game how much of its surroundings is seen.</summary>
    internal static void NoteSize() => Note(Area, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    private static void Note(ScreenArea area, int width, int height)
    {
        Screen.Seen = area.Seen(width, height);
        Screen.SetFineness(area.Width / (float)Screen.Width);
    }

    internal static void Resize(int width, int height)
    {
        Raylib.SetWindowSize(width, height);
        Raylib.PollInputEvents();
    }

    /// <summary>Shows what the cameras see now.</summary>
    public void Draw()
    {
        Raylib.BeginDrawing();
        var (area, width, height) = (Area, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        // Whoever draws by himself may have begun the game anew since the window was opened.
        Note(area, width, height);
        var lists = Drawing.Frame();
        Painter.FirstSeen(lists, area.Width >= width && area.Height >= height, out bool isCovered);
        var shown = ScreenArea.Shown(width, height);
        if (shown.Left + shown.Top > 0)
            DrawSurroundings(shown);
        else if (!isCovered)
            DrawSurroundings(area);
        painter.Draw(lists, 0, area, width, height);
        SoftwareDriver.Send();
        Raylib.EndDrawing();
        SoftwareDriver.Finished();
        Rehearsal.IsWanted = true;
    }

    /// <summary>A picture of what the cameras see now, in colours with premultiplied alpha, rows from the top down.</summary>
    public unsafe ColorBytes[] Photograph(int width, int height)
    {
        // Drawn at double size and reduced: soft edges on any machine.
        var (wide, high) = (width * 2, height * 2);
        using var picture = DeviceTexture.NewTarget(wide, high);
        var area = ScreenArea.Within(wide, high);
        Note(area, wide, high);
        painter.Draw(Drawing.Frame(isAlone: true), picture.Framebuffer, area, wide, high);
        var pixels = (ColorBytes*)Rlgl.ReadTexturePixels(picture.Id, wide, high, PixelFormat.UncompressedR8G8B8A8);
        SoftwareDriver.Finished();
        var reduced = new ColorBytes[width * height];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                var at = pixels + 2 * (height - 1 - y) * wide + 2 * x;
                reduced[y * width + x] = Mix(at[0], at[1], at[wide], at[wide + 1]);
            }
        Raylib.MemFree(pixels);
        return reduced;
    }

    public void Dispose()
    {
        Rehearsal.IsWanted = false;
        painter.Dispose();
        Raylib.CloseWindow();
    }

    private static void AnswerCall()
    {
        if (!isCalled)
            return;
        isCalled = false;
        if (Raylib.IsWindowMinimized())
            Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    /// <summary>A minimised window has none on some systems, and whoever divides by it gets no number.</summary>
    private static bool HasSize => Raylib.GetRenderWidth() > 0 && Raylib.GetRenderHeight() > 0;

    private static ScreenArea Area => ScreenArea.Within(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    private void SaveWantedPicture()
    {
        if (Screen.WantedPicture is not { } file)
            return;
        Screen.WantedPicture = null;
        try
        {
            PictureFile.Save(file, Photograph(Screen.Width, Screen.Height), Screen.Width, Screen.Height);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The picture '{file}' could not be saved: {fault.Message}");
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static ColorBytes Mix(ColorBytes a, ColorBytes b, ColorBytes c, ColorBytes d) =>
        new(
            (byte)((a.R + b.R + c.R + d.R + 2) / 4),
            (byte)((a.G + b.G + c.G + d.G + 2) / 4),
            (byte)((a.B + b.B + c.B + d.B + 2) / 4),
            (byte)((a.A + b.A + c.A + d.A + 2) / 4)
        );
}
