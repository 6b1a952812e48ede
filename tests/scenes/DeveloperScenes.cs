using DevMenu;
using Kvor.Gui;
using Kvor.Services;
using Kvor.Tuning;
using Modules.Builder;
using Modules.UiKit;
using UaMenu.V2;

namespace Scenes;

/// <summary>Developer menus, which players never see.</summary>
public sealed class DeveloperScenes : SceneBook
{
    private static ServicesHub Hub => ServicesHub.Instance;

    /// <summary>The developer menu over the running game: its cheats, and colours that change while one looks.</summary>
    public IEnumerable<SceneStep> DeveloperMenu()
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        Kvor.Tuning.DeveloperMenu.Install();
        yield return Until("the game runs", static () => Hub.LevelService.ActiveLevel?.ActiveSegment is not null);
        yield return Watch("look who is waiting", 1);

        yield return Do("F1", Open);
        yield return Watch("the menu comes", 0.5f);
        int coins = Hub.CurrencyService.GetMoney();
        yield return Do("a million coins", () => Press("Добавить 1000000 денег"));
        yield return Until("they are there", () => Hub.CurrencyService.GetMoney() == coins + 1_000_000);
        yield return Do("every skin", () => Press("Открыть всё в коллекциях"));
        yield return Until("the gallery has them", static () => RewardsPool.Service!.Rewards["AllPlumbers"].TrueForAll(static one => RewardsPool.Service.IsReceived(one.Id)));
        yield return Do("throw the list up", () => Hand.Drag(Page, new Vector2(0, 300)));
        yield return Watch("it coasts", 1);
        yield return Do("which level?", () => Hand.Click(List("Выбрать уровень")));
        yield return Watch("the list unfolds", 0.5f);
        yield return Do("the seventh", () => List("Выбрать уровень").Value = 6);
        yield return Until("it is played, and the menu has gone", static () => Hub.PlayerDataService.CurrentLevel == 7 && !DevContent.Instance.IsActive);
        yield return Until("the screen knows it", static () => World.Find("Level")?.GetBelow<Label>()?.Text != "LEVEL 1");
        yield return Watch("look around", 1);

        yield return Do("F1", Open);
        yield return Watch("the menu comes", 0.5f);
        yield return Do("lose the segment", () => Hand.FindButton("Проиграть сегмент", evenOutOfReach: true)!.Click());
        yield return Until("something happens to them", () => !DevContent.Instance.IsActive && Hand.FindButton("Try again") is not null, 14);

        yield return Do("F1", Open);
        yield return Do("to the colours", () => DevContent.Instance.Tabs.SelectTab(1));
        yield return Watch("walls and hoses", 0.5f);
        yield return Do("the camera, too", () => Hand.Click(Row<TumblerView>("Включить отступ")));
        yield return Do("farther away", () => Hand.Drag(Row<SliderView>("Отступ камеры").GetBelow<Slider>()!, new Vector2(60, 0)));
        yield return Until("more is seen at once", static () => GameManager.Instance!.GameCamera.OrthographicSize > 30);
        yield return Watch("a look", 0.3f);
        yield return Do("as before", () => Hand.Click(Row<TumblerView>("Включить отступ")));
        yield return Until("as much as ever", static () => GameManager.Instance!.GameCamera.OrthographicSize < 30);
        yield return Do("down to the walls", () => Page.Position = 0);
        yield return Watch("there they are", 0.1f);
        yield return Do("their own colour", () => Hand.Click(Row<TumblerView>("Цвет стен")));
        yield return Do("mix it", () => Hand.Click(Row<ColorView>("Цвет стен").GetBelow<Button>()!));
        yield return Watch("it unfolds", 0.1f);
        yield return Do("down again", () => Page.Position = 0);
        yield return Watch("black walls", 0.3f);
        yield return Do("a strong one", () => Hand.Drag(Row<ColorView>("Цвет стен").GetBelow<ColorPicker>()!, new Vector2(200, 60)));
        yield return Watch("the walls have it", 0.3f);
        yield return Do("another hue", () => Hand.Drag(Row<ColorView>("Цвет стен").GetBelow<ColorPicker>()!.Transform.Parent!.GetBelow<Slider>()!, new Vector2(-200, 0)));
        yield return Watch("at once", 0.3f);
        yield return Do("the interface", () => DevContent.Instance.Tabs.SelectTab(2));
        yield return Watch("a look", 0.5f);
        yield return Watch("the other rows", 0.1f);
        yield return Do("a clean picture", () => Hand.Click(Row<TumblerView>("GUI включен")));
        yield return Watch("without buttons", 0.3f);
        yield return Do("with them", () => Hand.Click(Row<TumblerView>("GUI включен")));
        yield return Watch("there they are", 0.1f);
        yield return Do("remote tests", () => DevContent.Instance.Tabs.SelectTab(3));
        yield return Watch("a look", 0.3f);
        yield return Do("all else", () => DevContent.Instance.Tabs.SelectTab(4));
        yield return Watch("a look", 0.3f);
        yield return Do("back to the cheats", () => DevContent.Instance.Tabs.SelectTab(0));
        yield return Watch("a look", 0.4f);
        yield return Do("win the level", () => Hand.FindButton("Выиграть уровень", evenOutOfReach: true)!.Click());
        yield return Until("it is won", static () => Hub.PlayerDataService.CurrentLevel == 8);
        yield return Watch("the result", 2);
        yield return Do("F1", Open);
        yield return Watch("the menu comes", 0.5f);
        yield return Do("the seventh once more", () => List("Выбрать уровень").Value = 6);
        yield return Until("it is played, and nothing lies over it", static () => IsSeen(7));
        yield return Do("to the town", static () => GameManager.Instance!.Sequencer!.SetState(State.BuilderFreeLook, suspendCurrent: false, StateExitType.Exit));
        yield return Watch("a look", 1);
        yield return Do("F1", Open);
        yield return Watch("the menu comes", 0.5f);
        yield return Do("the third", () => List("Выбрать уровень").Value = 2);
        yield return Until("it is played, and the town has gone", static () => IsSeen(3) && BuilderService.Service!.Mode == BuilderMode.None);
        yield return Watch("look around", 1);
    }

    /// <summary>Each kind of control that the developer menu can have, over a figure that they change.</summary>
    public IEnumerable<SceneStep> MenuWidgets()
    {
        var figure = Assets.Load<SceneObject>("Scenes/MenuWidgets")!.Copy().Transform.Child(1);
        yield return Watch("a figure, and a key that turns", 0.2f);
        yield return Do("open the menu", static () => DevContent.Instance.SetActive(true));
        yield return Watch("plain ones", 0.4f);
        yield return Do("hide the figure", static () => Hand.Click(Row<TumblerView>("Виден")));
        yield return Until("it has gone", () => !figure.Owner.IsActive);
        yield return Do("show it", static () => Hand.Click(Row<TumblerView>("Виден")));
        yield return Until("it is back", () => figure.Owner.IsActive);
        yield return Do("choices", static () => DevContent.Instance.Tabs.SelectTab(1));
        yield return Watch("a look", 0.3f);
        yield return Do("colours and tests", static () => DevContent.Instance.Tabs.SelectTab(2));
        yield return Watch("a look", 0.3f);
        yield return Do("places", static () => DevContent.Instance.Tabs.SelectTab(3));
        yield return Watch("a look", 0.3f);
        yield return Do("unfold the figure's place", static () => Row<TransformView>("Водопроводчик").SetEditorState(true));
        yield return Watch("three vectors", 0.2f);
        yield return Do("pull its x", static () => Hand.Drag(Row<TransformView>("Водопроводчик").GetBelow<PointerTrigger>()!, new Vector2(150, 0)));
        yield return Until("it stands farther right", () => figure.LocalPosition.X > 2);
        yield return Do("find the cameras", static () => Hand.FindButton("Камеры", evenOutOfReach: true)!.Click());
        yield return Do("down", static () => Page.Position = 0);
        yield return Watch("a look", 0.3f);
    }

    /// <summary>The older developer menu: a button over the game opens a panel, which colours the tiles behind it.</summary>
    public IEnumerable<SceneStep> OlderMenu()
    {
        var tiles = Assets.Load<Material>("Materials/BathroomTiles")!.Properties;
        var color = tiles.GetColor(Shader.Property("_Color"));
        string heard = "";
        Assets.Load<SceneObject>("Scenes/OlderMenu")!.Copy();
        var canvas = DevCanvas.Template.Instance;
        yield return Watch("a button lies over the game", 0.2f);
        var open = canvas.GetBelow<DraggableButton>()!;
        yield return Do("pull it out of the way", () => Hand.Drag(open, new Vector2(-300, 500)));
        yield return Watch("that was no click", 0.2f);
        yield return Check("it is closed", () => !canvas.DevMenu.Owner.IsActive);
        yield return Do("press it", () => Hand.Click(open));
        yield return Until("it opens", () => canvas.DevMenu.Owner.IsActive);
        yield return Watch("colours for the tiles", 0.3f);
        yield return Do("the second way to colour them", () => Lists(canvas)[1].Value = 1);
        yield return Until("they have it", () => tiles.GetColor(Shader.Property("_Color")) != color);
        yield return Do("more lines below", () => DevMenuManager.Initialize(Lines(name => heard = name)));
        yield return Watch("all lines", 0.3f);
        yield return Do("night", () => Hand.FindButton("Right", evenOutOfReach: true)!.Click());
        yield return Until("it was heard", () => heard == "Night");
        yield return Do("pull the edge up", () => Hand.Drag(canvas.GetBelow<AnchorResizeHandle>()!, new Vector2(0, 400)));
        yield return Watch("a look", 0.3f);
    }

    /// <summary>A wall and a sign are painted in a tester's colours, and get their own ones back.</summary>
    public IEnumerable<SceneStep> BorrowedColors()
    {
        Assets.Load<SceneObject>("Scenes/BorrowedColors")!.Copy();
        var walls = ((UaServiceImpl)Hub.UaService).Colors.ColorWalls;
        var wall = World.Find("Wall")!;
        var sign = World.Find("Sign")!.Get<Image>()!;
        var (stone, paint) = (Wall(), sign.Color);
        yield return Watch("a wall and a sign", 0.3f);
        yield return Do("paint both", () => (walls.CustomColor, walls.IsCustomValueEnabled, sign.Color) = (Color.Parse("#FF5D8F"), true, Color.Parse("#FF5D8F")));
        yield return Check("the wall has it", () => Wall() == walls.CustomColor);
        yield return Watch("a look", 0.3f);
        yield return Do("no longer borrowed", () =>
        {
            wall.Get<UaWallsColor>()!.IsEnabled = false;
            sign.Get<UaGraphicColor>()!.Destroy();
        });
        yield return Until("as they were", () => Wall() == stone && sign.Color == paint);
        yield return Watch("a look", 0.3f);

        Color Wall() => wall.Get<Renderer>()!.SharedMaterial!.Properties.GetColor(Shader.Property("_Color_2_t"));
    }

    private static BaseDevContent Lines(Action<string> hear) =>
        new BaseDevContent()
            .AddButtonWidget("Unlock all", "UNLOCK", () => hear("all"))
            .AddSwitchWidget("Background", ["Day", "Night"], 0, hear)
            .AddTumblerWidget("UI/UX", true, isOn => hear($"{isOn}"))
            .AddSlider("Speed", 1, 0, 5, speed => hear($"{speed}"))
            .AddInputIntWidget("Level", 7, level => hear($"{level}"))
            .AddStaticCameraPresetsWidget();

    private static List<Dropdown> Lists(Component menu)
    {
        var lists = new List<Dropdown>();
        menu.GetBelow(lists, evenInactive: true);
        return lists;
    }

    /// <summary>The chosen tab's list.</summary>
    private static ScrollView Page => DevContent.Instance.Tabs.GetTabContainer(DevContent.Instance.Tabs.SelectedTab).GetAbove<ScrollView>()!;

    private static bool IsSeen(int level) =>
        Hub.PlayerDataService.CurrentLevel == level
        && Hub.LevelService.ActiveLevel?.ActiveSegment is not null
        && GameManager.Instance!.GameCamera.IsRunning
        && UiManager.Instance is { ScreenManager.ActiveItem: InGameScreen, PopupManager.ActiveItem: null };

    private static void Open() => Keys.Report(Key.F1);

    private static void Press(string caption) => Hand.Click(Hand.FindButton(caption)!);

    /// <summary>The control beside a caption.</summary>
    private static Dropdown List(string caption) => Row<DropdownView>(caption).GetBelow<Dropdown>()!;

    private static T Row<T>(string caption)
        where T : WidgetView
    {
        var all = new List<T>();
        World.All(all);
        return all.Find(view => view.GetBelow<Label>()!.Text == caption)!;
    }
}
