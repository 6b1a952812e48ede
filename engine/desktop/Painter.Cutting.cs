using Raylib_cs;

namespace Engine;

// What sticks out of a list that scrolls is cut off.
internal sealed partial class Painter
{
    private (int Left, int Bottom, int Width, int Height, bool IsUpsideDown) frame;
    private Rect clip;
    private ScreenArea window;

    /// <summary>What the camera paints when nothing is cut off, from the lower edge up: all of the frame, or of the window around it.</summary>
    private ScreenArea picture;

    /// <summary>Liquid is seen a little beside its drops, and flames above them.</summary>
    private const float Room = 1.5f;

    private static readonly int mainTexture = Shader.Property("_MainTex");

    private static Rect PaintedPart(DrawList list)
    {
        var camera = list.Camera;
        var toPicture = camera.View * camera.Projection;
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (int i = 0; i < list.Count; i++)
        {
            var (from, to) = list[i].Mesh.Bounds;
            for (int corner = 0; corner < 8; corner++)
            {
                var at = new Vector3((corner & 1) == 0 ? from.X : to.X, (corner & 2) == 0 ? from.Y : to.Y, (corner & 4) == 0 ? from.Z : to.Z);
                var seen = Vector4.Transform(new Vector4(at, 1), list[i].ToWorld * toPicture);
                var place = new Vector2(seen.X, seen.Y) / seen.W / 2 + new Vector2(0.5f);
                (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
            }
        }
        if (low.X > high.X)
            return default;
        var room = new Vector2(Room * camera.ToyScale / camera.HeightAt(0)) * new Vector2(1 / camera.Aspect, 1);
        return Rect.Between(Vector2.Clamp(low - room, Vector2.Zero, Vector2.One), Vector2.Clamp(high + room, Vector2.Zero, Vector2.One));
    }

    /// <summary>Only this part of the picture is drawn from now on.</summary>
    private void Cut(Rect part)
    {
        if (part == clip)
            return;
        clip = part;
        if (part == DrawList.Everything)
        {
            Rlgl.Scissor(picture.Left, picture.Top, picture.Width, picture.Height);
            return;
        }
        var (low, high) = (part.Min, part.Max);
        if (frame.IsUpsideDown)
            (low.Y, high.Y) = (1 - high.Y, 1 - low.Y);
        int left = (int)MathF.Round(low.X * frame.Width);
        int bottom = (int)MathF.Round(low.Y * frame.Height);
        int right = (int)MathF.Round(high.X * frame.Width);
        int top = (int)MathF.Round(high.Y * frame.Height);
        Rlgl.Scissor(frame.Left + left, frame.Bottom + bottom, Math.Max(0, right - left), Math.Max(0, top - bottom));
    }
}
