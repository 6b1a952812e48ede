using Kvor.Town;
using Modules.Builder;
using Modules.UiKit;

namespace Scenes;

/// <summary>Town: how it grows, and how it answers a finger.</summary>
public sealed class TownScenes : SceneBook
{
    private static IBuilderService Builder => BuilderService.Service!;

    private static BuilderController World => BuilderController.Instance!;

    private static ItemData[] Order => BuilderData.Instance.ItemsUnlockOrder;

    /// <summary>The town with so many things built, seen from one of its places: "town 30 moon".</summary>
    public IEnumerable<SceneStep> Town(string built = "0")
    {
        string[] words = built.Split(' ');
        foreach (var step in Open(words[0]))
            yield return step;
        yield return Do("go there", () => LookFrom(words.Length > 1 ? words[1] : "home"));
        yield return Watch("the town", 10);
    }

    /// <summary>The whole town in one picture, from the first empty plot to the last small spot.</summary>
    public IEnumerable<SceneStep> TownGrows()
    {
        foreach (var step in Open("0"))
            yield return step;
        yield return Do("see all of it", () =>
        {
            Builder.Events.SetCameraFreeLookActive(false);
            var rig = World.CameraRig;
            rig.Position = World.Transform.PointToWorld(new Vector3(-21, 0, 31)) - 12 * rig.Forward;
            World.BuilderCamera.OrthographicSize = 2.7f;
            Interface.IsActive = false;
        });
        foreach (var item in Order)
        {
            yield return Do("clear a plot", () => Clear(item));
            yield return Watch("it falls over", 0.2f);
            yield return Do(item.Id, () => Builder.UnlockService.UnlockItem(item.Id, item.Variants[0].VariantId));
            yield return Watch("it comes", 0.2f);
        }
        yield return Watch("it is finished", 3);
    }

    /// <summary>
    /// Everything in one place of the town is clicked, and each thing has its own answer: "town-tricks moon".
    /// "town-tricks moon 2" has the second looks, and "town-tricks moon 2 together" clicks all of them at once.
    /// </summary>
    public IEnumerable<SceneStep> TownTricks(string wanted = "home")
    {
        string[] words = wanted.Split(' ');
        string place = words[0];
        int look = words.Length > 1 ? int.Parse(words[1], System.Globalization.CultureInfo.InvariantCulture) : 1;
        float pause = words.Length > 2 ? 0 : 1.4f;
        var toys = new List<TownToy>();
        foreach (var step in Open($"{Order.Length}", look))
            yield return step;
        yield return Do("go there", () =>
        {
            LookFrom(place);
            Interface.IsActive = false;
            World.FindLocationController(place)!.GetBelow(toys);
        });
        yield return Watch("it is quiet", 0.5f);
        for (int i = 0; i < toys.Count; i++)
        {
            var toy = toys[i];
            yield return Do(toy.Owner.Name, () => toy.Touch());
            yield return Watch("it answers", pause);
        }
        yield return Watch("all is quiet again", 2);
    }

    /// <summary>The player drags the town up, lets it glide, and touches whoever is there.</summary>
    public IEnumerable<SceneStep> TownDragged()
    {
        foreach (var step in Open("12"))
            yield return step;
        var start = World.CameraRig.Position;
        var finger = Screen.Size * new Vector2(0.5f, 0.7f);
        for (int i = 0; i < 10; i++)
        {
            var place = finger - new Vector2(0, 40 * i);
            yield return Do("the finger drags", () => Pointer.Report(place, true));
            yield return Watch("a frame", 0.016f);
        }
        var dragged = World.CameraRig.Position;
        yield return Check("the town goes along", () => dragged != start);
        yield return Do("let go", () => Pointer.Report(Pointer.Position, false));
        yield return Watch("it glides", 0.5f);
        yield return Check("further", () => World.CameraRig.Position != dragged);
        yield return Watch("it comes to rest", 2);
        foreach (string who in new[] { "Bather", "Balloon", "Padlock", "Duck" })
        {
            yield return Do("back home", () => LookFrom(who == "Padlock" ? "garage" : "home"));
            yield return Do($"touch {who}", () => Tap(who));
            yield return Watch("it answers", 1.5f);
        }
    }

    private static SceneObject Interface => UiManager.Instance!.Owner;

    /// <summary>With the game's own screen over it.</summary>
    private static IEnumerable<SceneStep> Open(string built, int look = 1)
    {
        foreach (var step in TownVisitScenes.Begin(built, level: 3, look))
            yield return step;
        yield return Do("look around", static () => GameManager.Instance!.Sequencer!.SetState(State.BuilderFreeLook, suspendCurrent: false, StateExitType.Exit));
        yield return Watch("the town is there", 0.5f);
    }

    private static void LookFrom(string place) =>
        Builder.Events.ImmediateCameraMove(BuilderEvents.CameraAnchorInfo.CreateWithTransform(World.FindLocationController(place)!.CameraAnchor));

    /// <summary>A place opens with the first thing that is built there.</summary>
    private static void Clear(ItemData item)
    {
        var (_, place, plot) = World.QueryItem(item.Id)!;
        if (!Builder.UnlockService.IsLocationUnlocked(place.LocationId))
        {
            Builder.UnlockService.UnlockLocation(place.LocationId);
            Builder.Events.StartUnlockLocationVisual(place.LocationId);
            place.GetLockVisual()?.UnlockAnimated();
        }
        plot.PlayZeroBuildingDestroying(null);
    }

    private static void Tap(string who)
    {
        var toys = new List<TownToy>();
        World.GetBelow(toys);
        var body = toys.Find(toy => toy.Name == who)!.Get<BoxCollider>()!;
        var seen = World.BuilderCamera.WorldToScreen(body.Transform.PointToWorld(body.Centre));
        Pointer.Report(new Vector2(seen.X, seen.Y), true);
        Pointer.Report(new Vector2(seen.X, seen.Y), false);
    }
}
