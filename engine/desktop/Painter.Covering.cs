namespace Engine;

// A screen with a ground of its own hides the room behind it, which would take longer to paint than the screen.
internal sealed partial class Painter
{
    /// <summary>The first camera of which anything is seen on the screen: what earlier ones paint is covered by it.</summary>
    /// <param name="isFull">The virtual screen is as large as the window.</param>
    /// <param name="isCovered">It covers all of the window, so that nothing need be painted before it.</param>
    public static int FirstSeen(ReadOnlySpan<DrawList> lists, bool isFull, out bool isCovered)
    {
        isCovered = false;
        for (int i = lists.Length - 1; i >= 0; i--)
            if (isCovered = !lists[i].Camera.Target.Exists() && Covers(lists[i], isFull))
                return i;
        return 0;
    }

    private static bool Covers(DrawList list, bool isFull)
    {
        var camera = list.Camera;
        if (!isFull && !camera.FillsWindow)
            return false;
        if (camera.Backdrop != Backdrop.None)
            return true;
        var toPicture = camera.View * camera.Projection;
        for (int i = 0; i < list.Count; i++)
            if (IsOpaqueImage(list[i]) && Reaches(list[i].Mesh.Vertices, list[i].ToWorld * toPicture, camera.Extent - new Vector2(0.001f)))
                return true;
        return false;
    }

    private static bool IsOpaqueImage(in DrawCommand command) =>
        command.Material is { Blend: Blend.Alpha, Shader.Source.IsJoined: true }
        && command.Tint.A >= 1
        && command.Clip == DrawList.Everything
        && command.Mesh.Vertices is [{ Color.A: 255 }, { Color.A: 255 }, { Color.A: 255 }, { Color.A: 255 }]
        && (command.Block?.GetTexture(mainTexture) ?? command.Material.Properties.GetTexture(mainTexture))
            is null
                or ({ OnDevice: DeviceTexture { IsOpaque: true } } and not RenderTexture { IsAwaited: true });

    /// <summary>One corner lies beyond each corner of the picture.</summary>
    private static bool Reaches(ReadOnlySpan<Vertex> corners, in Matrix4x4 toPicture, Vector2 edge)
    {
        int beyond = 0;
        foreach (ref readonly var corner in corners)
        {
            var seen = Vector4.Transform(new Vector4(corner.Position, 1), toPicture);
            var (x, y) = (seen.X / seen.W, seen.Y / seen.W);
            if (Math.Abs(x) >= edge.X && Math.Abs(y) >= edge.Y)
                beyond |= 1 << ((x > 0 ? 1 : 0) + (y > 0 ? 2 : 0));
        }
        return beyond == 15;
    }
}
