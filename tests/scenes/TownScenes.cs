using Modules.Builder;
using Modules.General;

namespace Scenes;

/// <summary>The town without its screens: how it grows, opens and answers.</summary>
public sealed class TownScenes : SceneBook
{
    private static readonly Vector2 middle = Screen.Size / 2;

    private TownStage stage = null!;

    private static ItemData[] Order => BuilderData.Instance.ItemsUnlockOrder;

    /// <summary>As the player finds it at first, or with so many things built.</summary>
    public IEnumerable<SceneStep> Town(string built = "0")
    {
        Open(int.Parse(built));
        yield return Watch("the town", 3);
    }

    /// <summary>From the first empty plot to the last small spot, all of it in one picture.</summary>
    public IEnumerable<SceneStep> TownGrows()
    {
        Open(0);
        var rig = stage.World.CameraRig;
        rig.Position = new Vector3(-21, 0, 31) * 0.08f - 12 * rig.Forward;
        stage.World.BuilderCamera.OrthographicSize = 2.7f;
        foreach (var item in Order)
        {
            yield return Do("clear " + item.Id, () => stage.World.QueryItem(item.Id)!.itemGroup.PlayZeroBuildingDestroying(null));
            yield return Do("build it", () => Build(item));
            yield return Watch("it comes", 0.4f);
        }
        yield return Watch("it is finished", 2);
    }

    /// <summary>A plot is cleared, the player looks at both and takes the second.</summary>
    public IEnumerable<SceneStep> BuildingComes(string number = "3")
    {
        int at = int.Parse(number) - 1;
        var item = Order[at];
        Open(at);
        yield return Watch("an empty plot", 0.5f);
        yield return Do("look at it", () => stage.Events.StartCameraMove(new(stage.World.QueryItem(item.Id)!.itemGroup.CameraAnchor)));
        yield return Watch("the camera flies", 1);
        bool isClear = false;
        yield return Do("clear it", () =>
        {
            stage.Events.StartItemPreview(item.Id);
            stage.World.QueryItem(item.Id)!.itemGroup.PlayZeroBuildingDestroying(() => isClear = true);
        });
        yield return Until("it is clear", () => isClear, 0.7f);
        foreach (var look in item.Variants)
        {
            yield return Do(look.VariantId, () => stage.Events.PreviewItemVariant(new(item.Id, look.VariantId)));
            yield return Watch("how it looks", 0.8f);
        }
        yield return Do("take it", () => Build(item, item.Variants.Length - 1));
        yield return Watch("it comes", 2.5f);
    }

    /// <summary>Water runs to the next place, the padlock bursts, the clouds make way.</summary>
    public IEnumerable<SceneStep> PlaceOpens(string place = "kitchen")
    {
        int number = Array.IndexOf(BuilderData.Instance.LocationIds, place);
        Open(5 * number);
        bool isOpen = false;
        var opens = new BuilderSequence();
        opens.AddStep(new ShowNewLocationSequenceStep(stage.World.FindLocationController(place)!));
        opens.AddStep(() => isOpen = true);
        yield return Watch("it is shut", 0.5f);
        yield return Do("open it", () =>
        {
            stage.UnlockService.UnlockLocation(place);
            opens.Run();
        });
        yield return Until("it is open", () => isOpen, 3);
        yield return Watch("people are there", 3);
    }

    /// <summary>The player drags the town, lets it glide, touches a building and comes back.</summary>
    public IEnumerable<SceneStep> TownTouched()
    {
        Open(12);
        var camera = stage.World.BuilderCamera;
        var rig = stage.World.CameraRig;
        yield return Do("look around", () => stage.Events.SetCameraFreeLookActive(true));
        var start = rig.Position;
        yield return Do("the finger comes down", () => Touch(middle, isHeld: true));
        for (int i = 1; i <= 8; i++)
        {
            var finger = middle - new Vector2(0, 60 * i);
            yield return Do("it drags", () => Pointer.Report(finger, true));
            yield return Watch("a frame", 0.016f);
        }
        var dragged = rig.Position;
        yield return Check("the town goes along", () => dragged != start);
        yield return Do("let go", () => Touch(Pointer.Position, isHeld: false));
        yield return Watch("it glides", 0.4f);
        yield return Check("further", () => rig.Position != dragged);
        yield return Watch("it comes to rest", 2);

        yield return Do("back home", () => stage.Events.ImmediateCameraMove(BuilderEvents.CameraAnchorInfo.CreateWithTransform(stage.World.FindLocationController("home")!.CameraAnchor)));
        yield return Watch("a moment", 0.3f);
        var duck = stage.World.QueryItem("baths")!.itemGroup;
        yield return Do("touch the duck", () => Tap(duck));
        yield return Watch("it does its trick", 1.4f);
        yield return Check("seen from near", () => camera.OrthographicSize == 1);
        yield return Do("touch it again", () => Tap(duck));
        yield return Watch("all is seen again", 1);
        yield return Check("from far", () => camera.OrthographicSize > 1.5f);
    }

    private void Tap(ItemGroup group)
    {
        var seen = stage.World.BuilderCamera.WorldToScreen(group.Transform.PointToWorld(new Vector3(0, 2.5f, 0)));
        Touch(new Vector2(seen.X, seen.Y), isHeld: true);
        Touch(new Vector2(seen.X, seen.Y), isHeld: false);
    }

    private void Touch(Vector2 place, bool isHeld)
    {
        Pointer.Report(place, isHeld);
        if (isHeld)
            stage.Events.BeginTouch();
        else
            stage.Events.EndTouch();
    }

    private void Build(ItemData item, int look = 0)
    {
        string place = stage.World.QueryItem(item.Id)!.parentLocationController.LocationId;
        if (!stage.UnlockService.IsLocationUnlocked(place))
        {
            stage.UnlockService.UnlockLocation(place);
            stage.Events.StartUnlockLocationVisual(place);
            stage.World.FindLocationController(place)!.GetLockVisual()?.UnlockAnimated();
        }
        stage.UnlockService.UnlockItem(item.Id, item.Variants[look].VariantId);
    }

    private void Open(int built)
    {
        stage = TownStage.New();
        foreach (var item in Order.Take(built))
            new ItemsUnlockStorage().UnlockVariantId(item.Id, item.Variants[0].VariantId);
        for (int i = 1; i <= (built - 1) / 5 && i < BuilderData.Instance.LocationIds.Length; i++)
            stage.UnlockService.UnlockLocation(BuilderData.Instance.LocationIds[i]);
        stage.Show();
    }
}

internal sealed class TownStage : IBuilderService, IBuilderSettings
{
    public static TownStage New()
    {
        var stage = new TownStage { Root = new SceneObject("Game").Transform };
        Services.CreateServiceSingleton<IBuilderService, TownStage>(stage);
        return stage;
    }

    public void Show()
    {
        DecorService.StartListeningSubscriptionRequests();
        var world = World = Assets.Load<BuilderController>("Prefabs/Town/World")!.Copy(Root);
        foreach (string id in BuilderData.Instance.LocationIds)
        {
            var place = world.FindLocationController(id)!;
            place.InitializeLockedState(!UnlockService.IsLocationUnlocked(id));
            place.ShowUnlockedItemsImmediately(UnlockService.GetUnlockedVariantId);
        }
        Events.ShowBuilder();
    }

    public BuilderController World { get; private set; } = null!;

    public Transform Root { get; init; } = null!;
    public Func<int, bool> IsEnoughCurrency => static _ => true;
    public Action<int> SpendMoney => static _ => { };
    public string BuildingPreviewSoundKey => "building_choose";
    public string BuildingUnlockSoundKey => "building_completed";
    public string DecorUnlockSoundKey => "building_completed";
    public bool ShouldShowDecorAfterUnlock => true;
    public float LocationUnlockDelay => 0;
    public bool ZoomOutToPreviousPosition => false;
    public IBuilderSettings Settings => this;
    public BuilderEvents Events { get; } = new();
    public TrophiesService TrophiesService { get; } = new();
    public BuilderDecorEvents DecorEvents { get; } = new();
    public BuilderDecorService DecorService { get; } = new();
    public BuilderUnlockService UnlockService { get; } = new();
    public BuilderMode Mode => BuilderMode.FreeLook;
    public void Initialize(IBuilderSettings data) { }
    public bool TryShowUnlock() => false;
    public void StartFreeLook(bool keepCameraPosition) { }
    public void HideBuilder() { }
}
