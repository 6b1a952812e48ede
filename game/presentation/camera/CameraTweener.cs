/// <summary>Frames the segment, breathes with each connected hose, and closes in on what matters.</summary>
public sealed class CameraTweener : Component
{
    private float baseOrthoSize = 20;

    /// <summary>The size that the scene was made for. The menu asks for it.</summary>
    public void SetBaseValues()
    {
        if (Get<Camera>() is { } camera)
            camera.OrthographicSize = baseOrthoSize;
    }

    protected override void Created() => baseOrthoSize = Get<Camera>()?.OrthographicSize ?? baseOrthoSize;
}
