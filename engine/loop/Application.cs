using System.Diagnostics;

namespace Engine;

/// <summary>Facts about the running program, and what the system tells it.</summary>
public static class Application
{
#if DEBUG
    private const bool IsDebugBuild = true;
#else
    private const bool IsDebugBuild = false;
#endif

    private static readonly List<Action> pending = [];
    private static bool isFocused = true;
    private static bool isInBackground;

    public static string ProductName { get; set; } = "Skarnel";
    public static string Identifier { get; set; } = "com.skarnel.game";
    public static string Version { get; set; } = typeof(Application).Assembly.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>Read afresh at every question: developer tools switch it while the game runs.</summary>
    public static bool IsDevelopment { get; set; } = IsDebugBuild;

    /// <summary>The program was started with the tools of its developers. A debug build alone is also what players of the source run.</summary>
    public static bool HasDeveloperTools { get; set; }

    public static bool IsFocused => isFocused;

    public static bool IsInBackground => isInBackground;

    public static bool IsQuitting { get; private set; }

    /// <summary>The window gained (true) or lost (false) the keyboard's focus.</summary>
    public static event Action<bool>? FocusChanged;

    /// <summary>The game was minimised (true) or came back (false). Also raised with true once before the end, so that sessions close.</summary>
    public static event Action<bool>? BackgroundChanged;

    public static event Action? Quitting;

    // The window reports these as they happen; the game hears them at the beginning of a frame.

    public static void ReportFocus(bool focused) => pending.Add(() => SetFocus(focused));

    public static void ReportBackground(bool background) => pending.Add(() => SetBackground(background));

    /// <summary>As on a phone, a minimised game rests. Before that it lives through one more frame, in which it hears of it.</summary>
    internal static bool Runs(bool isMinimized)
    {
        if (isMinimized == isInBackground)
            return !isMinimized;
        ReportBackground(isMinimized);
        return true;
    }

    /// <summary>Asks the game to end after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    /// <summary>Opens a page in the player's browser: http and https only, and never through a command line.</summary>
    public static bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warning($"'{address}' was not opened: only http and https addresses are.");
            return false;
        }
        try
        {
            // Windows itself knows the browser, and may hand the page to one that runs already: then there is no new process.
            if (OperatingSystem.IsWindows())
            {
                Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
                return true;
            }
            string opener = OperatingSystem.IsMacOS() ? "open" : "xdg-open";
            using var browser = Process.Start(new ProcessStartInfo(opener) { ArgumentList = { uri.AbsoluteUri }, UseShellExecute = false });
            return browser is not null;
        }
        catch (Exception fault) when (fault is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warning($"No browser could be started for {uri.Host}: {fault.Message}");
            return false;
        }
    }

    /// <summary>The last calls of a run: to the background, quitting, and the end of everything that lives.</summary>
    public static void End()
    {
        IsQuitting = true;
        SetBackground(true);
        Quitting.Raise();
        World.Clear();
        Preferences.SaveChanges();
    }

    internal static void RaiseEvents()
    {
        // What a listener reports is heard at once, after the others.
        for (int i = 0; i < pending.Count; i++)
            pending[i]();
        pending.Clear();
    }

    internal static void Reset()
    {
        pending.Clear();
        FocusChanged = null;
        BackgroundChanged = null;
        Quitting = null;
        isFocused = true;
        isInBackground = IsQuitting = false;
        IsDevelopment = IsDebugBuild;
        HasDeveloperTools = false;
    }

    private static void SetFocus(bool focused)
    {
        if (focused == isFocused)
            return;
        isFocused = focused;
        FocusChanged.Raise(focused);
        if (!focused)
            Preferences.SaveChangesSoon();
    }

    private static void SetBackground(bool background)
    {
        if (background == isInBackground)
            return;
        isInBackground = background;
        BackgroundChanged.Raise(background);
        if (background)
            Preferences.SaveChanges();
    }
}
