using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Presses of the left button as the system itself tells them, each with its place on the desktop.
/// The library forgets one that is over before it is asked: for a quick click the game would be deaf.
/// </summary>
internal abstract class Presses
{
    private readonly ConcurrentQueue<Vector2> heard = new();
    private readonly List<Vector2> forgotten = [];

    /// <summary>The last one of the last look, as long as the library may still tell of it.</summary>
    private Vector2? latest;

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
    /// <param name="isHeld">The button is down.</param>
    /// <param name="place">Of the window, on the desktop. Empty while something else lies below the pointer.</param>
    /// <returns>Where in the window there were some that it has forgotten, in their order. The next look writes over them.</returns>
    public IReadOnlyList<Vector2> TakeForgotten(bool wasTold, bool isHeld, Rect place)
    {
        stillLooks = place == window ? stillLooks + 1 : 0;
        window = place;
        FindForgotten(wasTold, isHeld);
        // Those on the desktop are told, too. One on the title bar may have enlarged the window, and now a button lies where it was.
        for (int i = forgotten.Count - 1; i >= 0; i--)
            if (stillLooks > 1 && window.Contains(forgotten[i]))
                forgotten[i] -= window.Min;
            else
                forgotten.RemoveAt(i);
        return forgotten;
    }

    private void FindForgotten(bool wasTold, bool isHeld)
    {
        forgotten.Clear();
        bool isNew = false;
        while (heard.TryDequeue(out var press))
        {
            if (isAwaited)
            {
                isAwaited = false;
                continue;
            }
            // Of several the library tells of the last one, if at all.
            if (latest is { } before)
                forgotten.Add(before);
            (latest, isNew) = (press, true);
        }
        isAwaited = wasTold && latest is null;
        // Either may hear of a press first, but by the next look both have. While the button stays down the library sees nothing new.
        if (isNew && !wasTold && !isHeld)
            return;
        if (latest is { } due && !wasTold)
            forgotten.Add(due);
        latest = null;
    }

    /// <summary>Nobody asks the library for a while: what has been heard belongs to no look of its own.</summary>
    public void Forget()
    {
        heard.Clear();
        (latest, isAwaited) = (null, false);
    }

    /// <summary>On any thread.</summary>
    protected internal void Hear(Vector2 place) => heard.Enqueue(place);
}
