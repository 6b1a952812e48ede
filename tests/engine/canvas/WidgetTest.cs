namespace Tests;

public sealed class WidgetTest : InterfaceTest
{
    [Fact]
    public void A_button_clicks_only_when_nothing_locks_it()
    {
        var panel = New<CanvasGroup>(Sheet, default, new Vector2(500));
        var button = New<Button>(panel.Transform, default, new Vector2(100));
        button.Owner.Add<Image>();
        int clicks = 0;
        button.Clicked += () => throw new InvalidOperationException("a fault of the test");
        button.Clicked += () => clicks++;

        Click();
        Assert.Equal(1, clicks);
        Assert.Single(TakeErrors());

        panel.IsInteractable = false;
        Click();
        panel.IsInteractable = true;
        button.IsInteractable = false;
        Click();
        button.IsInteractable = true;
        button.IsEnabled = false;
        Click();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_pressed_button_gives_way_and_comes_back_however_the_press_ends()
    {
        var button = New<Image>(Sheet, default, new Vector2(400, 100));
        button.Sprite = new Plate();
        button.Owner.Add<PressFeel>();
        var word = New<Label>(button.Transform, default, new Vector2(100)).Transform;
        var rest = Look();

        foreach (var end in (Action[])[() => Point(0, 0, false), () => Point(900, 0, true), () => Switch(button), () => Switch(button.Get<PressFeel>()!)])
        {
            Point(0, 0, true);
            Frames(10);
            Assert.Equal(0.94f, button.Transform.LocalScale.X, 1e-3f);
            Assert.True(word.LocalPosition.Y < 0 && button.Color.R < 1 && button.Sprite != rest.Sprite);
            end();
            Point(0, 0, false);
            Frames(60);
            Assert.Equal(rest, Look());
        }

        (Sprite? Sprite, Color, Vector3, Vector3) Look() => (button.Sprite, button.Color, button.Transform.LocalScale, word.LocalPosition);

        static void Switch(Component component)
        {
            component.IsEnabled = false;
            component.IsEnabled = true;
        }
    }

    [Fact]
    public void A_press_leaves_size_and_transparency_to_whoever_changes_them_meanwhile()
    {
        var button = New<Image>(Sheet, default, new Vector2(400, 100));
        button.Owner.Add<PressFeel>();
        button.Alpha = 0;
        button.Transform.LocalScale = new Vector3(0.5f);
        button.FadeTo(1, 0.5f);
        button.ScaleTo(1, 0.5f);
        Frames(10);
        Point(0, 0, true);
        Frames(60);
        Point(0, 0, false);
        Frames(60);
        Assert.Equal((1, Vector3.One), (button.Alpha, button.Transform.LocalScale));

        button.Owner.Add<Button>().Clicked += () => button.ScaleTo(0, 0.1f);
        Frames(30);
        Click();
        Frames(60);
        Assert.Equal(Vector3.Zero, button.Transform.LocalScale);
    }

    [Fact]
    public void One_of_a_group_is_on()
    {
        var group = Sheet.Owner.Add<ToggleGroup>();
        var toggles = Enumerable.Range(0, 3).Select(i => New<Toggle>(Sheet, new Vector2(200 * i, 0), new Vector2(100), $"{i}")).ToList();
        var heard = new List<string>();
        foreach (var toggle in toggles)
        {
            toggle.Owner.Add<Image>();
            toggle.Group = group;
            toggle.Changed += isOn => heard.Add($"{toggle.Name} {isOn}");
        }

        Click();
        Click(200);
        // The last one stays on, also when it is touched again.
        Click(200);
        Assert.Equal(["0 True", "0 False", "1 True"], heard);

        // A hidden screen is set up before it is shown.
        Sheet.Owner.IsActive = false;
        group.Choose(toggles[2]);
        Sheet.Owner.IsActive = true;
        Assert.Equal([false, false, true], toggles.Select(static toggle => toggle.IsOn));

        group.MayHaveNone = true;
        Click(400);
        Assert.False(group.IsAnyOn());
    }

    [Fact]
    public void A_slider_follows_the_finger_beyond_its_ends()
    {
        var slider = New<Slider>(Sheet, default, new Vector2(400, 50));
        slider.Owner.Add<Image>();
        Point(100, 0, true);
        Assert.Equal(0.75f, slider.Value, 1e-3f);
        Point(900, 300, true);
        Assert.Equal(1, slider.Value);
        Point(900, 300, false);

        slider.IsInteractable = false;
        Click();
        Assert.Equal(1, slider.Value);
    }

    [Fact]
    public void A_list_follows_the_finger_coasts_and_comes_back()
    {
        var list = New<Image>(Sheet, default, new Vector2(400, 600));
        list.Owner.Add<Viewport>();
        var content = New<Image>(list.Transform, default, new Vector2(400, 1600));
        content.TakesPointer = false;
        var place = (CanvasRect)content.Transform;
        (place.Pivot, place.AnchorMin, place.AnchorMax) = (new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 1));
        var scroll = list.Owner.Add<ScrollView>();
        scroll.Content = place;
        Assert.Equal(1, scroll.Position);

        for (int y = 0; y <= 200; y += 20)
            Point(0, y, true);
        Assert.Equal(200, place.AnchoredPosition.Y, 1);
        Point(0, 200, false);
        Frames(60);
        Assert.InRange(place.AnchoredPosition.Y, 300, 1000);

        for (int y = 0; y >= -2000; y -= 100)
            Point(0, y, true);
        Assert.InRange(place.AnchoredPosition.Y, -600, -100);
        Point(0, -2000, false);
        Frames(60);
        Assert.Equal(1, scroll.Position);
        Assert.Equal(0, place.AnchoredPosition.Y);

        scroll.Position = 0.5f;
        Assert.Equal(500, place.AnchoredPosition.Y);
    }

    [Fact]
    public void Nothing_is_seen_or_touched_outside_a_viewport()
    {
        var window = New<Viewport>(Sheet, default, new Vector2(540, 960));
        var image = New<Image>(window.Transform, new Vector2(300, 0), new Vector2(540, 100));

        Assert.Equal(new Rect(0.25f, 0.25f, 0.5f, 0.5f), Drawn(image).Clip);
        Assert.Same(image, Canvases.Find(Screen.Size / 2 + new Vector2(260, 0)));
        Assert.Null(Canvases.Find(Screen.Size / 2 + new Vector2(280, 0)));
    }

    private static void Click(float x = 0)
    {
        Point(x, 0, true);
        Point(x, 0, false);
    }
}
