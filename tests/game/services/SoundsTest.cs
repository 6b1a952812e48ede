using Kvor.Services;
using Modules.General;

namespace Tests.Game;

/// <summary>What screens play, with the game's own catalogue.</summary>
public sealed class SoundsTest : HearingTest
{
    private static ISoundsService Sounds => ServicesHub.Instance.Sounds;
    private static IGameEventService Events => ServicesHub.Instance.GameEventService;

    [Fact]
    public void Without_a_manager_nothing_is_heard_and_nothing_fails()
    {
        Assert.Null(Sounds.Play("ui_button_click", () => Assert.Fail("nothing has played")));
        Sounds.PauseMusic();
        Frame(10);
    }

    [Fact]
    public void A_sound_tells_once_that_it_is_over()
    {
        Open();
        int times = 0;
        Sounds.Play("ui_button_click", () => times++);
        Assert.Equal(0, times);
        Frames(3, 10);
        Assert.Equal(1, times);
    }

    [Fact]
    public void Music_comes_back_only_when_the_player_wants_it()
    {
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        Open();
        Sounds.PauseMusic();
        Assert.False(Sounds.IsMusicEnabled);
        Sounds.UnpauseMusic();
        Assert.True(Sounds.IsMusicEnabled);

        Services.StatisticsManager!.IsMusicEnabled = false;
        Sounds.UnpauseMusic();
        Assert.False(Sounds.IsMusicEnabled);
    }

    [Fact]
    public void Screens_play_what_happens()
    {
        Open();
        var screen = new SceneObject("screen");
        screen.Add<ChestsScreenSoundsController>();
        screen.Add<KeySoundController>();
        screen.Add<ShopSoundsController>();

        Hears("chest_open", Events.ChestEvents.BeginChestOpen);
        Hears("confetti_drop", () => Events.ChestEvents.ClaimChestItem(new("", "", false)));
        Hears("star_mini_01", () => Events.ChestEvents.NineChestsShowKey(0));
        Hears("star_mini_03", () => Events.ChestEvents.NineChestsShowKey(5));
        Hears("key_get", Events.KeyEvents.CollectKey);
        Hears("сoins_&_key_flying_add_collect", Events.KeyEvents.FlyKey);
        Hears("key_target_break_final", Events.KeyEvents.DestroyKeyBox);
        Hears("shop_object_respawn", Events.GalleryEvents.BeginGridItemsShow);

        screen.IsActive = false;
        Hears(null, Events.KeyEvents.CollectKey);
    }

    [Fact]
    public void Popups_and_chests_are_heard_while_they_live()
    {
        Open();
        var popup = new SceneObject("popup");
        popup.Add<PopupSound>();
        Hears("ui_popup_show", () => Frame());
        Hears("ui_popup_hide", popup.DestroyNow);

        var chest = new SceneObject("chest").Add<SingleChestSoundController>();
        Frame();
        Hears(null, () => Frame(0.2));
        Hears("chest_respawn_rotate", () => Frame(0.2));
        Hears("chest_big_open", Events.ChestEvents.BeginChestOpen);
        chest.Owner.DestroyNow();

        new SceneObject("short").Add<SingleChestSoundController>().Owner.Destroy();
        Hears(null, () => Frames(3, 0.2));
    }

    [Fact]
    public void Every_button_gives_a_light_tap()
    {
        Open();
        var button = new SceneObject("button").Add<ButtonSound>();
        Hears("ui_button_click", () => button.PointerClick(new PointerEvent()));
        Assert.Equal(1, Haptics.Count(HapticType.LightImpact));
    }
}
