namespace Scenes;

/// <summary>Uses an interface as a player does. Each movement is over within one frame, so that a real mouse does not get in its way.</summary>
internal static class Hand
{
    private const int Steps = 8;

    /// <summary>Presses a thing in its middle and releases it.</summary>
    public static void Click(Component thing) => Drag(thing, Vector2.Zero);

    /// <summary>Presses a thing in its middle, moves by so many pixels, and lets go.</summary>
    public static void Drag(Component thing, Vector2 way)
    {
        var middle = ((CanvasRect)thing.Transform).Area.Center;
        var seen = EyeOn(thing).WorldToScreen(thing.Transform.PointToWorld(new Vector3(middle, 0)));
        var start = new Vector2(seen.X, seen.Y);
        Pointer.Report(start, true);
        for (int i = 1; i <= Steps && way != Vector2.Zero; i++)
            Pointer.Report(start + way * i / Steps, true);
        Pointer.Report(start + way, false);
    }

    /// <summary>A canvas in another one is seen by that one's camera.</summary>
    private static Camera EyeOn(Component thing)
    {
        for (var canvas = thing.GetAbove<Canvas>(); canvas is not null; canvas = canvas.Transform.Parent?.GetAbove<Canvas>())
            if (canvas.Camera is { } eye)
                return eye;
        return Camera.Main!;
    }
}
