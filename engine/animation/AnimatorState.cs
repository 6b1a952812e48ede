namespace Engine;

/// <summary>What an animated object does at a time.</summary>
internal sealed class AnimatorState
{
    /// <summary>Without a clip everything goes back to how it stood before.</summary>
    [field: Authored] public AnimationClip? Clip { get; private set; }

    [field: Authored] public float Speed { get; private set; } = 1;

    /// <summary>Leaves everything as the state before has put it.</summary>
    [field: Authored] public bool Holds { get; private set; }

    /// <summary>Seconds in which the pose of the state before goes over into this one.</summary>
    [field: Authored] public float Blend { get; private set; } = 0.1f;

    /// <summary>Begins this state from any other, and anew from itself.</summary>
    [field: Authored] public string? Trigger { get; private set; }

    /// <summary>The state that follows when the clip is over.</summary>
    [field: Authored] public string? Then { get; private set; }

    /// <summary>Other ways out; the first whose conditions hold is taken.</summary>
    [field: Authored] public AnimatorTransition[] Next { get; private set; } = [];

    [field: Authored] public StateBehaviour[] Behaviours { get; private set; } = [];

    public string Name { get; set; } = "";

    public StateBehaviour[] CopyBehaviours() => [.. Behaviours.Select(static behaviour => behaviour.Copy())];
}
