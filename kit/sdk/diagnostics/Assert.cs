using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Modules.General.Assertions;

/// <summary>Checks that throw an <see cref="AssertionException"/> with a message of the caller's or one that says what was expected.</summary>
public static class Assert
{
    private const string Comparison = "Assertion exception.\nExpected: '{0}'\nBut was: '{1}'";

    [DebuggerHidden]
    public static void IsTrue([DoesNotReturnIf(false)] bool condition, string? message = null)
    {
        if (!condition)
            throw new AssertionException(message ?? Expected("true", "false"));
    }

    [DebuggerHidden]
    public static void IsNull(object? obj, string? message = null)
    {
        if (obj is not null)
            throw new AssertionException(message ?? Expected("null", obj));
    }

    [DebuggerHidden]
    public static void IsNotNull([NotNull] object? obj, string? message = null)
    {
        if (obj is null)
            throw new AssertionException(message ?? Expected("not null", "null"));
    }

    [DebuggerHidden]
    public static void AreEquals(int actual, int expected, string? message = null)
    {
        if (actual != expected)
            throw new AssertionException(message ?? Expected(expected, actual));
    }

    [DebuggerHidden]
    [DoesNotReturn]
    public static void Throw(string? message = null) => throw new AssertionException(message ?? "Assertion exception was thrown explicitly.");

    private static string Expected(object expected, object actual) => string.Format(CultureInfo.InvariantCulture, Comparison, expected, actual);
}

/// <summary>A failed check. Its trace begins where the check stands, not inside it.</summary>
public sealed class AssertionException(string message) : Exception(message)
{
    private string? stackTrace;

    public override string StackTrace => stackTrace ??= this.GetStackTraceWithoutHiddenMethods();
}

public static class ExceptionExtensions
{
    /// <summary>The trace as text, without the methods that are marked as hidden from debuggers.</summary>
    public static string GetStackTraceWithoutHiddenMethods(this Exception exception) =>
        string.Concat(
            new StackTrace(exception, fNeedFileInfo: true)
                .GetFrames()
                .Where(static frame => frame.GetMethod()?.IsDefined(typeof(DebuggerHiddenAttribute), inherit: true) != true)
                .Select(static frame => $"{new StackTrace(frame)}\n")
        );
}
