namespace Engine;

/// <summary>A value that changes at once: a switch, a sprite, a text, a member of an enumeration.</summary>
internal sealed class WordSlot(EngineObject thing, Func<object?> get, Action<object?> set)
{
    private object? from;
    private int shown;

    public EngineObject Thing => thing;

    public bool IsHeld { get; private set; }

    public bool IsMoved { get; set; }

    public void Hold()
    {
        if (!IsHeld)
            from = get();
        IsHeld = true;
        shown = -1;
    }

    /// <summary>Sets it when another word's turn has come, and not in every frame: the game may have answered by setting it back.</summary>
    public void Show(int word, object?[] values)
    {
        if (word == shown)
            return;
        shown = word;
        set(word < 0 ? from : values[word]);
    }

    public void Release()
    {
        if (!IsHeld)
            return;
        IsHeld = false;
        set(from);
    }
}
