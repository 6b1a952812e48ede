using UaMenu.V2;

namespace Tests.Kit;

/// <summary>The developer menu with its own templates.</summary>
public sealed class DevMenuTest : EngineTest
{
    private readonly List<string> heard = [];

    private static DevContent Menu => DevContent.Instance;

    [Fact]
    public void Four_fingers_open_it()
    {
        DevContent.OnActiveStateChanged += state => heard.Add($"{state}");
        Menu.SetActive(false);
        int fingers = 3;
        DevContent.CountFingers = () => fingers;
        Frame();
        fingers = 4;
        Frames(2);
        fingers = 0;
        Menu.SetActive(false);
        Assert.Equal(["True", "False"], heard);
    }

    /// <summary>What was opened last goes first, and the game behind the menu hears nothing.</summary>
    [Fact]
    public void Escape_leaves_field_list_and_menu_one_after_another()
    {
        var number = Menu.AddWidget(new IntInputModel { Value = 12 })!.widgetInstance!.GetBelow<TextField>(evenInactive: true)!;
        var list = Menu.AddWidget(new DropdownModel { Options = ["X"] })!.widgetInstance!.GetBelow<Dropdown>(evenInactive: true)!;
        Menu.SetActive(true);
        list.Open();
        number.BeginEditing();
        foreach (string expected in (string[])["menu list", "menu", "", "game"])
        {
            Keys.Report(Key.Escape);
            Frame();
            string[] there = [Menu.IsActive ? "menu" : "", list.IsOpen ? "list" : "", Keys.WasPressed(Key.Escape) ? "game" : ""];
            Assert.Equal(expected, string.Join(' ', there.Where(static one => one.Length > 0)));
        }
        Assert.False(number.IsEdited);
    }

    [Fact]
    public void Nobody_hears_anything_before_a_widget_is_added()
    {
        var slider = new SliderModel { onChange = value => heard.Add($"{value}"), onWidgetValueChanged = () => heard.Add("any") };
        slider.Value = 0.3f;
        Assert.Empty(heard);
        Menu.AddWidget(slider);
        slider.Value = 0.5f;
        slider.Value = 0.5f;
        Assert.Equal(["0.5", "any"], heard);
    }

    [Fact]
    public void A_switch_goes_round_in_circles()
    {
        var options = Menu.AddWidget(new SwitchModel { Options = ["A", "B", "C"], onValueChange = heard.Add })!;
        var buttons = new List<Button>();
        options.widgetInstance!.GetBelow(buttons, evenInactive: true);
        Menu.SetActive(true);
        buttons[0].Click();
        buttons[1].Click();
        options.Value = 5;
        Assert.Equal((0, "C A A"), (options.Value, string.Join(' ', heard)));
    }

    [Fact]
    public void A_list_tells_a_number_again_after_minus_one()
    {
        var list = Menu.AddWidget(new DropdownModel { Options = ["X", "Y"], onChange = (index, option) => heard.Add(option + index) })!;
        list.Value = 1;
        list.Value = 1;
        list.Value = -1;
        list.Value = 1;
        list.Options = ["Z"];
        list.widgetInstance!.GetBelow<Dropdown>(evenInactive: true)!.Value = 0;
        Assert.Equal(["Y1", "Y1", "Z0"], heard);
    }

    [Fact]
    public void Fewer_options_leave_the_first_toggles()
    {
        var radio = Menu.AddWidget(new RadioModel { Options = ["1", "2", "3", "4"], Value = 1, onChange = index => heard.Add($"{index}") })!;
        var toggles = Toggles();
        Assert.Equal([false, true, false, false], toggles.Select(static toggle => toggle.IsOn));
        toggles[2].IsOn = true;
        radio.Value = 0;
        radio.Options = ["1", "2"];
        Frame();
        Assert.Equal(toggles[..2], Toggles());
        Assert.Equal(["2", "0"], heard);

        List<Toggle> Toggles()
        {
            var found = new List<Toggle>();
            radio.widgetInstance!.GetBelow(found, evenInactive: true);
            return found.FindAll(static toggle => toggle.Owner.IsActive);
        }
    }

    [Fact]
    public void Only_numbers_count()
    {
        var number = Menu.AddWidget(new IntInputModel { Value = 12, onChange = value => heard.Add($"{value}") })!;
        foreach (string text in (string[])["12a", "12", "13"])
            Write(number.widgetInstance!.GetBelow<TextField>(evenInactive: true)!, text);
        var vector = Menu.AddWidget(new Vector3Model { Value = Vector3.One, onChange = value => heard.Add($"{value.X}") })!;
        var fields = new List<TextField>();
        vector.widgetInstance!.GetBelow(fields, evenInactive: true);
        Write(fields[1], "one");
        Write(fields[0], "5");
        Write(fields[1], "1");
        Assert.Equal(["13", "5"], heard);
    }

    [Fact]
    public void A_handle_moves_a_number_in_whole_steps()
    {
        var vector = Menu.AddWidget(new Vector2Model())!;
        var view = (Vector2View)vector.widgetInstance!;
        // Steps of 0.1, 0.02 for each pixel.
        foreach (float way in (float[])[12, 1, 2.2f, 31, -46])
        {
            view.OnXDrag(new PointerEvent(default, default, new Vector2(way, 50)));
            heard.Add($"{vector.Value.X}");
        }
        Assert.Equal(["0.2", "0.2", "0.3", "0.9", "0.1"], heard);
    }

    [Fact]
    public void A_chosen_camera_stays_as_it_is_until_a_saved_view_is_applied()
    {
        DevMenu.StaticCameraPresetsStorage.Instance.CameraPresets.Add(new DevMenu.CameraPreset { isOrthographic = true, cameraSize = 12 });
        var eye = new SceneObject("eye").Add<Camera>();
        eye.OrthographicSize = 960;
        var view = (CameraUtilitiesView)Menu.AddWidget(new Cameras())!.widgetInstance!;
        view.OnEnumerateCamerasClick();
        Assert.Equal(960, eye.OrthographicSize);
        view.OnApplyPreset();
        Assert.Equal(12, eye.OrthographicSize);
    }

    [Fact]
    public void A_thing_in_the_scene_follows_its_three_vectors()
    {
        var thing = new SceneObject("thing").Transform;
        thing.LocalPosition = new Vector3(1, 2, 3);
        var model = Menu.AddWidget(new TransformModel { Transform = thing, onChange = () => heard.Add("moved") })!;
        var view = (TransformView)model.widgetInstance!;
        view.SetScale(new Vector3(2));
        Assert.Equal((new Vector3(1, 2, 3), new Vector3(2)), (thing.LocalPosition, thing.LocalScale));
        Assert.Equal(["moved"], heard);
    }

    [Fact]
    public void Tabs_groups_and_numbers_for_the_nameless()
    {
        Menu.Tabs.OnTabChanged += index => heard.Add($"{index}");
        Menu.Tabs.AddTab(TabIcon.Gear);
        Menu.Tabs.AddTab("nothing like it");
        Assert.Equal(["0", "0"], heard);
        Assert.Same(Menu.Tabs.GetTabContainer(0), Menu.Tabs.GetTabContainer(7));

        Menu.SetDefaultTabIndex(1);
        var first = Menu.AddWidget(new SeparatorModel())!;
        var named = Menu.AddWidget(new SeparatorModel { id = "own" })!;
        Assert.Same(Menu.Tabs.GetTabContainer(1), first.widgetInstance!.Transform.Parent);
        var speed = new NullableWidget<SliderModel>("speed", nullAtStart: true, new SliderModel(), () => heard.Add("speed"), tabIndex: 0);
        Assert.False(speed.TryGetWidget(out _));
        Assert.Equal("widget_1 own", $"{first.id} {named.id}");

        Menu.RemoveWidgets("own", "nobody");
        Frame();
        Assert.False(named.widgetInstance.Exists());
        Assert.True(first.widgetInstance.Exists());
    }

    [Fact]
    public void A_message_asks_each_time_anew()
    {
        for (int i = 0; i < 2; i++)
        {
            Menu.Popup.Show("Hello", again => heard.Add($"{again}"));
            if (i == 0)
                Menu.Popup.GetBelow<TumblerView>()!.GetBelow<Button>()!.Click();
            Menu.Popup.Hide();
        }
        Assert.Equal(["True", "False"], heard);
    }

    [Fact]
    public void The_background_clears_with_its_slider()
    {
        DevContent.OnMenuOpacityChanged += opacity => heard.Add($"{opacity}");
        Menu.AddTransparencySlider();
        Assert.Equal(["0"], heard);
    }

    [Fact]
    public void What_was_written_for_the_older_menu_works_in_this_one()
    {
        var bridge = new V1Bridge();
        bridge.AddSwitchWidget("a switch", ["A", "B"], 0, heard.Add)!.Value = 1;
        bridge.AddRadiobuttonsWidget("buttons", ["A", "B"], index => heard.Add($"{index}"), selected: 1)!.Value = 0;
        // It is shown at its end, and keeps its value until somebody moves it.
        var slider = bridge.AddSlider("a slider", value: 5, minValue: 0, maxValue: 1, value => heard.Add($"{value}"))!;
        Assert.Equal((5, 1), (slider.Value, slider.widgetInstance!.GetBelow<Slider>(evenInactive: true)!.Value));
        Assert.Equal(["B", "0"], heard);
    }

    [Fact]
    public void The_older_menu_hears_the_same_number_twice()
    {
        var older = new DevMenu.BaseDevContent().AddInputIntWidget("Level", level => heard.Add($"{level}")).AddSlider("Speed", 5, 0, 1, speed => heard.Add($"{speed}"));
        DevMenu.DevMenuManager.Initialize(older);
        DevMenu.DevCanvas.Template.Instance.ShowDevMenuIfHidden();
        var field = older.Widgets[1].InstantiatedWidget!.GetBelow<TextField>()!;
        Write(field, "12");
        Write(field, "12");
        Assert.Equal(["12", "12"], heard);

        var words = new List<Label>();
        older.Widgets[2].InstantiatedWidget!.GetBelow(words);
        Assert.Equal("Speed 1.0 0.0 1.0", string.Join(' ', words.Select(static word => word.Text)));
    }

    private static void Write(TextField field, string text)
    {
        Menu.SetActive(true);
        field.BeginEditing();
        field.Text = text;
        field.EndEditing();
    }

    private sealed class Cameras : CameraUtilitiesModel;
}
