using System.Globalization;

namespace Modules.General;

/// <summary>The kit's front of the engine's log: silent outside development builds. May be called from any thread.</summary>
public static class CustomDebug
{
    public static readonly string DEFINE_DEBUG = "DEBUG_TARGET";

    /// <summary>Read afresh at every call. Test it before building an expensive message.</summary>
    public static bool Enable => Application.IsDevelopment;

    public static void Log(object? message, object? context = null)
    {
        if (Enable)
            Engine.Log.Info(Text(message), context);
    }

    public static void LogWarning(object? message, object? context = null)
    {
        if (Enable)
            Engine.Log.Warning(Text(message), context);
    }

    public static void LogError(object? message, object? context = null)
    {
        if (Enable)
            Engine.Log.Error(Text(message), context);
    }

    public static void LogFormat(string format, params object?[] args)
    {
        if (Enable)
            Engine.Log.Info(Text(format, args));
    }

    public static void LogWarningFormat(string format, params object?[] args)
    {
        if (Enable)
            Engine.Log.Warning(Text(format, args));
    }

    public static void LogErrorFormat(string format, params object?[] args)
    {
        if (Enable)
            Engine.Log.Error(Text(format, args));
    }

    private static string Text(object? message) => message?.ToString() ?? "null";

    /// <summary>Whoever logs must not fail because of it: a format that does not fit its values stands as it is.</summary>
    private static string Text(string format, object?[] args)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, args);
        }
        catch (FormatException)
        {
            return format;
        }
    }
}
