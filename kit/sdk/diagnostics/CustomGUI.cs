namespace Modules.General;

/// <summary>
/// A tester's overlay over the game, in development builds only: the right mouse button, four fingers, or some quick clicks in a corner switch it on and off.
/// Whoever has something to show there listens to <see cref="OnDebugGUI"/>.
/// </summary>
public sealed class CustomGUI : SingletonComponent<CustomGUI>
{
    private static bool needShowDebugGui;

    /// <summary>A gesture that is held has switched already.</summary>
    private static bool needShowDebugSwitch;

    /// <summary>The game hears nothing of the pointer while the overlay is shown.</summary>
    [Authored] private bool shouldStopTouches;

    [Authored] private int clicksCount = 5;
    [Authored] private float secondsForClicks = 2;

    // The corner where clicks count, in parts of the screen.

    [Authored] private Vector2 clicksRectMinRelativePosition;
    [Authored] private Vector2 clicksRectMaxRelativePosition;

    private double[] clickTimes = [];
    private int clickTimesIndex;

    static CustomGUI() =>
        Runtime.AlsoReset(static () => (OnDebugGUI, needShowDebugGui, needShowDebugSwitch, IsDevicePlatform) = (null, false, false, HasFingers));

    /// <summary>Each frame in which the overlay is shown.</summary>
    public static event Action? OnDebugGUI;

    /// <summary>A telephone or a tablet, where fingers take the place of the mouse.</summary>
    public static bool IsDevicePlatform { get; internal set; } = HasFingers;

    public static bool IsSimultaneousTouchesSwitchAvailable => IsDevicePlatform && Pointer.Fingers == 4;

    public static bool IsRightMouseButtonSwitchAvailable => !IsDevicePlatform && Keys.WasPressed(Key.RightButton);

    private static bool HasFingers => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();

    /// <summary>The latest clicks have followed quickly enough.</summary>
    public bool IsMultipleClicksSwitchAvailable
    {
        get
        {
            foreach (double time in clickTimes)
                if (time < Time.UnscaledNow - secondsForClicks)
                    return false;
            return true;
        }
    }

    protected override void Created()
    {
        base.Created();
        if (CustomDebug.Enable)
        {
            clickTimes = new double[clicksCount];
            ResetClicks();
            return;
        }
        IsEnabled = false;
        this.Destroy();
    }

    protected override void Update()
    {
        CheckClicksCount();
        bool isGesture = IsSimultaneousTouchesSwitchAvailable || IsRightMouseButtonSwitchAvailable || IsMultipleClicksSwitchAvailable;
        if (isGesture && !needShowDebugSwitch)
        {
            needShowDebugGui = !needShowDebugGui;
            ResetClicks();
        }
        needShowDebugSwitch = isGesture;
        Pointer.SendsEvents = !(needShowDebugGui && shouldStopTouches);
    }

    protected override void LateUpdate()
    {
        if (needShowDebugGui)
            OnDebugGUI.Raise(this);
    }

    protected override void Disabled() => Pointer.SendsEvents = true;

    public void ResetClicks() => Array.Fill(clickTimes, double.NegativeInfinity);

    /// <summary>Notes a click in the corner.</summary>
    public void CheckClicksCount()
    {
        if (!Keys.WasPressed(Key.LeftButton) || !IsClickInClicksRect(Pointer.Position))
            return;
        clickTimes[clickTimesIndex] = Time.UnscaledNow;
        clickTimesIndex = (clickTimesIndex + 1) % clickTimes.Length;
    }

    public bool IsClickInClicksRect(Vector2 clickPosition)
    {
        var low = clicksRectMinRelativePosition * Screen.Size;
        var high = clicksRectMaxRelativePosition * Screen.Size;
        return clickPosition == Vector2.Clamp(clickPosition, low, high);
    }
}
