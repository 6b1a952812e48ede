using Modules.Builder;
using Modules.General;

namespace Tests.Kit;

/// <summary>A town of two places: Home with a house, and Hill, which is shut.</summary>
public sealed class TownWorldTest : EngineTest
{
    private static readonly Vector2 middle = Screen.Size / 2;

    private readonly ContentFixture content = new();
    private readonly BuilderService service;
    private readonly BuilderController town;
    private readonly List<string> heard = [];

    public TownWorldTest()
    {
        content.Write(
            "BuilderData.yaml",
            """
            !BuilderData
            itemsUnlockOrder: { id: house, price: 3, variants: [{ variantId: Tap, unlockType: Hammers }, { variantId: Boot, unlockType: Hammers }] }
            locationIds: [home, hill]
            locationIdsUnlockedByDefault: home
            trophiesTypes: { Pan: { title: PAN, levels: [Star, Star] } }
            scrollData: { widthSensitivity: 10, inertia: 0.25, inertiaStopSpeed: 0.01 }
            """
        );
        content.Write("Star.yaml", "at: [0, 0, 0]");
        content.Write(
            "Town.yaml",
            """
            BuilderController: { locationUnlockVfx: Star, fairCamera: Camera }
            BuilderScrollZone: { size: [40, 20] }
            BuilderCameraController:
            BuilderFreeLookCameraController:
            children:
              Camera: { from: Anchor, Camera: { orthographicSize: 10 } }
              Home:
                LocationController: { locationId: home, cameraAnchor: Anchor }
                children:
                  Anchor: { from: Anchor }
                  Pier:
                    Modules.Builder.TrophyRoots: { spawnVfx: Star, trophyRoots: { trophyType: Pan, objectAnchor: Stand, cameraAnchor: Anchor, builderFreeLookTargetGo: Touch } }
                    children: { Stand: , Touch: }
                  House:
                    ItemGroup: { itemId: house, cameraAnchor: Close, zeroBuilding: ., variants: [Tap, Boot] }
                    ItemGroupZeroBuilding: { zeroObjects: Fence, destroyingTime: 0.5 }
                    BoxCollider: { size: [2, 2, 2] }
                    BuilderFreeLookTarget: { anchor: Close }
                    children: { Fence: , Tap: , Boot: , Close: { at: [0, 5, -5], turn: [45, 0, 0] } }
              Hill:
                LocationController: { locationId: hill, cameraAnchor: Anchor }
                children:
                  Anchor: { from: Anchor, at: [0, 10, 40] }
                  People_initial: { children: { Cook: { at: [1, 2, 3] }, Granny: , Cat: } }
                  Trees_INITIAL: { children: { Oak: , Fir: , Elm: , Felled: { active: no } } }
            """
        );
        content.Write("Anchor.yaml", "at: [0, 10, -10]\nturn: [45, 0, 0]");
        service = new SceneObject("Service").Add<BuilderService>();
        service.Initialize(new BuilderSettings());
        Services.CreateServiceSingleton<IBuilderService, BuilderService>(service);
        town = Assets.Load<BuilderController>("Town")!.Copy();
    }

    private BuilderEvents Events => service.Events;

    private Transform Rig => town.CameraRig;

    // ---- places

    [Fact]
    public void What_belongs_to_a_place_drops_in_and_then_it_is_open()
    {
        var hill = town.FindLocationController("hill")!;
        hill.InitializeLockedState(isLocked: true);
        Events.LocationVisualUnlockFinished += heard.Add;
        Events.StartUnlockLocationVisual("home");
        Assert.Equal("home", Assert.Single(heard));

        var cook = hill.Transform.Children.Single(static child => child.Name == "People_initial").Child(0);
        Events.StartUnlockLocationVisual("hill");
        Assert.Equal((true, 22), (cook.Owner.IsActiveInHierarchy, cook.LocalPosition.Y));
        Frames(67, 0.01);
        Assert.Single(heard);
        Frames(5, 0.01);
        Assert.Equal(["home", "hill"], heard);
        Assert.Equal(new Vector3(1, 2, 3), cook.LocalPosition);

        hill.CreateInitialRootsShowSequence();
        Frame(0.1);
        town.Owner.IsActive = false;
        Assert.Equal((new Vector3(1, 2, 3), Vector3.One), (cook.LocalPosition, cook.LocalScale));
    }

    // ---- plots

    [Fact]
    public void A_plot_is_cleared_and_shows_one_look_at_a_time()
    {
        var (_, place, plot) = town.QueryItem("house")!;
        Assert.Equal(("home", null), (place.LocationId, plot.Shown));
        var fence = plot.Transform.Child(0).Owner;

        plot.PlayZeroBuildingDestroying(() => heard.Add("first"));
        Frames(3, 0.1);
        plot.PlayZeroBuildingDestroying(() => heard.Add("last"));
        Assert.True(fence.IsActive);
        Frames(3, 0.1);
        Assert.Equal(("last", false), (Assert.Single(heard), fence.IsActive));

        var zero = plot.Get<ItemGroupZeroBuilding>()!;
        zero.PlayDestroying(null);
        zero.SetState(ItemGroupZeroBuilding.State.None, () => heard.Add("never"));
        Frames(7, 0.1);
        Assert.Single(heard);

        Events.PreviewItemVariant(new("house", "Tap"));
        Events.PreviewItemVariant(new("house", "Boot"));
        Assert.Equal(("Boot", 0), (plot.Shown?.Name, plot.Shown!.Transform.LocalScale.Y));
        Frames(6, 0.1);
        Assert.Equal(Vector3.One, plot.Shown.Transform.LocalScale);

        plot.ShowBuilt(null);
        Assert.Equal((null, true), (plot.Shown, fence.IsActive));
        Events.PreviewItemVariant(new("house", "Boot"));
        plot.ShowBuilt("Tap");
        Frames(6, 0.1);
        Assert.Equal(("Tap", false), (plot.Shown?.Name, fence.IsActive));
    }

    [Fact]
    public void A_decoration_can_be_tried_out_again_while_it_shrinks()
    {
        content.Write("Pot.yaml", "{ Modules.Builder.DecorItem: { root: Body }, children: { Body: { active: no } } }");
        var pot = Assets.Load<DecorItem>("Pot")!.Copy();
        pot.OpenPreview();
        Frames(10, 0.1);
        pot.ClosePreview();
        Frame(0.1);
        pot.OpenPreview();
        Frames(10, 0.1);
        var body = pot.Transform.Child(0);
        Assert.Equal((true, Vector3.One), (body.Owner.IsActive, body.LocalScale));
    }

    // ---- trophies

    [Theory]
    [InlineData(-6, 0, 0, 0)]
    [InlineData(2_000_000_000, 0, 2, 0)]
    [InlineData(0, 1, 1, 1)]
    public void A_file_that_names_no_trophy_takes_none_and_gives_no_unknown_one(int won, int shown, int wonNow, int shownNow)
    {
        var trophies = service.TrophiesService;
        CustomPrefs.SetInt(trophies.GetKey("Pan"), won);
        CustomPrefs.SetInt(trophies.GetTrophyInLobbyKey("Pan"), shown);
        Assert.Equal((wonNow, shownNow), (trophies.GetLevelTrophy("Pan"), trophies.GetLevelTrophyInLobby("Pan")));
    }

    [Fact]
    public void A_stand_can_be_touched_as_soon_as_a_trophy_stands_there()
    {
        var roots = TrophyRoots.Instance!;
        var (stand, target) = (roots.GetTrophyRoot("Pan")!.ObjectAnchor, roots.GetTrophyRoot("Pan")!.BuilderFreeLookTargetGo);
        Assert.Equal((0, false), (stand.ChildCount, target.IsActive));

        service.TrophiesService.IncrementLevelTrophy("Pan");
        service.TrophiesService.EqualizeLevelTrophy("Pan");
        var bronze = roots.CreateTrophy("Pan", isVfxOn: false)!;
        roots.ReplaceTrophy("Pan", bronze);
        Assert.Equal((bronze.Transform, true), (Assert.Single(stand.Children), target.IsActive));

        var silver = new SceneObject("silver");
        roots.ReplaceTrophy("Pan", silver);
        Frame();
        Assert.Equal((silver.Transform, true), (Assert.Single(stand.Children), bronze.IsDestroyed));
    }

    // ---- stories

    [Fact]
    public void A_story_goes_on_by_itself_until_it_has_to_wait()
    {
        var story = new BuilderSequence();
        story.AddStep(() => heard.Add("one"));
        story.AddStep(() => heard.Add("two"));
        story.AddStep(new MoveCameraSequenceStep(town.FindLocationController("hill")!.CameraAnchor));
        story.AddStep(new WaitForTimeSequenceStep(1));
        story.AddStep(() => heard.Add("three"));
        story.Run();
        Assert.Equal(["one", "two"], heard);
        Assert.Throws<InvalidOperationException>(() => story.AddStep(static () => { }));
        Frames(19, 0.1);
        Assert.Equal((40, 2), (Rig.Position.Z, heard.Count));
        Frames(3, 0.1);
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void Nothing_comes_of_a_story_that_was_broken_off()
    {
        var story = new BuilderSequence();
        story.AddStep(new WaitForTimeSequenceStep(1));
        story.AddStep(() => heard.Add("too late"));
        story.Run();
        story.Dispose();
        Frames(20, 0.1);
        Assert.Empty(heard);
    }

    // ---- the camera

    [Theory]
    [InlineData(60)]
    [InlineData(20)]
    public void The_town_follows_the_finger_and_glides_on(int framesPerSecond)
    {
        Events.SetCameraFreeLookActive(true);
        float width = Screen.Width;
        Touch(middle);
        Frame(1.0 / framesPerSecond);
        Assert.Equal(0, Rig.Position.X);

        // A tenth of the width in a tenth of a second, to the left.
        int frames = framesPerSecond / 10;
        for (int i = 1; i <= frames; i++)
        {
            Pointer.Report(middle - new Vector2(0.1f * width * i / frames, 0), true);
            Frame(1.0 / framesPerSecond);
        }
        Assert.Equal(1, Rig.Position.X, 0.001f);

        Release(Pointer.Position);
        Frames(1 + framesPerSecond, 1.0 / framesPerSecond);
        // A width in a second at first, a quarter of that at the end.
        float expected = 10 * 0.75f / MathF.Log(4);
        Assert.Equal(expected, Rig.Position.X - 1, 0.4f);

        Frames(10 * framesPerSecond, 1.0 / framesPerSecond);
        float rest = Rig.Position.X;
        Frame();
        Assert.Equal(rest, Rig.Position.X);
    }

    [Fact]
    public void The_camera_stays_in_its_zone()
    {
        Events.SetCameraFreeLookActive(true);
        Touch(middle);
        Frame();
        Pointer.Report(middle - new Vector2(10 * Screen.Width, 0), true);
        Frame();
        Assert.Equal(20, Rig.Position.X);
    }

    [Fact]
    public void Whoever_taps_looks_closer_and_whoever_drags_does_not()
    {
        Events.CameraZoomedIn += () => heard.Add("in");
        Events.CameraZoomedOut += () => heard.Add("out");
        Events.SetCameraFreeLookActive(true);
        Touch(middle);
        Release(middle + new Vector2(0.06f * Screen.Width, 0));
        Assert.Empty(heard);

        Touch(middle);
        Release(middle + new Vector2(0.04f * Screen.Width, 0));
        Assert.Equal("in", Assert.Single(heard));
        Frames(40);
        Assert.Equal(new Vector3(0, 5, -5), Rig.Position);

        Touch(default);
        Release(middle);
        Frames(40);
        Assert.Equal(["in", "out"], heard);
        Assert.Equal(10, Rig.Position.Y, 0.001f);

        // The town is left with a finger on it, and the next visit begins with a tap.
        Touch(default);
        Events.SetCameraFreeLookActive(false);
        Release(default);
        Events.SetCameraFreeLookActive(true);
        Touch(middle);
        Release(middle);
        Assert.Equal(["in", "out", "in"], heard);
    }

    [Fact]
    public void Whoever_left_from_near_can_drag_the_town_when_he_comes_back()
    {
        Events.SetCameraFreeLookActive(true);
        Touch(middle);
        Release(middle);
        Frames(40);
        Events.SetCameraFreeLookActive(false);
        town.Owner.IsActive = false;

        town.Owner.IsActive = true;
        Events.SetCameraFreeLookActive(true);
        Events.ImmediateCameraMove(BuilderEvents.CameraAnchorInfo.CreateWithTransform(town.FindLocationController("home")!.CameraAnchor));
        Touch(middle);
        Frame();
        Pointer.Report(middle - new Vector2(0.1f * Screen.Width, 0), true);
        Frame();
        Assert.Equal(1, Rig.Position.X, 0.001f);
    }

    [Fact]
    public void Shakes_move_the_camera_within_its_rig()
    {
        var shakes = town.BuilderCamera.GetOrAddShakesContainer();
        Assert.Same(shakes, town.BuilderCamera.GetOrAddShakesContainer());
        var eye = town.BuilderCamera.Transform;
        shakes.BeginInfiniteShake(0.5f, Vector3.One);
        shakes.Punch(0.5f, Vector3.One);
        Frames(20);
        Assert.NotEqual(default, eye.LocalPosition);
        shakes.EndInfiniteShake();
        Assert.Equal((default, new Vector3(0, 10, -10)), (eye.LocalPosition, Rig.Position));
    }

    protected override void CleanUp() => content.Dispose();

    private void Touch(Vector2 place)
    {
        Pointer.Report(place, true);
        Events.BeginTouch();
    }

    private void Release(Vector2 place)
    {
        Pointer.Report(place, false);
        Events.EndTouch();
    }
}
