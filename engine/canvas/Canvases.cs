namespace Engine;

/// <summary>All interfaces together.</summary>
public static class Canvases
{
    /// <summary>Layouts inside each other settle sooner; this many are needed only by some that disagree.</summary>
    private const int MostPasses = 10;

    private static readonly List<Canvas> found = [];

    /// <summary>Running layouts, which look after themselves once a frame.</summary>
    internal static List<Layout> Layouts { get; } = [];

    /// <summary>Brings the layout of all canvases up to date. It happens by itself before each frame is drawn.</summary>
    public static void Layout()
    {
        // One layout may change the size of another.
        bool isChanged = true;
        for (int pass = 0; isChanged && pass < MostPasses; pass++)
        {
            isChanged = false;
            foreach (var layout in Layouts)
                isChanged |= Refresh(layout);
        }
    }

    internal static void Reset()
    {
        found.Clear();
        Layouts.Clear();
        CanvasDefaults.Reset();
        DrawnSprite.Reset();
    }

    /// <summary>The pixel of the screen in which the middle of a rectangle is seen. Nothing where no camera sees it.</summary>
    public static Vector2? PlaceOf(CanvasRect rect) =>
        rect.GetAbove<Canvas>()?.SeenBy()?.WorldToScreen(rect.PointToWorld(new Vector3(rect.Area.Center, 0))).Flat;

    private static bool Refresh(Layout layout)
    {
        try
        {
            return layout.Refresh();
        }
        catch (Exception fault)
        {
            // Components say how large they want to be, and may fail.
            Log.Exception(fault, layout);
            return false;
        }
    }

    /// <summary>What the player touches at a pixel of the screen: the topmost graphic that takes the pointer.</summary>
    public static Graphic? Find(Vector2 screen)
    {
        World.All(found);
        Graphic? best = null;
        (float Depth, int Layer, int Order) highest = default;
        foreach (var canvas in found)
        {
            if (!canvas.IsRunning || !canvas.IsSortedAlone || canvas.SeenBy() is not { } camera)
                continue;
            var height = (camera.Depth, canvas.SortingLayer, canvas.SortingOrder);
            if ((best is null || height.CompareTo(highest) >= 0) && canvas.Find(screen) is { } graphic)
                (best, highest) = (graphic, height);
        }
        found.Clear();
        return best;
    }
}
