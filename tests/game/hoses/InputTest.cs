using Kvor.Services;
using Quellan.Pipes;

namespace Tests.Game.Hoses;

/// <summary>From the pointer to the things of the puzzle.</summary>
public sealed class InputTest : EngineTest
{
    private readonly List<string> heard = [];
    private readonly GameManager table = Assets.Load<GameManager>("Scenes/Table")!.Copy();
    private readonly IInputService input = ServicesHub.Instance.Input;

    public InputTest()
    {
        input.OnPointerDown += pointer => heard.Add($"down {pointer.Position}");
        input.OnPointerUp += pointer => heard.Add($"up {pointer.Position}");
        input.OnDragBegin += pointer => heard.Add($"begin {pointer.PressPosition}");
        input.OnDrag += pointer => heard.Add($"drag {pointer.Position}");
        input.OnDragEnd += pointer => heard.Add($"end {pointer.Position}");
    }

    [Fact]
    public void A_press_is_told_from_its_beginning_to_its_end()
    {
        Point(500, 900, isHeld: true);
        Point(600, 900, isHeld: true);
        Point(700, 900, isHeld: true);
        Point(700, 900, isHeld: false);
        Assert.Equal(["down <500, 900>", "begin <500, 900>", "drag <600, 900>", "drag <700, 900>", "up <700, 900>", "end <700, 900>"], heard);
    }

    [Fact]
    public void Whoever_heard_of_a_press_hears_of_its_end()
    {
        Point(500, 900, isHeld: true);
        input.ChangeInputState(false);
        Assert.Equal(["down <500, 900>", "end <0, 0>", "up <0, 0>"], heard);
        input.ChangeInputState(false);
        Point(500, 900, isHeld: false);
        Point(500, 900, isHeld: true);
        Point(500, 900, isHeld: false);
        Assert.Equal(3, heard.Count);

        // Something else takes the pointer away from the receiver.
        input.ChangeInputState(true);
        Point(500, 900, isHeld: true);
        table.GuiRoot!.GetBelow<Image>()!.IsEnabled = false;
        Point(500, 900, isHeld: false);
        Assert.Equal(["down <500, 900>", "end <0, 0>", "up <0, 0>"], heard[3..]);
    }

    [Fact]
    public void A_listener_that_stumbles_keeps_nothing_from_the_others()
    {
        input.OnPointerUp += static _ => throw new InvalidOperationException("An eye is gone.");
        input.OnPointerUp += _ => heard.Add("the hose is let go");
        Point(500, 900, isHeld: true);
        Point(500, 900, isHeld: false);
        Assert.Equal("the hose is let go", heard[^1]);
        Assert.Single(TakeErrors());
    }

    /// <summary>Eyes follow the finger before there is a game, and later in every one.</summary>
    [Fact]
    public void Every_interface_gets_a_receiver()
    {
        table.Owner.DestroyNow();
        Point(500, 900, isHeld: true);
        Point(500, 900, isHeld: false);
        Assert.Empty(heard);
        Assets.Load<GameManager>("Scenes/Table")!.Copy();
        new PinInputManager(input).Deinitialize();
        Point(500, 900, isHeld: true);
        Assert.Equal(["down <500, 900>"], heard);
    }

    [Fact]
    public void A_button_comes_before_the_play_area()
    {
        var button = CanvasRect.New("button", (CanvasRect)table.GuiRoot!.Transform);
        button.Size = new Vector2(200);
        button.Owner.Add<Image>();
        button.Owner.Add<PointerTrigger>();
        Point(540, 960, isHeld: true);
        Assert.Empty(heard);
    }

    /// <summary>A tap at once, and a sweep of 300 pixels, measured from the way between valve and press.</summary>
    [Theory]
    [InlineData(100, 0, 100, -200, 1, 0)]
    [InlineData(100, 0, 100, -290, 1, -1)]
    [InlineData(100, 0, -400, 0, 1, 0)]
    [InlineData(400, 0, 420, -20, 0, 0)]
    public void A_valve_is_tapped_and_swept_around(float fromX, float fromY, float toX, float toY, int taps, int sense)
    {
        var valve = new SceneObject("valve", table.GameRoot) { Layer = LayerManager.ValveMovementLayer };
        valve.Add<BoxCollider>().Size = new Vector3(6);
        valve.Add<Wheel>();
        new SceneObject("field", valve.Transform) { Layer = LayerManager.DefaultLayer }.Add<CircleCollider>().Radius = 3;
        var manager = new ValveInputManager(input);
        Point(540 + fromX, 960 + fromY, isHeld: true);
        Point(540 + (fromX + toX) / 2, 960 + (fromY + toY) / 2, isHeld: true);
        Point(540 + toX, 960 + toY, isHeld: true);
        Assert.Equal((taps, sense), (valve.Get<Wheel>()!.Taps, valve.Get<Wheel>()!.Sense));
        manager.Deinitialize();
    }

    [Fact]
    public void The_first_hose_that_nothing_holds_is_taken()
    {
        var segment = Assets.Load<LevelSegment>("Scenes/OneHose")!.Copy(table.GameRoot);
        Assets.Load<SceneObject>("Prefabs/Hoses/Hose")!.Copy(new Vector3(-5, 14.5f, 3), Quaternion.Identity, segment.Transform);
        segment.Initialize();
        Frames(100);
        var heads = new List<HoseMovementHandler>();
        segment.GetBelow(heads);
        var ends = segment.Get<PipesController>()!.ConnectedPipes.OfType<CorrugatedHose>().Select(static hose => hose.FreeConnector!).ToArray();
        ends[0].IsBlockedByObject = true;

        var hand = GameManager.Instance!.GameCamera.WorldToScreen(new Vector3(-5, 7, 0));
        Point(hand.X, hand.Y, isHeld: true);
        Assert.Equal((false, true), (heads[0].IsDragging, heads[1].IsDragging));
        Point(hand.X + 100, hand.Y, isHeld: true);
        Point(hand.X + 200, hand.Y, isHeld: true);
        Assert.True(input.IsDraggingHose && input.CurrentHosePosition.Z == 0);
        ends[1].IsBlockedByObject = true;
        Point(hand.X + 200, hand.Y, isHeld: false);
        Assert.False(input.IsDraggingHose || heads[1].IsDragging);
        Point(hand.X, hand.Y, isHeld: true);
        Assert.False(heads[0].IsDragging || heads[1].IsDragging);
    }

    /// <summary>A mouse can click without moving by a pixel.</summary>
    [Fact]
    public void A_click_on_a_hose_leaves_nobody_hoping()
    {
        var segment = Assets.Load<LevelSegment>("Levels/Gas1/fill-her-up")!.Copy(table.GameRoot);
        segment.Initialize();
        Frames(40, 0.1);
        var hand = table.GameCamera.WorldToScreen(segment.GetBelow<HoseMovementHandler>()!.Transform.Position);
        Point(hand.X, hand.Y, isHeld: true);
        Assert.False(segment.SegmentCharactersState!.IsWaiting(RoleInLevel.Plumber));
        Point(hand.X, hand.Y, isHeld: false);
        Frames(50, 0.1);
        Assert.True(segment.SegmentCharactersState.IsWaiting(RoleInLevel.Plumber));
    }

    private static void Point(float x, float y, bool isHeld)
    {
        Pointer.Report(new Vector2(x, y), isHeld);
        Frame();
    }

    private sealed class Wheel : Component, ISwiped
    {
        public int Taps { get; private set; }
        public int Sense { get; private set; }

        public void OnFingerTouch() => Taps++;

        public void OnDragTouch(Vector3 crossProduct) => Sense = MathF.Sign(crossProduct.Z);
    }
}
