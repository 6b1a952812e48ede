using Kvor.Gui;
using Kvor.Services;
using Modules.Builder;
using Modules.General;
using Scenes;

namespace Tests.Game;

/// <summary>The menu between the levels.</summary>
public sealed class MenuTest : HearingTest
{
    /// <summary>A level shows what it plays in, what is new in it, or what comes after it.</summary>
    [Theory]
    [InlineData(1, true, "InProgress Bathroom, Locked RewardItem, Locked Sand")]
    [InlineData(3, false, "Done, RecentlyDone, InProgress Sand")]
    [InlineData(3, true, "Done, Done, InProgress Sand")]
    [InlineData(4, true, "InProgress BBQ, Locked MetaShop, Locked Thief")]
    [InlineData(8, false, "RecentlyDone, InProgress Valve, Locked Dungeon")]
    [InlineData(10, true, "InProgress Fire, Locked RewardItem, Locked Sand")]
    [InlineData(11, true, "Done, InProgress Roulette, Locked Sand")]
    public void The_day_s_levels_tell_what_they_bring(int level, bool wasTicked, string expected)
    {
        PlayersLife.Begin();
        Assets.Load<GameManager>("Scenes/Table")!.Copy();
        var (levels, player) = (ServicesHub.Instance.LevelService, ServicesHub.Instance.PlayerDataService);
        (player.CurrentLevel, player.WasMenuAnimationShown) = (level, wasTicked);
        levels.Initialize();
        levels.GetGroupLevelsProgress(out int current, out int count);
        Assert.Equal(expected, string.Join(", ", Enumerable.Range(0, count).Select(Read)));

        string Read(int index)
        {
            var item = Assets.Load<MenuProgressLevelItem>("Prefabs/Gui/Menu/ProgressItem")!.Copy();
            item.Initialize(index, current);
            var pictures = new List<Image>();
            item.GetBelow(pictures);
            return string.Join(' ', [$"{item.GetState(index)}", .. pictures.Where(static one => one.Owner.Name == "Content").Select(static one => one.Sprite!.Name)]);
        }
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void The_way_to_the_town_is_marked_while_decorations_are_new(bool isOpen, bool areNew, bool isMarked)
    {
        PlayersLife.Begin();
        Services.CreateServiceSingleton<IBuilderService, BuilderService>(new SceneObject("Town").Add<BuilderService>());
        CustomPrefs.SetBool(Kvor.Services.PrefsKeys.Builder.WasBuilderShown, isOpen);
        CustomPrefs.SetBool(Modules.Builder.PrefsKeys.Decor.IsNewObjects, areNew);
        ServicesHub.Instance.LevelService.Initialize();
        Assets.Load<SceneObject>("Scenes/Menu")!.Copy();
        Assert.Equal(isMarked, World.Find("City")!.Get<ShopTabButtonHandler>()!.HasNews);
    }

    [Fact]
    public void What_is_not_open_yet_shakes_its_head()
    {
        Open();
        var way = Assets.Load<ShopTabButtonHandler>("Prefabs/Gui/Menu/MenuButton")!.Copy();
        var place = way.Transform.LocalPosition;
        way.Button.IsInteractable = false;
        for (int i = 0; i < 2; i++)
        {
            Hears("ui_button_closed", () => Press(way));
            Frames(2, 0.05);
            Assert.NotEqual(place, way.Transform.LocalPosition);
        }
        Frames(10, 0.05);
        Assert.Equal(place, way.Transform.LocalPosition);

        way.Button.IsInteractable = true;
        Hears("ui_button_click", () => Press(way));
    }

    private static void Press(Component button)
    {
        var listeners = new List<Component>();
        button.GetBelow(listeners);
        foreach (var listener in listeners.OfType<IPointerClick>())
            listener.PointerClick(new PointerEvent());
    }
}
