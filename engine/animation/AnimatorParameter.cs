using System.Globalization;

namespace Engine;

public enum ParameterKind
{
    /// <summary>Set until a transition uses it.</summary>
    Trigger,
    Bool,
    Int,
}

/// <summary>A value by which the game steers an animator.</summary>
/// <param name="Id">See <see cref="Animator.Parameter"/>.</param>
/// <param name="First">Its value at first; a switch that is on has 1.</param>
public sealed record AnimatorParameter(string Name, int Id, ParameterKind Kind, int First)
{
    private static readonly Numbering ids = new();

    /// <summary>"trigger", "true", "false" or a whole number.</summary>
    internal static AnimatorParameter Read(string name, string text) =>
        text switch
        {
            "trigger" => new AnimatorParameter(name, IdOf(name), ParameterKind.Trigger, 0),
            "true" or "false" => new AnimatorParameter(name, IdOf(name), ParameterKind.Bool, text == "true" ? 1 : 0),
            _ when int.TryParse(text, CultureInfo.InvariantCulture, out int number) => new AnimatorParameter(name, IdOf(name), ParameterKind.Int, number),
            _ => throw new FormatException($"Parameter '{name}' is '{text}'. Write \"trigger\", true, false or a whole number."),
        };

    internal static int IdOf(string name) => ids.Of(name);
}
