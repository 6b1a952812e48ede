namespace Modules.Builder;

/// <summary>The whole town. It stands on the root of the town's template, and everything in it is found from here.</summary>
public sealed class BuilderController : Component
{
    /// <summary>Where a padlock vanishes.</summary>
    [field: Authored] public SceneObject LocationUnlockVfx { get; }

    [Authored] private Camera fairCamera;

    private readonly List<LocationController> locationItemsControllers = [];

    static BuilderController() => Runtime.AlsoReset(static () => Instance = null);

    /// <summary>The town that was made last.</summary>
    public static BuilderController? Instance { get; private set; }

    public Transform GameRoot => BuilderService.Service!.Settings.Root;

    public Camera BuilderCamera => fairCamera;

    /// <summary>What moves when the camera goes somewhere: shakes move the camera within it.</summary>
    public Transform CameraRig => fairCamera.GetOrAddShakesContainer().ShakesRoot;

    protected override void Created()
    {
        Instance = this;
        GetBelow(locationItemsControllers, evenInactive: true);
    }

    public ItemQueryData? QueryItem(string itemId)
    {
        foreach (var location in locationItemsControllers)
            if (location.FindItemGroup(itemId) is { } itemGroup)
                return new ItemQueryData(itemId, location, itemGroup);
        return null;
    }

    public LocationController? FindLocationController(string locationId) =>
        locationItemsControllers.Find(location => location.LocationId == locationId);
}
