/// <summary>Asks its camera for a texture of depths.</summary>
public sealed class CamDepth : Component
{
    protected override void Started()
    {
        if (Get<Camera>() is { } camera)
            camera.WantsDepthTexture = true;
    }
}
