using Modules.Builder;

namespace Kvor.Town;

/// <summary>Hands the player's touches to the town's toys while he looks around.</summary>
public sealed class TownTouch : Component
{
    private static readonly List<RayHit> hits = [];

    private BuilderController town = null!;
    private BuilderFreeLook freeLook = null!;
    private bool isFreeLook;

    private static BuilderEvents Events => BuilderService.Service!.Events;

    protected override void Created() => (town, freeLook) = (Get<BuilderController>()!, Get<BuilderFreeLook>()!);

    protected override void Enabled()
    {
        Events.CameraFreeLookSetActive += SetActive;
        Events.TouchBegan += Press;
        Events.TouchEnded += Release;
    }

    protected override void Disabled()
    {
        Events.CameraFreeLookSetActive -= SetActive;
        Events.TouchBegan -= Press;
        Events.TouchEnded -= Release;
    }

    private void SetActive(bool isActive) => isFreeLook = isActive;

    /// <summary>It answers before anybody knows whether this becomes a drag.</summary>
    private void Press()
    {
        if (isFreeLook)
            Find()?.Stir();
    }

    private void Release()
    {
        if (isFreeLook && freeLook.IsTap)
            Find()?.Touch();
    }

    /// <summary>The nearest toy under the finger.</summary>
    private TownToy? Find()
    {
        SpacePhysics.Cast(town.BuilderCamera.ScreenToRay(Pointer.Position), hits);
        foreach (var hit in hits)
            if (hit.Collider.Get<TownToy>() is { } toy)
                return toy;
        return null;
    }
}
