using Kvor.Services;
using Quellan.Data;

/// <summary>Lets a finger tap or wipe mud away: each lump near it breaks, not only this one.</summary>
public sealed class FingerObjectDestroyHandler : Component
{
    [Service] private IInputService inputService;

    private static readonly int wobble = Animator.Parameter("Tap");
    private static readonly List<FlatCollider> found = [];

    private LevelObjectDestructionHandler? own;

    protected override void Enabled()
    {
        own = Get<LevelObjectDestructionHandler>();
        inputService.OnPointerDown += InputServiceOnPointerDown;
        inputService.OnDrag += InputServiceOnPointerDown;
        inputService.OnDragBegin += InputServiceOnPointerDown;
        inputService.OnDragEnd += InputServiceOnPointerDown;
    }

    protected override void Disabled()
    {
        inputService.OnPointerDown -= InputServiceOnPointerDown;
        inputService.OnDrag -= InputServiceOnPointerDown;
        inputService.OnDragBegin -= InputServiceOnPointerDown;
        inputService.OnDragEnd -= InputServiceOnPointerDown;
    }

    private void InputServiceOnPointerDown(PointerEvent obj)
    {
        // Once its own lump is gone it takes no part, until the segment begins anew.
        if (own is { IsBroken: true } || GameManager.InstanceIfExist?.GameCamera is not { } gameCamera)
            return;
        var place = gameCamera.ScreenToWorld(obj.Position.WithZ(0)).Flat;
        FlatPhysics.Overlap(place, DataHub.Instance.DestroyableObject.MudByTapDestroyRadius, found, LayerManager.MudPhysicsLayerMask);
        foreach (var collider in found)
            if (collider.Get<LevelObjectDestructionHandler>() is { } mud)
            {
                mud.DestroyObject();
                // Too early: it only gives way, once for each press.
                if (!mud.IsBroken && obj.Position == obj.PressPosition)
                    mud.Get<Animator>()?.SetTrigger(wobble);
            }
    }
}
