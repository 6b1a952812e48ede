using Kvor.Services;

namespace Kvor.Gui;

/// <summary>Draws one thing of the world once everything else is there, from where the game's camera stands.</summary>
public sealed class LateGeometryRenderer : Component
{
    private const float LateDepth = 10;

    private Camera renderCamera = null!;
    private Transform gameCameraTransform = null!;
    private SceneObject? targetGo;
    private int targetLayerBackup;

    public static LateGeometryRenderer Create(SceneObject targetGo)
    {
        var renderer = new SceneObject(nameof(LateGeometryRenderer)).Add<LateGeometryRenderer>();
        renderer.Initialize(targetGo, LayerManager.LateGeometryLayer);
        return renderer;
    }

    public void Initialize(SceneObject targetGo, int layerToRender)
    {
        (this.targetGo, targetLayerBackup) = (targetGo, targetGo.Layer);
        targetGo.SetLayerBelow(layerToRender);
        renderCamera.LayerMask = 1 << layerToRender;
    }

    protected override void Created()
    {
        var gameCamera = GameManager.Instance!.GameCamera;
        gameCameraTransform = gameCamera.Transform;
        renderCamera = new SceneObject(Owner.Name + "_camera", Transform).Add<Camera>();
        renderCamera.CopyFrom(gameCamera);
        (renderCamera.Backdrop, renderCamera.Depth) = (Backdrop.None, LateDepth);
    }

    protected override void LateUpdate() => (renderCamera.Transform.Position, renderCamera.Transform.Rotation) = (gameCameraTransform.Position, gameCameraTransform.Rotation);

    protected override void Destroyed()
    {
        targetGo.OrNone()?.SetLayerBelow(targetLayerBackup);
        renderCamera.Owner.Destroy();
    }
}
