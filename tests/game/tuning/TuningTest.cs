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
        DevContent.Instance.SetActive(true);
        Assert.True(Ua.Gui.IsUaPanelActive);
        Assert.Equal(0, time.TimeScale);
        Ua.Gui.HideUaPanel();
        Assert.Equal(1, time.TimeScale);
    }

    [Fact]
    public void What_carries_the_switches_follows_the_tester()
    {
        var root = new SceneObject("root");
        root.Add<CanvasGroup>();
        root.Add<Camera>();
        root.Add<UaGuiRootSwitch>();
        root.Add<UaCameraOrtoSize>();
        Frame();
        ((GuiImpl)Ua.Gui).IsGuiEnabled = false;
        var camera = (CameraImpl)Ua.Camera;
        camera.OrthographicSize = 30;
        Assert.Equal((0, 20), (root.Get<CanvasGroup>()!.Alpha, root.Get<Camera>()!.OrthographicSize));
        camera.IsUaOrthographicSize = true;
        Assert.Equal(30, root.Get<Camera>()!.OrthographicSize);
    }

    [Fact]
    public void A_wall_gets_its_colour_back()
    {
        int colorId = Shader.Property("_Color_2_t");
        var material = new Material(Assets.Load<Shader>("Shaders/Wall")!);
        material.Properties.Set(colorId, Color.White);
        var wall = new SceneObject("wall");
        wall.Add<MeshRenderer>().SharedMaterial = material;
        wall.Add<UaWallsColor>();
        var walls = ((ColorsImpl)Ua.Colors).ColorWalls;
        walls.IsCustomValueEnabled = true;
        Assert.Equal(Color.Black, material.Properties.GetColor(colorId));
        wall.IsActive = false;
        Assert.Equal(Color.White, material.Properties.GetColor(colorId));
    }

    [Fact]
    public void A_cross_follows_the_finger_while_it_presses()
    {
        using var content = new ContentFixture();
        content.Write("Prefabs/Ua/Ua_cross.yaml", "CanvasRect:\nsize: 90");
        content.Write(
            "Game.yaml",
            """
            GameManager: { gameRoot: ., guiRoot: Gui, gameCamera: Eye }
            UaTapPositionsPresenter:
            children:
              Eye: { at: [0, 0, -10], Camera: { orthographicSize: 960 } }
              Gui: { CanvasRect: , Canvas: { camera: Eye } }
            """
        );
        var gui = Assets.Load<GameManager>("Game")!.Copy().GuiRoot!.Transform;
        Pointer.Report(new Vector2(540, 1920), isHeld: true);
        Frame();
        Assert.Equal(1, gui.ChildCount);
        Assert.Equal(new Vector3(0, 960, 0), gui.Child(0).LocalPosition);
        Pointer.Report(new Vector2(540, 1920), isHeld: false);
        Frame();
        Assert.Equal(0, gui.ChildCount);
    }
}
