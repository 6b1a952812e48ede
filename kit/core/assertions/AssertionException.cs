using System.Diagnostics;
using System.Text;

namespace Modules.Corvex.Assertions;

/// <summary>A failed check. Its trace begins where the check stands, not inside the check.</summary>
public sealed class AssertionException(string message) : Exception(message)
{
    private string? stackTrace;

    public override string StackTrace => stackTrace ??= this.GetStackTraceWithoutHiddenMethods();
}

public static class ExceptionExtensions
{
    /// <summary>The stack trace without the methods that are marked as hidden from debuggers.</summary>
    public static string GetStackTraceWithoutHiddenMethods(this Exception error)
    {
        var text = new StringBuilder();
        foreach (var frame in new StackTrace(error, fNeedFileInfo: true).GetFrames())
            if (frame.GetMethod()?.IsDefined(typeof(DebuggerHiddenAttribute), inherit: true) != true)
                text.Append(new StackTrace(frame)).Append('\n');
        return text.ToString();
    }
}
