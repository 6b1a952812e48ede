namespace Scenes;

/// <summary>A canvas that fills the screen, for scenes that tell something in pictures and words. Places count from the middle of what they stand in.</summary>
internal static class Sheet
{
    public static CanvasRect New()
    {
        Eye();
        var canvas = CanvasRect.New("canvas");
        canvas.Owner.Add<Canvas>();
        return canvas;
    }

    /// <summary>The camera alone, for a canvas that comes out of a file.</summary>
    public static void Eye()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -500);
        (camera.OrthographicSize, camera.Backdrop) = (Screen.Height / 2f, Backdrop.Gradient);
        (camera.BackColor, camera.BottomColor) = (Color.Parse("#A99BEA"), Color.Parse("#8E7FD6"));
    }

    /// <summary>Without a sprite a plain field.</summary>
    public static CanvasRect Picture(CanvasRect parent, Sprite? sprite, Vector2 place, Vector2 size)
    {
        var rect = CanvasRect.New("picture", parent);
        (rect.AnchoredPosition, rect.Size) = (place, size);
        rect.Owner.Add<Image>().Sprite = sprite;
        return rect;
    }

    public static Label Text(CanvasRect parent, string text, Vector2 place, float size)
    {
        var rect = CanvasRect.New(text, parent);
        rect.AnchoredPosition = place;
        var label = rect.Owner.Add<Label>();
        (label.Text, label.Size) = (text, size);
        return label;
    }
}
