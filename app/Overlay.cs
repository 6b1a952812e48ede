namespace App;

/// <summary>A canvas over whatever a scene shows.</summary>
internal static class Overlay
{
    /// <param name="fill">Puts things on it.</param>
    public static void Add(string name, Action<CanvasRect> fill)
    {
        var camera = new SceneObject(name + " camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -100);
        (camera.OrthographicSize, camera.Depth, camera.Backdrop, camera.LayerMask) = (
            Screen.Height / 2f,
            1000,
            Backdrop.None,
            Layers.Mask("UI")
        );
        var canvas = CanvasRect.New(name);
        canvas.Owner.Add<Canvas>().Camera = camera;
        fill(canvas);
        canvas.Owner.SetLayerBelow(Layers.Find("UI"));
    }
}
