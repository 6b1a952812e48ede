namespace Kvor.Services;

/// <summary>Holds the place of the play area's touches until there is an object in the interface that receives them.</summary>
internal sealed class NoInput : IInputService
{
    public event Action<PointerEvent>? OnPointerUp { add { } remove { } }
    public event Action<PointerEvent>? OnPointerDown { add { } remove { } }
    public event Action<PointerEvent>? OnDragBegin { add { } remove { } }
    public event Action<PointerEvent>? OnDrag { add { } remove { } }
    public event Action<PointerEvent>? OnDragEnd { add { } remove { } }

    public bool IsDraggingHose { get; set; }
    public Vector3 CurrentHosePosition { get; set; }

    public void ChangeInputState(bool canSend) { }
}
