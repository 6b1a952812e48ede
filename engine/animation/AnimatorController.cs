namespace Engine;

/// <summary>
/// What an <see cref="Animator"/> can do: states, each with its clip, and how one follows another. It begins with the state that is written first.
/// </summary>
public sealed class AnimatorController : Asset
{
    /// <summary>By name: "trigger", or what a switch (true, false) or number is at first. Triggers that states name need not be listed.</summary>
    [Authored] private Dictionary<string, string> parameters = [];

    [Authored] private Dictionary<string, AnimatorState> states = [];

    /// <summary>Ways out of every state. They come before the state's own.</summary>
    [Authored] private AnimatorTransition[] always = [];

    internal AnimatorPlan Plan { get; private set; } = AnimatorPlan.Empty;

    public override void AfterLoading() => Plan = new AnimatorPlan(parameters, states, always);
}
