namespace Modules.Builder;

// The town itself, and the stories that are told in it.
public partial class BuilderService
{
    protected virtual BuilderController CreateBuilder()
    {
        DecorService.StartListeningSubscriptionRequests();
        var world = builderTemplate.Load()!.Copy(Settings.Root);
        foreach (string locationId in BuilderData.LocationIds)
            world.FindLocationController(locationId)!.InitializeLockedState(!UnlockService.IsLocationUnlocked(locationId));
        ShowBuilt(world);
        AddCameraControllers(world);
        world.Owner.IsActive = false;
        return world;
    }

    private void ShowBuilt(BuilderController world)
    {
        foreach (string locationId in BuilderData.LocationIds)
            world.FindLocationController(locationId)!.ShowUnlockedItemsImmediately(UnlockService.GetUnlockedVariantId);
    }

    /// <summary>For a town that brings none of its own.</summary>
    protected virtual void AddCameraControllers(BuilderController world)
    {
        world.Owner.Add<BuilderCameraController>();
        world.Owner.Add<BuilderFreeLookCameraController>();
    }

    protected virtual bool IsBuilderActive() => activeBuilder is { Owner.IsActive: true };

    protected virtual LocationController GetFirstLocation() => BuilderController.FindLocationController(HomeId)!;

    protected virtual BuilderSequence CreateShowNewItemSequence(string itemId) => CreateShowNewItemSequence(itemId, 0.3f);

    /// <param name="rest">Seconds between the last flight and the moment when the player may go on.</param>
    protected BuilderSequence CreateShowNewItemSequence(string itemId, float rest)
    {
        var (_, location, group) = BuilderController.QueryItem(itemId)!;
        bool isOpen = UnlockService.IsLocationUnlocked(location.LocationId);
        Open(isOpen ? location : GetFirstLocation());
        var sequence = new BuilderSequence();
        if (!isOpen)
        {
            UnlockService.UnlockLocation(location.LocationId);
            sequence.AddStep(new ShowNewLocationSequenceStep(location));
        }
        sequence.AddStep(() => Events.StartItemPreview(itemId));
        if (isOpen)
            sequence.AddStep(Show(location, 0.5f));
        sequence.AddStep(new MoveCameraSequenceStep(group.CameraAnchor));
        sequence.AddStep(new DestroyZeroBuildingSequenceStep(group));
        sequence.AddStep(() => Events.RequestItemUnlockPanel(itemId));
        sequence.AddStep(new WaitForItemUnlockSequenceStep());
        sequence.AddStep(new WaitForTimeSequenceStep(1));
        return End(sequence, location, rest);
    }

    protected virtual BuilderSequence CreateShowNewLocationSequence(string locationId)
    {
        Open(GetFirstLocation());
        UnlockService.UnlockLocation(locationId);
        var sequence = new BuilderSequence();
        sequence.AddStep(new ShowNewLocationSequenceStep(BuilderController.FindLocationController(locationId)!));
        return End(sequence, null, 0.3f);
    }

    protected virtual BuilderSequence CreateShowNewTrophySequence(string trophyType)
    {
        var location = BuilderController.FindLocationController(BuilderData.TrophiesLocationId)!;
        Open(location);
        var roots = TrophyRoots.Instance!;
        var sequence = new BuilderSequence();
        sequence.AddStep(Show(location, 1));
        sequence.AddStep(new MoveCameraSequenceStep(roots.GetCameraAnchor(trophyType)));
        sequence.AddStep(new PlaceNewTrophySequenceStep(roots, trophyType));
        sequence.AddStep(new TrophyUnlockPanelSequenceStep(trophyType));
        return End(sequence, location, 0.3f);
    }

    /// <summary>Shows the town, at first from this place.</summary>
    protected void Open(LocationController location)
    {
        if (IsBuilderActive())
            return;
        BuilderController.Owner.IsActive = true;
        JumpTo(location);
    }

    private void JumpTo(LocationController location) => Events.ImmediateCameraMove(BuilderEvents.CameraAnchorInfo.CreateWithTransform(location.CameraAnchor));

    /// <summary>Flies there, or rests for a moment where that is what is seen already.</summary>
    private BuilderSequenceStepBase Show(LocationController location, float rest) =>
        Vector3.Distance(BuilderController.CameraRig.Position, location.CameraAnchor.Position) < 0.01f
            ? new WaitForTimeSequenceStep(rest)
            : new MoveCameraSequenceStep(location.CameraAnchor);

    private BuilderSequence End(BuilderSequence sequence, LocationController? seen, float rest)
    {
        if (seen is not null)
            sequence.AddStep(new MoveCameraSequenceStep(seen.CameraAnchor));
        if (rest > 0)
            sequence.AddStep(new WaitForTimeSequenceStep(rest));
        sequence.AddStep(RunFreeLookAndWaitForContinue);
        return sequence;
    }
}
