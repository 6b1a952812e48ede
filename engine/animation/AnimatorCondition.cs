using System.Globalization;

namespace Engine;

/// <summary>What a parameter must be for a transition.</summary>
/// <param name="Place">The parameter's place in the plan.</param>
/// <param name="Test">'=', '!', '&lt;' or '&gt;'.</param>
/// <param name="IsTrigger">It is used up by the transition.</param>
internal readonly record struct AnimatorCondition(int Place, char Test, int Value, bool IsTrigger)
{
    public static AnimatorCondition Read(string text, AnimatorParameter[] parameters)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        bool isNegated = words is ["not", _];
        string name = isNegated ? words[1] : words.FirstOrDefault() ?? "";
        int place = Array.FindIndex(parameters, parameter => parameter.Name == name);
        if (place < 0)
            throw new FormatException($"Condition '{text}' asks for '{name}', which is no parameter. There are: {string.Join(", ", parameters.Select(static one => one.Name))}.");
        bool isTrigger = parameters[place].Kind == ParameterKind.Trigger;
        if (words.Length == 1 || isNegated && !isTrigger)
            return new AnimatorCondition(place, isNegated ? '=' : '!', 0, isTrigger);
        if (words is [_, "=" or "!=" or "<" or ">", var number] && !isTrigger && int.TryParse(number, CultureInfo.InvariantCulture, out int value))
            return new AnimatorCondition(place, words[1][0], value, false);
        throw new FormatException($"'{text}' is no condition. Write \"show\", \"not isActive\" or \"Index = 2\" (also !=, <, >).");
    }

    public bool Holds(int[] values) =>
        Test switch
        {
            '=' => values[Place] == Value,
            '!' => values[Place] != Value,
            '<' => values[Place] < Value,
            _ => values[Place] > Value,
        };
}
