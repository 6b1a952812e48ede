namespace Engine;

/// <summary>
/// The one pointer: the mouse with its left button, or the first finger. In pixels of the virtual screen with y up.
/// The window reports what the player does with it, and so do tests; widgets hear of it once a frame.
/// </summary>
public static class Pointer
{
    /// <summary>How far a press moves before it is a drag.</summary>
    public const float DragThreshold = 12;

    private static readonly List<(Vector2 Position, bool IsHeld)> reports = [];
    private static Press? press;
    private static float turned;
    private static bool wasDown;

    public static Vector2 Position { get; private set; }

    public static bool IsHeld { get; private set; }

    /// <summary>How many fingers touch the screen: gestures of testers count them, and only the first one points.</summary>
    public static int Fingers { get; private set; }

    /// <summary>How far the mouse's wheel was turned since the last frame, in notches; up is positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Held, or at least for a moment since the last frame: a quick click is over before anybody looks.</summary>
    public static bool WasHeld { get; private set; }

    /// <summary>When the player last pressed what could be seen, in unscaled seconds. Before the first time it lies in the future.</summary>
    internal static double LastPress { get; private set; } = double.MaxValue;

    /// <summary>Switched off, no widget hears of the pointer, and a press that is going on ends: for tools that lie over the game.</summary>
    public static bool SendsEvents { get; set; } = true;

    /// <summary>
    /// Where the pointer is now, and whether its button is down. Call it before the frame runs: once, or once for each change,
    /// so that a short click in a long frame is not lost.
    /// </summary>
    public static void Report(Vector2 position, bool isHeld)
    {
        (Position, IsHeld) = (position, isHeld);
        reports.Add((position, isHeld));
    }

    public static void ReportFingers(int count) => Fingers = count;

    /// <summary>The wheel was turned: the next frame sees it.</summary>
    public static void ReportWheel(float notches) => turned += notches;

    /// <summary>
    /// Presses what can be seen of a thing, in its middle, as the player would: it gives way, sounds, and does what it does. False where something lies over it.
    /// </summary>
    public static bool Press(Component thing)
    {
        if (thing.Transform is not CanvasRect rect || Canvases.PlaceOf(rect) is not { } place || Canvases.Find(place)?.Transform.IsWithin(rect) != true)
            return false;
        var touch = new Press(place);
        touch.Begin();
        touch.End(place);
        return true;
    }

    internal static void SendEvents()
    {
        (Wheel, turned) = (turned, 0);
        WasHeld = IsHeld;
        // By index: a handler may report, as tests and tutorials do.
        for (int i = 0; i < reports.Count; i++)
        {
            WasHeld |= reports[i].IsHeld;
            Send(reports[i].Position, reports[i].IsHeld);
        }
        reports.Clear();
    }

    internal static void Forget(Graphic graphic) => press?.Forget(graphic);

    internal static void Reset()
    {
        reports.Clear();
        (press, wasDown) = (null, false);
        (Wheel, turned, Fingers, LastPress) = (0, 0, 0, double.MaxValue);
        (Position, IsHeld, WasHeld, SendsEvents) = (default, false, false, true);
    }

    private static void Send(Vector2 position, bool isHeld)
    {
        // Whoever switches events on again under a held button has pressed nothing new.
        bool isNew = isHeld && !wasDown;
        wasDown = isHeld;
        press?.Move(position);
        if (isNew && press is null && SendsEvents)
        {
            press = new Press(position);
            press.Begin();
            if (!press.IsTooSoon)
                LastPress = Time.UnscaledNow;
        }
        else if (press is not null && !(isHeld && SendsEvents))
        {
            press.End(position, mayClick: SendsEvents);
            press = null;
        }
    }
}
