namespace Kvor.Services;

/// <summary>All that the finger does over the play area.</summary>
public interface IInputService
{
    event Action<PointerEvent>? OnPointerUp;
    event Action<PointerEvent>? OnPointerDown;
    event Action<PointerEvent>? OnDragBegin;
    event Action<PointerEvent>? OnDrag;
    event Action<PointerEvent>? OnDragEnd;

    bool IsDraggingHose { get; set; }

    /// <summary>Where the dragged end of a hose is in the world: sand is dug there, and not under the finger.</summary>
    Vector3 CurrentHosePosition { get; set; }

    /// <summary>Off: a press that is under way ends at once.</summary>
    void ChangeInputState(bool canSend);
}
