using Kvor.Services;
using Kvor.Tuning;
using UaMenu.V2;

namespace Tests.Game;

public sealed class TuningTest : EngineTest
{
    private static IUaService Ua => ServicesHub.Instance.UaService;

    [Fact]
    public void Without_a_tester_nothing_is_overridden()
    {
        Assert.False(Ua.Camera.IsUaOrthographicSize || Ua.Misc.IsUaCustomOffset || Ua.Colors.TryGetUaBackColor(out _) || Ua.Gui.IsUaPanelActive);
        Assert.True(Ua.Misc.ShouldShowMetaFeatures && Ua.Gui.IsGuiEnabled && Ua.Ad.IsInterstitialEnabled);
        Assert.False(Ua.Input.TryGetControlMode(out _) || Ua.Judges.TryGetSillyItemId(out _));
        Ua.Gui.HideUaPanel();
        Assert.Empty(World.Roots);
    }

    [Fact]
    public void Colours_tell_when_they_change_and_shadows_have_their_own_chain()
    {
        var colors = (ColorsImpl)Ua.Colors;
        int updates = 0;
        var shadows = new List<bool>();
        colors.OnUpdated += _ => updates++;
        colors.OnShadowClick += shadows.Add;
        colors.OnShadowClick += shadows.Add;

        colors.HoseFirstColor.IsCustomValueEnabled = true;
        Assert.True(colors.TryGetUaHoseFirstColor(out var color));
        Assert.Equal(Color.Black, color);
        colors.HoseFirstColor.CustomColor = Color.White;
        Assert.Equal(2, updates);
        colors.IsShadowsDisabled = true;
        Assert.Equal((2, 2), (updates, shadows.Count));
    }

    [Fact]
    public void The_game_stands_still_behind_the_open_menu()
    {
        var time = ServicesHub.Instance.TimeService;
        _ = Ua;
        using var content = new ContentFixture();
        content.Write("Menu.yaml", "DevContent: { menuObject: Panel, tabsBackground: Panel }\nchildren:\n  Panel: { active: no, Image: }");
        var menu = Assets.Load<DevContent>("Menu")!.Copy();
        menu.SetActive(true);
        Assert.True(Ua.Gui.IsUaPanelActive);
        Assert.Equal(0, time.TimeScale);
        Ua.Gui.HideUaPanel();
        Assert.Equal(1, time.TimeScale);
    }
}
