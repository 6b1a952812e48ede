using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Tells a player who sees no log why the game cannot go on: on Windows in a message box.</summary>
public static partial class LastWords
{
    private const uint ErrorIcon = 0x10;

    public static void Say(string text)
    {
        Log.Error(text);
        if (OperatingSystem.IsWindows() && FindConsole() == 0)
            _ = ShowMessage(0, text, Application.ProductName, ErrorIcon);
    }

    [LibraryImport("kernel32", EntryPoint = "GetConsoleWindow")]
    private static partial nint FindConsole();

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint above, string text, string title, uint looks);
}
