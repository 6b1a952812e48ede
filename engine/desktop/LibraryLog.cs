using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>What the windowing library has to say: its warnings go to the log, or to whoever listens for a moment.</summary>
internal static unsafe class LibraryLog
{
    private static List<string>? listener;

    public static void Install()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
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
        if (listener is not null)
            listener.Add(text);
        else
            Log.Warning(text);
    }
}
