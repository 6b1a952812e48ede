using Raylib_cs;

namespace Engine;

/// <summary>What the player does with mouse and keys.</summary>
public sealed partial class GameWindow
{
    /// <summary>Seconds. Hardly any click is shorter.</summary>
    private const double LongestDeafness = 0.03;

    private static readonly Dictionary<KeyboardKey, Key> keys = new()
    {
        [KeyboardKey.Escape] = Key.Escape,
        [KeyboardKey.Space] = Key.Space,
        [KeyboardKey.Enter] = Key.Enter,
        [KeyboardKey.KpEnter] = Key.Enter,
        [KeyboardKey.Tab] = Key.Tab,
        [KeyboardKey.Backspace] = Key.Backspace,
        [KeyboardKey.Delete] = Key.Delete,
        [KeyboardKey.Left] = Key.Left,
        [KeyboardKey.Right] = Key.Right,
        [KeyboardKey.Home] = Key.Home,
        [KeyboardKey.End] = Key.End,
        [KeyboardKey.F1] = Key.F1,
    };

    private double heard;
    private readonly Presses? presses = Presses.Listen();
    private Vector2 lastPull;
    private bool isClosing;
    private bool wasHand;

    /// <summary>
    /// The library forgets a button that went down and up between two questions. Where a picture takes long, it is asked while that is painted.
    /// </summary>
    private void Listen()
    {
        if (Raylib.GetTime() - heard < LongestDeafness)
            return;
        Raylib.PollInputEvents();
        isClosing |= Raylib.WindowShouldClose();
        ReportInput();
    }

    /// <summary>Off: somebody else moves the pointer, and the mouse does not get in his way.</summary>
    public bool HearsMouse { get; set; } = true;

    private void ReportInput()
    {
        heard = Raylib.GetTime();
        if (!HearsMouse || !HasSize)
            return;
        // The mouse counts in points of the window, which may be larger than its pixels.
        var windowSize = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / windowSize;
        var place = Raylib.GetMousePosition();
        bool isNew = Raylib.IsMouseButtonPressed(MouseButton.Left);
        bool isHeld = Raylib.IsMouseButtonDown(MouseButton.Left);
        var forgotten = FindForgottenPresses(isNew, isHeld, place, windowSize);
        for (int i = 0; i < forgotten.Count; i++)
        {
            // What it pressed before is over, where it was last seen.
            Pointer.Report(Pointer.Position, false);
            Pointer.Report(Area.ToScreen(forgotten[i] * pixels), true);
        }
        if (forgotten.Count > 0 && (isNew || !isHeld))
            Pointer.Report(Pointer.Position, false);
        // A quick hand has moved on since the button went down: a pull begins at the hose, not beside it.
        if (isNew)
            Pointer.Report(Area.ToScreen((place - Raylib.GetGestureDragVector() * windowSize) * pixels), true);
        Pointer.Report(Area.ToScreen(place * pixels), isHeld);
        Pointer.ReportWheel(Raylib.GetMouseWheelMove());
        Pointer.ReportFingers(Raylib.GetTouchPointCount());
        // Keys stand in a queue, also those that went down and up between two questions.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            if (keys.TryGetValue((KeyboardKey)pressed, out var key))
                Keys.Report(key);
        foreach (var (name, key) in keys)
            if (Raylib.IsKeyPressedRepeat(name))
                Keys.Report(key);
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            if (letter <= char.MaxValue)
                Keys.ReportTyped((char)letter);
        if (Raylib.IsMouseButtonPressed(MouseButton.Left))
            Keys.Report(Key.LeftButton);
        if (Raylib.IsMouseButtonPressed(MouseButton.Right))
            Keys.Report(Key.RightButton);
        Keys.ReportHeld(Key.C, Raylib.IsKeyDown(KeyboardKey.C));
        Keys.ReportHeld(Key.S, Raylib.IsKeyDown(KeyboardKey.S));
        ShowCursor();
    }

    /// <summary>Where clicks began that were over before the library was asked.</summary>
    /// <param name="isNew">It tells of a press.</param>
    private IReadOnlyList<Vector2> FindForgottenPresses(bool isNew, bool isHeld, Vector2 pointer, Vector2 windowSize)
    {
        // Its gesture begins anew with each press. Where the system tells nobody else, that tells of most.
        var pull = Raylib.GetGestureDragVector();
        bool isNewPull = pull == Vector2.Zero && lastPull != Vector2.Zero;
        lastPull = pull;
        if (presses is null)
            return isNewPull && !IsAnyButtonBusy() ? [pointer] : [];
        // X11 tells of those on what lies before the window, too. A notice of the desktop leaves it its focus, and is gone as soon as it is clicked.
        bool isCovered = OperatingSystem.IsLinux() && !Raylib.IsCursorOnScreen();
        var places = presses.TakeForgotten(wasTold: isNew, isHeld, isCovered ? default : new Rect(Raylib.GetWindowPosition(), windowSize));
        return Raylib.IsWindowFocused() ? places : [];
    }

    /// <summary>A hand over everything that can be used.</summary>
    private void ShowCursor()
    {
        bool isHand = Canvases.Find(Pointer.Position)?.GetAbove<Widget>() is { CanBeUsed: true };
        if (isHand != wasHand)
            Raylib.SetMouseCursor((wasHand = isHand) ? MouseCursor.PointingHand : MouseCursor.Default);
    }

    private static bool IsAnyButtonBusy()
    {
        for (var button = MouseButton.Left; button <= MouseButton.Middle; button++)
            if (Raylib.IsMouseButtonDown(button) || Raylib.IsMouseButtonReleased(button))
                return true;
        return false;
    }

    private void ReportFocus()
    {
        bool isFocused = Raylib.IsWindowFocused();
        if (isFocused != wasFocused)
            Application.ReportFocus(wasFocused = isFocused);
    }
}
