using Kvor.Services;
using Kvor.Tuning;
using UaMenu.V2;

namespace Scenes;

/// <summary>Tools that players never see.</summary>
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
        yield return Do("throw the list up", () => Hand.Drag(Page, new Vector2(0, 300)));
        yield return Watch("it coasts", 1);
        yield return Do("which level?", () => Hand.Click(List("Выбрать уровень")));
        yield return Watch("the list unfolds", 0.5f);
        yield return Do("the seventh", () => List("Выбрать уровень").Value = 6);
        yield return Until("it is played, and the menu has gone", static () => Hub.PlayerDataService.CurrentLevel == 7 && !DevContent.Instance.IsActive);
        yield return Watch("look around", 1);

        yield return Do("F1", Open);
        yield return Do("to the colours", () => DevContent.Instance.Tabs.SelectTab(1));
        yield return Watch("walls and hoses", 0.5f);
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
        yield return Do("all else", () => DevContent.Instance.Tabs.SelectTab(3));
        yield return Watch("a look", 0.5f);
    }

    /// <summary>The chosen tab's list.</summary>
    private static ScrollView Page => DevContent.Instance.Tabs.GetTabContainer(DevContent.Instance.Tabs.SelectedTab).GetAbove<ScrollView>()!;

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
