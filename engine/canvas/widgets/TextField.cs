namespace Engine;

/// <summary>A line to write in. A click begins, and the first letter replaces what stood there; Enter, Tab or a press elsewhere ends, Escape takes it back.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class TextField : Widget, IPointerClick
{
    private const float BlinkSeconds = 1;

    /// <summary>How long a letter stands still before the caret blinks.</summary>
    private const float ShownPart = 0.6f;

    [Authored] private string text = "";
    [Authored] private Label label;

    /// <summary>Holds label, caret and mark: it moves where the text is longer than the field.</summary>
    [Authored] private CanvasRect line;

    /// <summary>Stands before the letter that is written next.</summary>
    [Authored] private CanvasRect caret;

    /// <summary>Lies behind the whole text while the next letter replaces it.</summary>
    [Authored] private CanvasRect mark;

    /// <summary>Seen while nothing is written.</summary>
    [Authored] private Graphic? hint;

    private string before = "";
    private int place;
    private bool isMarked;
    private float blink;

    /// <summary>Editing is over: what stands there now.</summary>
    public event Action<string>? Ended;

    public string Text
    {
        get => text;
        set
        {
            text = value;
            place = Math.Min(place, text.Length);
            Show();
        }
    }

    /// <summary>Whole numbers only: other letters are not taken.</summary>
    public bool TakesFiguresOnly { get; set; }

    public bool IsEdited { get; private set; }

    /// <summary>As a click does.</summary>
    public void BeginEditing()
    {
        if (!CanBeUsed || IsEdited)
            return;
        (IsEdited, isMarked, before, place) = (true, true, text, text.Length);
        Keys.CatchEscape(this, TakeBack);
        Show();
    }

    public void EndEditing()
    {
        if (!IsEdited)
            return;
        IsEdited = false;
        Keys.ReleaseEscape(this);
        Show();
        Ended.Raise(text, this);
    }

    void IPointerClick.PointerClick(PointerEvent pointer)
    {
        if (IsEdited)
            PlaceCaret(pointer.Position);
        else
            BeginEditing();
    }

    protected internal override void Enabled() => Show();

    protected internal override void Disabled() => EndEditing();

    protected internal override void Update()
    {
        if (!IsEdited)
            return;
        if (!CanBeUsed || Pointer.IsHeld && Canvases.Find(Pointer.Position)?.Transform.IsWithin(Transform) != true)
        {
            EndEditing();
            return;
        }
        Listen();
        blink = (blink + Time.UnscaledFrame) % BlinkSeconds;
        caret.Owner.IsActive = IsEdited && !isMarked && blink < ShownPart;
    }

    private void Listen()
    {
        foreach (char letter in Keys.Typed)
            Write(letter);
        if (Keys.WasPressed(Key.Backspace))
            Remove(place - 1);
        if (Keys.WasPressed(Key.Delete))
            Remove(place);
        if (Keys.WasPressed(Key.Left))
            MoveTo(isMarked ? 0 : place - 1);
        if (Keys.WasPressed(Key.Right))
            MoveTo(isMarked ? text.Length : place + 1);
        if (Keys.WasPressed(Key.Home))
            MoveTo(0);
        if (Keys.WasPressed(Key.End))
            MoveTo(text.Length);
        if (Keys.WasPressed(Key.Enter) || Keys.WasPressed(Key.Tab))
            EndEditing();
    }

    private void TakeBack()
    {
        text = before;
        EndEditing();
    }

    private void Write(char letter)
    {
        int at = isMarked ? 0 : place;
        string written = (isMarked ? "" : text).Insert(at, $"{letter}");
        if (TakesFiguresOnly && !IsWholeNumber(written))
            return;
        text = written;
        MoveTo(at + 1);
    }

    /// <summary>Or may become one: a minus alone is a beginning.</summary>
    private static bool IsWholeNumber(string text) => !text.AsSpan(text.StartsWith('-') ? 1 : 0).ContainsAnyExceptInRange('0', '9');

    private void Remove(int at)
    {
        if (isMarked)
            (text, place) = ("", 0);
        else if (at >= 0 && at < text.Length)
            (text, place) = (text.Remove(at, 1), at);
        MoveTo(place);
    }

    private void MoveTo(int letter)
    {
        (place, isMarked, blink) = (Math.Clamp(letter, 0, text.Length), false, 0);
        Show();
    }

    private void PlaceCaret(Vector2 screen)
    {
        if (line.PointAt(screen) is not { } point)
            return;
        float x = point.X - line.Area.X;
        int nearest = 0;
        for (int i = 1; i <= text.Length; i++)
            if (Math.Abs(label.PlaceOf(i) - x) < Math.Abs(label.PlaceOf(nearest) - x))
                nearest = i;
        MoveTo(nearest);
    }

    private void Show()
    {
        label.Text = text;
        if (hint.Exists())
            hint.Owner.IsActive = text.Length == 0;
        mark.Owner.IsActive = IsEdited && isMarked && text.Length > 0;
        mark.Width = label.TextSize.X;
        caret.Owner.IsActive = IsEdited && !mark.Owner.IsActive;
        float x = IsEdited ? label.PlaceOf(place) : 0;
        caret.AnchoredPosition = caret.AnchoredPosition with { X = x };
        // The caret stays in view, and the beginning as long as it can.
        line.AnchoredPosition = line.AnchoredPosition with { X = Math.Min(0, line.Width - x) };
    }
}
