namespace Modules.General;

/// <summary>Keeps a box in the 2-D world as large as a rectangle of the interface. Both are sought on its own object where none are named.</summary>
public sealed class Box2dColliderScaler : Component
{
    [Authored] private CanvasRect? rootTransform;
    [Authored] private FlatBox? rootCollider;

    private Rect? last;

    protected override void Created()
    {
        rootTransform ??= Transform as CanvasRect;
        rootCollider ??= Get<FlatBox>();
        Follow();
    }

    protected override void LateUpdate() => Follow();

    private void Follow()
    {
        if (!rootTransform.Exists() || !rootCollider.Exists() || rootTransform.Area == last)
            return;
        var area = rootTransform.Area;
        (rootCollider.Size, rootCollider.Centre, last) = (area.Size, area.Center, area);
    }
}
