using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>What the windowing library has to say: its warnings go to the log, or to whoever listens for a moment.</summary>
internal static unsafe class LibraryLog
{
    private static List<string>? listener;
    private static bool isOpening;

    public static void Install()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    /// <summary>
    /// Opens a window. Where that fails the library says so and then runs into memory that is not its own:
    /// the only sound moment to stop is the one in which it complains.
    /// </summary>
    public static void DuringOpening(Action open)
    {
        isOpening = true;
        open();
        isOpening = false;
    }

    /// <summary>Collects what is said during a call instead of logging it.</summary>
    public static List<string> During(Action call)
    {
        var heard = listener = [];
        call();
        listener = null;
        return heard;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (isOpening && text.StartsWith("GLFW", StringComparison.Ordinal))
            GameWindow.GiveUp(text);
        if (listener is not null)
            listener.Add(text);
        else
            Log.Warning(text);
    }
}
