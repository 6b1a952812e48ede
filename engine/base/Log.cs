namespace Engine;

/// <summary>How serious a line in the log is.</summary>
public enum Severity
{
    Info,
    Warning,
    Error,
}

/// <summary>One line of the log, with the thing that it speaks of.</summary>
public readonly record struct LogLine(Severity Severity, string Text, object? Context, Exception? Exception);

/// <summary>The engine's log: always on, usable from any thread.</summary>
public static class Log
{
    private static readonly Lock gate = new();

    /// <summary>Hears every line, after it was printed. Called on the thread that logs.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>Where lines are printed. Tests silence it; everything still reaches <see cref="Written"/>.</summary>
    public static TextWriter Output { get; set; } = Console.Error;

    public static void Info(string text, object? context = null) => Write(new LogLine(Severity.Info, text, context, null));

    public static void Warning(string text, object? context = null) => Write(new LogLine(Severity.Warning, text, context, null));

    public static void Error(string text, object? context = null) => Write(new LogLine(Severity.Error, text, context, null));

    /// <summary>An exception that was caught so that the game can go on.</summary>
    public static void Exception(Exception exception, object? context = null) =>
        Write(new LogLine(Severity.Error, exception.ToString(), context, exception));

    internal static void Reset()
    {
        Written = null;
        Output = Console.Error;
    }

    private static void Write(in LogLine line)
    {
        string about = line.Context is null ? "" : $" ({line.Context})";
        Print($"{line.Severity.ToString().ToLowerInvariant()}: {line.Text}{about}");
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            try
            {
                listener(line);
            }
            catch (Exception fault)
            {
                // Printed only: as a line of the log it would reach the same listener, which fails again, and so without end.
                Print($"error: a listener of the log failed: {fault}");
            }
        }
    }

    private static void Print(string text)
    {
        try
        {
            lock (gate)
                Output.WriteLine(text);
        }
        catch (IOException)
        {
            // Its file lies on a full disk, or nobody holds the other end: no reason to end the game.
        }
    }
}
