using Quellan.Pipes;

/// <summary>Finds the hose that a beginner shall take, and where to drag it.</summary>
internal static class TutorialCalculator
{
    /// <summary>From the free end of the first hose behind the liquid's source to the nearest free connector, on the canvas.</summary>
    public static bool TryCalculatePathPoints(List<Pipe> pipes, BaseConnector initialConnector, out Vector2 startPoint, out Vector2 endPoint)
    {
        (startPoint, endPoint) = (default, default);
        if (pipes.FindLast(pipe => pipe.Connectors.Contains(initialConnector)) is not { } first || GetFirstHose(first) is not { FreeConnector: { } free })
            return false;
        var place = free.Transform.Position;
        var target = pipes
            .SelectMany(static pipe => pipe.Connectors)
            .Where(connector => connector != free && !connector.IsConnected)
            .MinBy(connector => Vector3.Distance(connector.Transform.Position, place));
        CountPoints(free.Transform, (target ?? free).Transform, out startPoint, out endPoint);
        return true;
    }

    /// <summary>From one thing of the world to another, on the canvas.</summary>
    public static void CountPoints(Transform fromPos, Transform toPos, out Vector2 startPoint, out Vector2 endPoint) =>
        (startPoint, endPoint) = (ToCanvas(fromPos.Position), ToCanvas(toPos.Position));

    /// <summary>The offset from the middle of the screen.</summary>
    public static Vector2 ToCanvas(Vector3 world) =>
        GameManager.InstanceIfExist is { GameCamera: { } camera, GuiRoot: not null }
            ? (camera.WorldToViewport(world).Flat - new Vector2(0.5f)) * Screen.Size
            : default;

    /// <summary>The one that the fewest pipes part from this one; of several the last.</summary>
    private static CorrugatedHose? GetFirstHose(Pipe from)
    {
        var seen = new HashSet<Pipe> { from };
        List<Pipe> next = [from];
        while (next.Count > 0)
        {
            if (next.FindLast(static pipe => pipe is CorrugatedHose) is CorrugatedHose hose)
                return hose;
            next = [.. next.AsEnumerable().Reverse().SelectMany(static pipe => pipe.NearPipes).Where(seen.Add)];
        }
        return null;
    }
}
