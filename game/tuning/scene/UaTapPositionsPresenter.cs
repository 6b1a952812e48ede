using Kvor.Services;

namespace Kvor.Tuning;

/// <summary>Draws a cross where the finger is.</summary>
public sealed class UaTapPositionsPresenter : Component
{
    private SceneObject? activeCross;

    protected override void Update()
    {
        if (Pointer.IsHeld)
            Show();
        else
            Hide();
    }

    protected override void Destroyed() => Hide();

    private void Show()
    {
        if (GameManager.InstanceIfExist?.GuiRoot?.Transform is not CanvasRect root || root.PointAt(Pointer.Position) is not { } place)
            return;
        if (!activeCross.Exists())
            activeCross = Assets.Load<SceneObject>(Paths.Ua.Cross)?.Copy(root);
        if (activeCross.Exists())
            activeCross.Transform.LocalPosition = new Vector3(place, 0);
    }

    private void Hide()
    {
        if (activeCross.Exists())
            activeCross.Destroy();
        activeCross = null;
    }
}
