namespace Engine;

// A component hears what the pointer does to its object by implementing these. An event goes to the object that was touched or,
// where nothing on it cares, to the nearest above that does; there every component that cares gets it.

public interface IPointerDown
{
    void PointerDown(PointerEvent pointer);
}

/// <summary>Comes for every <see cref="IPointerDown"/>, wherever the pointer is by then.</summary>
public interface IPointerUp
{
    void PointerUp(PointerEvent pointer);
}

/// <summary>The pointer left the object while it was pressed.</summary>
public interface IPointerExit
{
    void PointerExit(PointerEvent pointer);
}

/// <summary>Pressed and released on the same object.</summary>
public interface IPointerClick
{
    void PointerClick(PointerEvent pointer);
}

/// <summary>A press that moved. Whoever drags takes the press over: a widget inside it is released without a click.</summary>
public interface IPointerDrag
{
    /// <summary>A press that may become a drag.</summary>
    void DragPossible(PointerEvent pointer) { }

    void DragBegin(PointerEvent pointer);

    void Drag(PointerEvent pointer);

    void DragEnd(PointerEvent pointer);
}
