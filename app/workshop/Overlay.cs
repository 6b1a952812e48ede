namespace App;

/// <summary>A canvas over whatever a scene shows.</summary>
internal static class Overlay
{
    /// <summary>Only its own camera sees this layer: another one would draw the interface's toys a second time, and cut them.</summary>
    private const int OwnLayer = 30;

    /// <param name="fill">Puts things on it.</param>
    public static void Add(string name, Action<CanvasRect> fill)
    {
        var camera = new SceneObject(name + " camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -100);
        (camera.OrthographicSize, camera.Depth, camera.Backdrop, camera.LayerMask) = (
            Screen.Height / 2f,
            1000,
            Backdrop.None,
            1 << OwnLayer
        );
        var canvas = CanvasRect.New(name);
        canvas.Owner.Add<Canvas>().Camera = camera;
        fill(canvas);
        canvas.Owner.SetLayerBelow(OwnLayer);
    }
}
