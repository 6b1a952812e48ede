namespace Engine;

/// <summary>Pointer events for code that is no component of the object: <c>zone.Down += BeginTouch;</c></summary>
public sealed class PointerTrigger : Component, IPointerDown, IPointerUp, IPointerExit, IPointerClick, IPointerDrag
{
    public event Action<PointerEvent>? Down;
    public event Action<PointerEvent>? Up;
    public event Action<PointerEvent>? Exit;
    public event Action<PointerEvent>? Click;
    public event Action<PointerEvent>? DragBegin;
    public event Action<PointerEvent>? Drag;
    public event Action<PointerEvent>? DragEnd;

    /// <summary>Forgets all listeners.</summary>
    public void Clear()
    {
        Down = Up = Exit = Click = null;
        DragBegin = Drag = DragEnd = null;
    }

    void IPointerDown.PointerDown(PointerEvent pointer) => Down.Raise(pointer, this);

    void IPointerUp.PointerUp(PointerEvent pointer) => Up.Raise(pointer, this);

    void IPointerExit.PointerExit(PointerEvent pointer) => Exit.Raise(pointer, this);

    void IPointerClick.PointerClick(PointerEvent pointer) => Click.Raise(pointer, this);

    void IPointerDrag.DragBegin(PointerEvent pointer) => DragBegin.Raise(pointer, this);

    void IPointerDrag.Drag(PointerEvent pointer) => Drag.Raise(pointer, this);

    void IPointerDrag.DragEnd(PointerEvent pointer) => DragEnd.Raise(pointer, this);
}
