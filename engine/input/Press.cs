namespace Engine;

/// <summary>One press from its beginning to its end, and who hears of it.</summary>
internal sealed class Press
{
    private readonly Graphic? touched;
    private readonly Vector2 start;
    private Vector2 last;
    private SceneObject? pressed;
    private SceneObject? clicked;
    private SceneObject? dragged;
    private bool isDragging;
    private bool isOutside;

    public Press(Vector2 position)
    {
        start = last = position;
        touched = Canvases.Find(position);
        pressed = Nearest(touched, static one => one is IPointerDown or IPointerUp or IPointerExit);
        clicked = Nearest(touched, static one => one is IPointerClick);
        dragged = Nearest(touched, static one => one is IPointerDrag);
        IsTooSoon = clicked?.Get<Button>() is { IsTooNew: true };
        if (IsTooSoon)
            pressed = clicked = null;
    }

    /// <summary>It was meant for what was here before: the button below it has only just come, and does nothing.</summary>
    public bool IsTooSoon { get; }

    public void Begin()
    {
        Send<IPointerDown>(pressed, Event(start), static (one, pointer) => one.PointerDown(pointer));
        Send<IPointerDrag>(dragged, Event(start), static (one, pointer) => one.DragPossible(pointer));
    }

    public void Move(Vector2 position)
    {
        if (position == last)
            return;
        var pointer = Event(position);
        last = position;
        if (!isDragging && Vector2.Distance(start, position) >= Pointer.DragThreshold)
            BeginDrag(pointer);
        // At once, too: after a quick jerk the pointer may rest.
        if (isDragging)
            Send<IPointerDrag>(dragged, pointer, static (one, pointer) => one.Drag(pointer));
        NoticeExit(pointer);
    }

    /// <param name="mayClick">Off where it was not the player who ended it.</param>
    public void End(Vector2 position, bool mayClick = true)
    {
        var pointer = Event(position);
        bool isClick = mayClick && clicked is not null && clicked == Nearest(Canvases.Find(position), static one => one is IPointerClick);
        Send<IPointerUp>(pressed, pointer, static (one, pointer) => one.PointerUp(pointer));
        if (isClick)
            Send<IPointerClick>(clicked, pointer, static (one, pointer) => one.PointerClick(pointer));
        if (isDragging)
            Send<IPointerDrag>(dragged, pointer, static (one, pointer) => one.DragEnd(pointer));
    }

    /// <summary>What was switched off hears nothing more, not even the release.</summary>
    public void Forget(Graphic graphic)
    {
        if (graphic != touched)
            return;
        pressed = clicked = null;
        // A list goes on scrolling when the cell under the finger goes.
        if (dragged == graphic.Owner || dragged is { IsLive: false })
            dragged = null;
    }

    private void BeginDrag(PointerEvent pointer)
    {
        isDragging = true;
        if (dragged is null)
            return;
        // A list around a button takes the press over: the button comes up and is not clicked.
        if (clicked != dragged)
            clicked = null;
        if (pressed != dragged)
        {
            Send<IPointerUp>(pressed, pointer, static (one, pointer) => one.PointerUp(pointer));
            pressed = null;
        }
        Send<IPointerDrag>(dragged, pointer, static (one, pointer) => one.DragBegin(pointer));
    }

    private void NoticeExit(PointerEvent pointer)
    {
        if (pressed?.Get<IPointerExit>() is null)
            return;
        bool wasOutside = isOutside;
        isOutside = Canvases.Find(pointer.Position)?.Transform.IsWithin(pressed.Transform) != true;
        if (isOutside && !wasOutside)
            Send<IPointerExit>(pressed, pointer, static (one, pointer) => one.PointerExit(pointer));
    }

    private PointerEvent Event(Vector2 position) => new(position, start, position - last);

    private static SceneObject? Nearest(Graphic? graphic, Func<Component, bool> hears)
    {
        for (var at = graphic?.Transform; at is not null; at = at.Parent)
            foreach (var component in at.Owner.ComponentList)
                if (component.IsRunning && hears(component))
                    return at.Owner;
        return null;
    }

    private static void Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call)
        where T : class
    {
        if (target is not null)
            Reports.Send(target, pointer, call);
    }
}
