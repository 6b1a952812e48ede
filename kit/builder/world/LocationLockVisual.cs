namespace Modules.Builder;

/// <summary>How a place looks while it is shut: a padlock floats over it. It opens by flying into the player's face.</summary>
public sealed class LocationLockVisual : Component
{
    private const float InFrontOfCamera = 7;
    private const float FlightSeconds = 0.4f;

    [Authored] private Transform buildingIconTransform;

    /// <summary>Seen only while it is shut.</summary>
    [Authored] private SceneObject? terrainRoot;

    /// <summary>Seen only when it is open.</summary>
    [Authored] private SceneObject[] earthStaticRoots = [];

    private Vector3 savedBuildingIconLocalPosition;
    private Quaternion savedBuildingIconLocalRotation;

    public void SetTerrainActive(bool isActive) => terrainRoot?.IsActive = isActive;

    public void SetStaticRootsActive(bool isActive)
    {
        foreach (var root in earthStaticRoots)
            root.IsActive = isActive;
    }

    public void SetLockedImmediately(bool isLocked)
    {
        Tweens.Kill(this);
        Show(isLocked);
        var icon = buildingIconTransform;
        (icon.LocalPosition, icon.LocalRotation, icon.LocalScale) = (savedBuildingIconLocalPosition, savedBuildingIconLocalRotation, Vector3.One);
        if (!isLocked)
            return;
        float height = savedBuildingIconLocalPosition.Y;
        icon.LocalMoveYTo(height + 1, 1).Then().LocalMoveYTo(height, 1).Loops().Tag(this).EndsWith(this);
    }

    public Sequence UnlockAnimated()
    {
        Tweens.Kill(this);
        var icon = buildingIconTransform;
        var eye = BuilderController.Instance!.CameraRig;
        return icon.MoveTo(eye.Position + eye.Forward * InFrontOfCamera, FlightSeconds, Ease.OutCubic)
            .With(icon.TurnTo(eye.Rotation, FlightSeconds, Ease.OutCubic))
            .Then(icon.LocalMoveTo(savedBuildingIconLocalPosition, FlightSeconds, Ease.InCubic))
            .With(icon.LocalTurnTo(savedBuildingIconLocalRotation, FlightSeconds, Ease.InCubic))
            .With(icon.ScaleTo(0, FlightSeconds))
            .Then(Vanish)
            .Tag(this)
            .EndsWith(this);
    }

    protected override void Created() =>
        (savedBuildingIconLocalPosition, savedBuildingIconLocalRotation) = (buildingIconTransform.LocalPosition, buildingIconTransform.LocalRotation);

    protected override void Destroyed() => Tweens.Kill(this);

    private void Vanish()
    {
        Show(isLocked: false);
        BuilderController.Instance!.LocationUnlockVfx.Copy(Transform).Destroy(3);
    }

    private void Show(bool isLocked)
    {
        SetTerrainActive(isLocked);
        SetStaticRootsActive(!isLocked);
        buildingIconTransform.Owner.IsActive = isLocked;
    }
}
