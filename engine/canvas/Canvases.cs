namespace Engine;

/// <summary>All interfaces together.</summary>
public static class Canvases
{
    private static readonly List<Canvas> found = [];

    internal static void Layout() { }

    internal static void Reset() => found.Clear();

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
