using Modules.UiKit;

namespace Tests.Ui;

/// <summary>Screens and popups without a content file: a manager is given what it would have made.</summary>
public sealed class ManagersTest : EngineTest
{
    private const string Template = """
        CanvasRect:
        Canvas:
        UiManager: { uiCamera: Eye, screenManager: Screens, popupManager: Popups, fadeComponent: Fade }
        children:
          Eye: { at: [0, 0, -500], Camera: { orthographicSize: 960 } }
          Fade: { FadeComponent: { image: ., duration: 0.2, fadeInCurve: { 0: 0, 1: 1 }, fadeOutCurve: { 0: 0, 1: 1 } }, Image: { color: 38215C00 } }
          Screens:
            UiScreenManager: { activeItemsRoot: Shown, usedItemsRoot: Used, sortingOrder: 10, itemsTemplates: { Main: Main, Ingame: Slow } }
            children: { Shown: { inside: 0 }, Used: { inside: 0 } }
          Popups:
            UiPopupManager:
              activeItemsRoot: Shown
              usedItemsRoot: Used
              sortingOrder: 300
              itemsTemplates: { Settings: Settings, Message: Message, RateUs: RateUs, Main: Message }
            children: { Shown: { inside: 0 }, Used: { inside: 0 } }
        """;

    private readonly ContentFixture content = new();
    private readonly UiManager manager;

    public ManagersTest()
    {
        content.Write("Manager.yaml", Template);
        content.Write("Main.yaml", "{ inside: 0, CanvasGroup: , Canvas: , UiScreen: { itemType: Main, canvas: . }, children: { Toy: { MeshRenderer: { sortingOrder: 2 } } } }");
        content.Write("Slow.yaml", "{ inside: 0, CanvasGroup: { alpha: 0 }, Canvas: , CrossFadeTransitions: { fadeTime: 0.5 }, UiScreen: { itemType: Ingame, canvas: . } }");
        foreach (string popup in new[] { "Settings", "Message", "RateUs" })
            content.Write(popup + ".yaml", $"{{ inside: 0, Canvas: , UiPopup: {{ itemType: {popup}, canvas: . }} }}");
        manager = Assets.Load<UiManager>("Manager")!.Copy();
    }

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void One_screen_at_a_time_and_it_is_usable_when_all_have_arrived()
    {
        var screens = manager.ScreenManager;
        manager.Show("Main", null, null);
        var main = screens.GetActiveScreen<UiScreen>()!;
        Assert.True(main.IsInteractable);
        Assert.Equal((10, 12), (main.SortingOrder, main.GetBelow<MeshRenderer>()!.SortingOrder));
        Assert.Null(screens.Show<UiScreen>("Ingame", null, null));

        bool isGone = false;
        screens.HideCurrent(null, () => isGone = true);
        Assert.True(isGone);
        Assert.False(main.Owner.IsActive);
        var slow = screens.Show<UiScreen>("Ingame", null, null)!;
        Assert.False(slow.IsInteractable);
        // It leaves while it still comes: the late report does not switch off what was shown again.
        screens.HideCurrent(null, null);
        Frame(0.1);
        screens.Show<UiScreen>("Ingame", null, null);
        Frames(60);
        Assert.True(slow is { IsInteractable: true, Owner.IsActive: true });
    }

    [Fact]
    public void Popups_stack_above_each_other()
    {
        var popups = manager.PopupManager;
        var settings = popups.Show<UiPopup>("Settings", null, null)!;
        var message = popups.Show<UiPopup>("Message", null, null)!;
        Assert.Null(popups.Show<UiPopup>("Message", null, null));
        popups.Hide("Settings", null, null);
        var rateUs = popups.Show<UiPopup>("RateUs", null, null)!;
        Assert.Equal((300, 400, 500), (settings.SortingOrder, message.SortingOrder, rateUs.SortingOrder));
        popups.HideCurrent(null, null);
        Assert.Same(message, popups.ActiveItem);
        manager.Show("Nothing", null, null);
        Assert.Same(message, popups.ActiveItem);
    }

    [Fact]
    public void A_popup_may_open_another_or_close_itself_while_it_comes()
    {
        var popups = manager.PopupManager;
        var settings = popups.ItemByType("Settings")!;
        settings.AddShownCallback(() => popups.Show<UiPopup>("Message", null, null));
        popups.Show<UiPopup>("Settings", null, null);
        Assert.Equal(("Message", 400, 300), (popups.ActiveItem!.ItemType.PopupType, popups.ActiveItem.SortingOrder, settings.SortingOrder));
        popups.HideCurrent(null, null);
        popups.HideCurrent(null, null);
        settings.AddShownCallback(() => popups.HideCurrent(null, null));
        popups.Show<UiPopup>("Settings", null, null);
        Assert.Empty(popups.ActiveItems);
        Assert.Same(settings, popups.Show<UiPopup>("Settings", null, null));
    }

    /// <summary>Two levels, two messages: the second begins when the first hides.</summary>
    [Theory]
    [InlineData("Main")]
    [InlineData("Ingame")]
    [InlineData("Settings")]
    public void What_closes_may_come_again_at_once(string key)
    {
        Modules.General.Services.CreateServiceSingleton<IUiManager, UiManager>(manager);
        var flow = new FlowSequencer();
        flow.CreateState("first", key, null).GoesTo(flow.CreateState("second", key, null));
        flow.SetState("first", suspendCurrent: false, StateExitType.Exit);
        Frames(60);
        manager.Hide(key, null, null);
        Frames(60);
        Assert.True(
            key == "Settings"
                ? manager.PopupManager.ActiveItem is { Owner.IsActive: true }
                : manager.ScreenManager.ActiveItem is { Owner.IsActive: true, IsInteractable: true }
        );
    }

    /// <summary>He would wait for ever: from then on the item tells only of its next end.</summary>
    [Theory]
    [InlineData("Ingame")]
    [InlineData("Message")]
    public void Whoever_waits_for_an_end_hears_of_it_also_when_the_item_comes_again_meanwhile(string key)
    {
        string told = "";
        content.Write("Message.yaml", "{ inside: 0, CanvasGroup: , Canvas: , CrossFadeTransitions: { fadeTime: 0.5 }, UiPopup: { itemType: Message, canvas: . } }");
        manager.Show(key, null, null);
        Frames(60);
        manager.Hide(key, () => told += "goes ", () => told += "gone ");
        Frame(0.1);
        Assert.Equal("goes ", told);
        manager.Show(key, null, null);
        Assert.Equal("goes gone ", told);
        Frames(60);
        manager.Hide(key, null, () => told += "again");
        Frames(60);
        Assert.Equal("goes gone again", told);
    }

    [Fact]
    public void A_part_that_was_cut_off_while_it_came_can_come_again()
    {
        content.Write("Part.yaml", "{ CanvasRect: , Animator: , ScreenAnimations: { screenAnimator: . } }");
        var part = Assets.Load<ScreenAnimations>("Part")!.Copy();
        part.Show(null);
        Assert.Throws<InvalidOperationException>(() => part.Show(null));
        part.Owner.IsActive = false;
        part.Owner.IsActive = true;
        part.Show(null);
    }

    [Fact]
    public void Nobody_hears_of_another_ones_lost_line()
    {
        int told = 0;
        Modules.General.Services.CreateServiceSingleton<IUiManager, UiManager>(manager);
        content.Write("Message.yaml", "{ inside: 0, Canvas: , NoInternetPopupBase: { itemType: Message, canvas: ., retryButton: . }, Button: }");
        for (int i = 0; i < 2; i++)
        {
            var popup = manager.PopupManager.Show<NoInternetPopupBase>("Message", null, null)!;
            if (i == 0)
                popup.Initialize(() => told++);
            popup.Get<Button>()!.Click();
        }
        Assert.Equal(1, told);
    }

    [Fact]
    public void Escape_and_a_click_beside_a_popup_press_its_own_button()
    {
        int pressed = 0;
        Modules.General.Services.CreateServiceSingleton<IUiManager, UiManager>(manager);
        foreach (string key in new[] { "Settings", "Message" })
            content.Write(key + ".yaml", $$"""
                { inside: 0, Canvas: , UiPopupMessage: { itemType: {{key}}, canvas: ., continueButton: Ok, messageLabel: Ok }, children: {
                  Around: { size: [1080, 1920], Image: , BesidePopup: }, Body: { size: 600, Image: }, Ok: { at: [0, 100], size: 200, Image: , Label: , Button: } } }
                """);
        manager.PopupManager.Show<UiPopup>("Settings", new PopupMessageSettings { HideCallback = () => pressed += 1 }, null);
        manager.PopupManager.Show<UiPopup>("Message", new PopupMessageSettings { HideCallback = () => pressed += 10 }, null);
        Escape();
        Assert.Equal(10, pressed);
        // What lies above keeps it for itself.
        var cover = CanvasRect.New("Cover", manager.Transform);
        cover.Size = Screen.Size;
        cover.Owner.Add<Image>();
        (cover.Owner.Add<Canvas>().OverridesSorting, cover.Get<Canvas>()!.SortingOrder) = (true, 900);
        Escape();
        Assert.Equal(10, pressed);
        cover.Owner.DestroyNow();
        Click(new Vector2(540, 760));
        Assert.Equal(10, pressed);
        Click(new Vector2(20, 20));
        Assert.Equal(11, pressed);
        Escape();
        Assert.Equal(11, pressed);

        static void Escape()
        {
            Keys.Report(Key.Escape);
            Frame();
        }

        static void Click(Vector2 place)
        {
            Pointer.Report(place, true);
            Pointer.Report(place, false);
            Frame();
        }
    }

    [Fact]
    public void A_flow_state_is_over_when_its_screen_hides()
    {
        Modules.General.Services.CreateServiceSingleton<IUiManager, UiManager>(manager);
        var flow = new FlowSequencer();
        var menu = flow.CreateState("menu", "Main", null);
        var level = flow.CreateState("level", "Ingame", null);
        var settings = flow.CreateState("settings", "Settings", null);
        settings.IsExclusiveUI = false;
        menu.GoesTo(level);
        menu.MakeTransition(settings).SetAlias("to_settings").SetShouldSuspendState(true);
        flow.SetState(menu, suspendCurrent: false, StateExitType.Exit);
        flow.ExecuteTransition("to_settings");
        Assert.True(menu.IsSuspended);
        manager.PopupManager.HideCurrent(null, null);
        Assert.False(menu.IsSuspended);
        manager.ScreenManager.HideCurrent(null, null);
        Assert.Equal("Ingame", manager.ScreenManager.ActiveItem!.ItemType.ScreenType);
    }

    [Fact]
    public void A_fade_that_is_interrupted_ends_first()
    {
        string told = "";
        manager.FadeIn(() => told += "covered ");
        Frame(0.05);
        manager.FadeOut(() => told += "clear");
        Assert.Equal("covered ", told);
        Frames(30);
        Assert.Equal("covered clear", told);
    }
}
