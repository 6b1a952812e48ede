namespace Kvor.Gui;

/// <summary>Tells whether a finger moves the list on which it stands, and how long it did.</summary>
public sealed class ScrollRectHandler : Component, IPointerDrag
{
    public event Action<bool>? OnDragStateChanged;

    public bool IsDragging
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            OnDragStateChanged.Raise(value);
        }
    }

    /// <summary>While a drag begins, still that of the one before.</summary>
    public float LastTouchDuration { get; private set; }

    void IPointerDrag.DragBegin(PointerEvent pointer)
    {
        IsDragging = true;
        LastTouchDuration = 0;
    }

    void IPointerDrag.Drag(PointerEvent pointer) { }

    void IPointerDrag.DragEnd(PointerEvent pointer) => IsDragging = false;

    protected override void Update()
    {
        if (IsDragging)
            LastTouchDuration += Time.Frame;
    }

    protected override void Disabled() => IsDragging = false;
}
