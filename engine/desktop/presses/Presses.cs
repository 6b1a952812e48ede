using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Presses of the left button as the system itself tells them, each with its place on the desktop.
/// The library forgets one that is over before it is asked: for a quick click the game would be deaf.
/// </summary>
internal abstract class Presses
{
    private readonly ConcurrentQueue<Vector2> heard = new();

    /// <summary>As many of them had been heard at the last look.</summary>
    private int due;

    /// <summary>The library told of one at the last look, and the system had not yet.</summary>
    private bool isAwaited;

    /// <summary>Where the window stood at the last look.</summary>
    private Rect window;

    /// <summary>For so many looks it has not moved.</summary>
    private int stillLooks;

    /// <summary>Null where the system tells nobody but the library.</summary>
    public static Presses? Listen()
    {
        try
        {
            return OperatingSystem.IsLinux() ? LinuxPresses.Listen()
                : OperatingSystem.IsWindows() ? new WindowsPresses()
                : OperatingSystem.IsMacOS() ? MacPresses.Listen()
                : null;
        }
        catch (Exception fault)
        {
            // Whatever another system is like, the game starts on it.
            Log.Info($"Nobody tells of quick clicks: {fault.Message}");
            return null;
        }
    }

    /// <summary>Call it once for each time that the library was asked.</summary>
    /// <param name="wasTold">It has told of a press.</param>
    /// <param name="place">Of the window, on the desktop.</param>
    /// <returns>Where in the window there was one that it has forgotten.</returns>
    public Vector2? TakeForgotten(bool wasTold, Rect place)
    {
        stillLooks = place == window ? stillLooks + 1 : 0;
        window = place;
        var forgotten = TakeForgotten(wasTold);
        // Those on the desktop are told, too. One on the title bar may have enlarged the window, and now a button lies where it was.
        return forgotten is { } press && stillLooks > 1 && window.Contains(press) ? press - window.Min : null;
    }

    private Vector2? TakeForgotten(bool wasTold)
    {
        // Either may hear of a press first, but by the next look both have.
        int told = (isAwaited ? 1 : 0) + (wasTold ? 1 : 0);
        Vector2? forgotten = due > told && heard.TryDequeue(out var place) ? place : null;
        if (forgotten is null)
            while (told > 0 && heard.TryDequeue(out _))
                told--;
        isAwaited = wasTold && told > 0;
        due = heard.Count;
        return forgotten;
    }

    /// <summary>Nobody asks the library for a while: what has been heard belongs to no look of its own.</summary>
    public void Forget()
    {
        heard.Clear();
        (due, isAwaited) = (0, false);
    }

    /// <summary>On any thread.</summary>
    protected internal void Hear(Vector2 place) => heard.Enqueue(place);
}
