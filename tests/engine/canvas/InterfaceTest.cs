namespace Tests;

/// <summary>A canvas and the camera that sees it.</summary>
public abstract class InterfaceTest : EngineTest
{
    protected InterfaceTest()
    {
        Eye = new SceneObject("eye").Add<Camera>();
        Eye.Transform.Position = new Vector3(0, 0, -100);
        Eye.OrthographicSize = Screen.Height / 2f;
        Sheet = CanvasRect.New("sheet");
        Canvas = Sheet.Owner.Add<Canvas>();
    }

    protected Camera Eye { get; }
    protected CanvasRect Sheet { get; }
    protected Canvas Canvas { get; }

    protected static T New<T>(Transform parent, Vector2 at, Vector2 size, string name = "thing")
        where T : Component, new()
    {
        var place = CanvasRect.New(name, parent);
        (place.AnchoredPosition, place.Size) = (at, size);
        return place.Owner.Add<T>();
    }

    /// <summary>The finger, seen from the middle of the screen.</summary>
    protected static void Point(float x, float y, bool isHeld)
    {
        Pointer.Report(Screen.Size / 2 + new Vector2(x, y), isHeld);
        Frame();
    }

    /// <summary>How the next picture shows something; default where it is not seen.</summary>
    internal static DrawCommand Drawn(Renderer renderer)
    {
        foreach (var list in Drawing.Frame())
            for (int i = 0; i < list.Count; i++)
                if (list[i].Renderer == renderer)
                    return list[i];
        return default;
    }
}
