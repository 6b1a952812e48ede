namespace Kvor.Services;

/// <summary>Lies behind the interface and receives every touch that no button wants. Whoever is told of a press is also told of its end.</summary>
public sealed class InputManager : Component, IPointerDown, IPointerUp, IPointerDrag
{
    /// <summary>Switched off, nothing more comes in.</summary>
    [Authored] private Image? inputReceivingObject;

    private bool isPointerDown;

    public event Action<PointerEvent>? OnPointerSetUp;
    public event Action<PointerEvent>? OnPointerSetDown;
    public event Action<PointerEvent>? OnDragBegin;
    public event Action<PointerEvent>? OnDragged;
    public event Action<PointerEvent>? OnDragEnd;

    public void ChangeInputState(bool canSend)
    {
        if (!inputReceivingObject.Exists())
            return;
        inputReceivingObject.IsEnabled = canSend;
        if (!canSend)
            EndPress();
    }

    public void PointerDown(PointerEvent pointer)
    {
        isPointerDown = true;
        OnPointerSetDown.Raise(pointer);
    }

    public void PointerUp(PointerEvent pointer)
    {
        isPointerDown = false;
        OnPointerSetUp.Raise(pointer);
    }

    public void DragBegin(PointerEvent pointer) => OnDragBegin.Raise(pointer);

    public void Drag(PointerEvent pointer) => OnDragged.Raise(pointer);

    public void DragEnd(PointerEvent pointer) => OnDragEnd.Raise(pointer);

    protected override void Update()
    {
        // The release went astray: a popup took the pointer over, or the window lost it.
        if (!Pointer.IsHeld)
            EndPress();
    }

    /// <summary>Nobody knows where: both events are empty.</summary>
    private void EndPress()
    {
        if (!isPointerDown)
            return;
        DragEnd(default);
        PointerUp(default);
    }
}
