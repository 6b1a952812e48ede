namespace Quellan.Plans;

/// <summary>Something in a plan that a player would suffer from.</summary>
/// <param name="Line">0 where it was taken over from another plan.</param>
public sealed record PlanFault(int Line, string Text)
{
    /// <param name="path">The plan's resource path.</param>
    public string In(string path) => Line > 0 ? $"content/{path}.yaml:{Line}: {Text}" : $"content/{path}.yaml: {Text}";
}
