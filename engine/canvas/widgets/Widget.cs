namespace Engine;

/// <summary>What players operate. It reacts only when it is enabled, may be used itself, and stands under no locked group.</summary>
public abstract class Widget : Component
{
    /// <summary>Its own lock, apart from the component's switch: a locked widget still takes the pointer.</summary>
    [field: Authored] public bool IsInteractable { get; set; } = true;

    /// <summary>True where a press does something now.</summary>
    public bool CanBeUsed => IsRunning && IsInteractable && CanvasGroup.AllowsInteraction(Transform);
}
