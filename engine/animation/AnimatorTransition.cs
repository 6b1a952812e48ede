namespace Engine;

/// <summary>A way from one state to another.</summary>
internal sealed class AnimatorTransition
{
    public AnimatorTransition() { }

    public AnimatorTransition(string to, params string[] when) => (To, When) = (to, when);

    [field: Authored] public string To { get; private set; } = "";

    /// <summary>What must hold: "show", "not isActive", "Index = 2". Without conditions the way opens when the clip is over.</summary>
    [field: Authored] public string[] When { get; private set; } = [];

    /// <summary>How often the clip must have been played: 0.5 is half of it.</summary>
    [field: Authored] public float? After { get; private set; }

    /// <summary>Seconds of blending, where they differ from those of the state that follows.</summary>
    [field: Authored] public float? Blend { get; private set; }
}
