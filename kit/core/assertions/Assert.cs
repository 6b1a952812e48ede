/*
 * Compares a value with what is expected and throws an AssertionException when they differ. The
 * symbol counts where the caller is compiled, and a dropped call doesn't evaluate its arguments
 * either, so they must have no effect that the program needs. DebuggerHidden on the checks and on
 * Fail is what keeps them out of the exception's trace.
 */
using System.Diagnostics;

namespace Modules.Corvex.Assertions;

/// <summary>Checks for development: without the symbol CORVEX_ASSERTIONS the calls are not even compiled.</summary>
public static class Assert
{
    public const string Symbol = "CORVEX_ASSERTIONS";

    [Conditional(Symbol), DebuggerHidden]
    public static void IsTrue(bool condition, string? message = null)
    {
        if (!condition)
            Fail(message ?? Expected("true", "false"));
    }

    [Conditional(Symbol), DebuggerHidden]
    public static void IsNull(object? obj, string? message = null)
    {
        if (obj is not null)
            Fail(message ?? Expected("null", obj));
    }

    [Conditional(Symbol), DebuggerHidden]
    public static void IsNotNull(object? obj, string? message = null)
    {
        if (obj is null)
            Fail(message ?? Expected("not null", "null"));
    }

    [Conditional(Symbol), DebuggerHidden]
    public static void AreEquals(int actual, int expected, string? message = null)
    {
        // The order turns round here: AreEquals(3, 5) reports 5 as expected and 3 as found.
        if (actual != expected)
            Fail(message ?? Expected(expected, actual));
    }

    [Conditional(Symbol), DebuggerHidden]
    public static void Throw(string? message = null) => Fail(message ?? "Assertion exception was thrown explicitly.");

    [DebuggerHidden]
    private static void Fail(string message) => throw new AssertionException(message);

    /// <summary>
    /// Needs no DebuggerHidden, since it has returned before Fail throws.
    /// </summary>
    private static string Expected(object expected, object actual) => $"Assertion exception.\nExpected: '{expected}'\nBut was: '{actual}'";
}
