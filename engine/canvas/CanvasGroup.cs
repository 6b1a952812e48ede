namespace Engine;

/// <summary>Fades and locks everything below it. At alpha 0 it still takes the pointer.</summary>
public sealed class CanvasGroup : Component
{
    [field: Authored] public float Alpha { get; set; } = 1;

    /// <summary>Off: no control below it reacts, whatever its own switch says.</summary>
    [field: Authored] public bool IsInteractable { get; set; } = true;

    /// <summary>True where no group here or above is locked.</summary>
    public static bool AllowsInteraction(Transform place)
    {
        for (var at = place; at is not null; at = at.Parent)
            if (at.Owner.Get<CanvasGroup>() is { IsEnabled: true, IsInteractable: false })
                return false;
        return true;
    }
}
