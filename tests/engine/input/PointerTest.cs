namespace Tests;

public sealed class PointerTest : InterfaceTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void A_drag_ends_with_up_click_and_end_of_drag()
    {
        Listen(Area("play", Sheet, 0, 600));

        Press(0, 0);
        Press(5, 0);
        Press(40, 0);
        Press(60, 0);
        Press(60, 0);
        Release(60, 0);

        Assert.Equal(["down play", "begin play", "drag play", "drag play", "up play", "click play", "end play"], heard);
    }

    [Fact]
    public void Every_press_gets_its_end_outside_too()
    {
        Listen(Area("button", Sheet, 0, 100));

        Press(0, 0);
        Press(300, 0);
        Press(310, 0);
        Release(300, 0);

        Assert.Equal(["down button", "begin button", "drag button", "exit button", "drag button", "drag button", "up button", "end button"], heard);
    }

    [Fact]
    public void A_list_takes_a_drag_over_from_the_button_in_it()
    {
        var list = Area("list", Sheet, 0, 600);
        Listen(list);
        var button = Area("button", list, 0, 100);
        button.Owner.Add<Ear>().Heard = heard;

        Press(0, 0);
        Press(0, 40);
        Release(0, 40);
        Assert.Equal(["down button", "up button", "begin list", "drag list", "end list"], heard);

        heard.Clear();
        Press(0, 0);
        Release(0, 5);
        Assert.Equal(["down button", "up button", "click button"], heard);
    }

    [Fact]
    public void A_list_goes_on_when_the_cell_under_the_finger_goes()
    {
        var list = Area("list", Sheet, 0, 600);
        Listen(list);
        var cell = Area("cell", list, 0, 100);

        Press(0, 0);
        Press(0, 40);
        cell.Owner.IsActive = false;
        heard.Clear();
        Press(0, 80);
        Release(0, 80);
        Assert.Equal(["drag list", "end list"], heard);
    }

    [Fact]
    public void A_tool_over_the_game_ends_a_press_without_a_click_and_leaves_none_behind()
    {
        Listen(Area("button", Sheet, 0, 100));

        Press(0, 0);
        Pointer.SendsEvents = false;
        Press(0, 0);
        Pointer.SendsEvents = true;
        Press(0, 0);
        Release(0, 0);
        Assert.Equal(["down button", "up button"], heard);
    }

    [Fact]
    public void What_is_switched_off_hears_nothing_more()
    {
        var play = Area("play", Sheet, 0, 600);
        Listen(play);
        var image = play.Get<Image>()!;

        Press(0, 0);
        image.IsEnabled = false;
        Press(50, 0);
        image.IsEnabled = true;
        Release(50, 0);
        Assert.Equal(["down play"], heard);

        Press(0, 0);
        Assert.Equal(["down play", "down play"], heard);
    }

    [Fact]
    public void The_topmost_willing_one_takes_it()
    {
        Listen(Area("low", Sheet, 0, 400));
        Listen(Area("high", Sheet, 0, 400));
        Click();
        Area("glass", Sheet, 0, 400).Get<Image>()!.TakesPointer = false;
        Area("nothing", Sheet, 0, 400).LocalScale = Vector3.Zero;
        Click();

        // A canvas inside, but with an order of its own, stands above its later siblings and below what has a higher layer.
        var popup = Area("popup", Sheet, 0, 400);
        popup.MoveToBack();
        var own = popup.Owner.Add<Canvas>();
        (own.OverridesSorting, own.SortingOrder) = (true, 100);
        Listen(Area("popup button", popup, 0, 400));
        Click();
        own.SortingLayer = -1;
        Click();

        Assert.Equal(["click high", "click high", "click popup button", "click high"], heard.Where(static line => line.StartsWith("click")));

        void Click()
        {
            Press(0, 0);
            Release(0, 0);
        }
    }

    [Fact]
    public void What_a_viewport_cuts_off_cannot_be_touched()
    {
        var view = Area("view", Sheet, 0, 200);
        view.Owner.Add<Viewport>();
        Listen(Area("outside", view, 300, 100));
        var own = Area("own", view, 300, 100);
        own.Owner.Add<Canvas>().OverridesSorting = true;
        Listen(own);

        Press(300, 0);
        Assert.Empty(heard);
    }

    [Fact]
    public void A_fault_does_not_keep_the_next_handler_from_hearing()
    {
        var button = Area("button", Sheet, 0, 100);
        button.Owner.Add<PointerTrigger>().Down += static _ => throw new InvalidOperationException("a fault of the test");
        Listen(button);

        Press(0, 0);

        Assert.Equal(["down button"], heard);
        Assert.Contains("a fault of the test", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_short_click_in_a_long_frame_is_not_lost()
    {
        Listen(Area("button", Sheet, 0, 100));
        var middle = Screen.Size / 2;
        Pointer.Report(middle, false);
        Pointer.Report(middle, true);
        Pointer.Report(middle, false);
        Keys.Report(Key.Escape);
        Frame(0.2);

        Assert.Equal(["down button", "up button", "click button"], heard);
        Assert.True(Keys.WasPressed(Key.Escape));
        Frame(0.02);
        Assert.False(Keys.WasPressed(Key.Escape));
    }

    [Fact]
    public void The_other_clicks_of_a_double_click_do_nothing_on_what_has_come_since()
    {
        var open = Area("open", Sheet, 0, 400).Owner.Add<Button>();
        open.Clicked += () =>
        {
            heard.Add("open");
            Area("buy", Sheet, 0, 400).Owner.Add<Button>().Clicked += () => heard.Add("buy");
        };
        Frame();
        for (int click = 0; click < 3; click++)
        {
            Press(0, 0);
            Release(0, 0);
            Frame(0.1);
        }
        Assert.Equal(["open"], heard);

        Frame(0.2);
        Press(0, 0);
        Release(0, 0);
        Press(0, 0);
        Release(0, 0);
        Assert.Equal(["open", "buy", "buy"], heard);
    }

    private static CanvasRect Area(string name, Transform parent, float x, float size) =>
        (CanvasRect)New<Image>(parent, new Vector2(x, 0), new Vector2(size), name).Transform;

    private void Listen(CanvasRect area)
    {
        var trigger = area.Owner.Add<PointerTrigger>();
        trigger.Down += _ => heard.Add($"down {area.Name}");
        trigger.Up += _ => heard.Add($"up {area.Name}");
        trigger.Exit += _ => heard.Add($"exit {area.Name}");
        trigger.Click += _ => heard.Add($"click {area.Name}");
        trigger.DragBegin += _ => heard.Add($"begin {area.Name}");
        trigger.Drag += _ => heard.Add($"drag {area.Name}");
        trigger.DragEnd += _ => heard.Add($"end {area.Name}");
    }

    private static void Press(float x, float y) => Point(x, y, true);

    private static void Release(float x, float y) => Point(x, y, false);

    /// <summary>Cares for presses and clicks, as buttons do.</summary>
    private sealed class Ear : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public List<string> Heard { get; set; } = [];

        public void PointerDown(PointerEvent pointer) => Heard.Add($"down {Owner.Name}");

        public void PointerUp(PointerEvent pointer) => Heard.Add($"up {Owner.Name}");

        public void PointerClick(PointerEvent pointer) => Heard.Add($"click {Owner.Name}");
    }
}
