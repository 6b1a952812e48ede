using Kvor.Services;
using Kvor.Tuning;
using Quellan.Data;
using Quellan.Pipes;
using Tests.Game.Levels;
using Kind = ThemeInfluencedObject.ThemeInfluencedObjectType;

namespace Tests.Game;

public sealed class ThemesTest : EngineTest
{
    private static readonly int shadowColor = Shader.Property("_OutlineColor");
    private static readonly int pipeRange = Shader.Property("_OutlineRange");
    private static readonly int hoseRange = Shader.Property("_ShadowRange");

    private static ThemesData Themes => DataHub.Instance.ThemesData;

    [Theory]
    [InlineData(0, ThemeType.First, ThemeType.Second)]
    [InlineData(17, ThemeType.Eighteenth, ThemeType.First)]
    [InlineData(20, ThemeType.Third, ThemeType.Fourth)]
    [InlineData(-7, ThemeType.First, ThemeType.First)]
    public void Themes_follow_one_another_for_ever(int passed, ThemeType current, ThemeType next)
    {
        Assert.Equal((current, next), (Themes.GetCurrentThemeType(passed), Themes.GetNextThemeType(passed)));
    }

    [Fact]
    public void Every_theme_has_its_look_and_its_icon() =>
        Assert.All(Enum.GetValues<ThemeType>().Skip(1), static theme => Assert.True(Themes.GetThemeInfoByType(theme).Exists() && Themes.GetThemeIcon(theme).Exists()));

    [Theory]
    [InlineData(Kind.UniversalShadowItem, true, false)]
    [InlineData(Kind.PipeConnector, true, false)]
    [InlineData(Kind.Valve, true, false)]
    [InlineData(Kind.Floor, true, true)]
    [InlineData(Kind.WallBricks, false, false)]
    [InlineData(Kind.None, false, false)]
    public void Shadows_take_the_colour_of_the_theme(Kind kind, bool isTinted, bool isWithoutShadow)
    {
        var thing = Thing(kind);
        thing.UpdateTheme(ThemeType.Second);
        var block = Block(thing);
        Assert.Equal((isTinted, isWithoutShadow), (block.Has(shadowColor), block.Has(pipeRange)));
        if (isTinted)
            Assert.Equal(Themes.GetThemeInfoByType(ThemeType.Second)!.pipeShadowColor, block.GetColor(shadowColor));
    }

    [Fact]
    public void A_blinking_valve_is_painted_by_what_makes_it_blink()
    {
        var valve = Thing(Kind.Valve);
        var wheel = new SceneObject("wheel");
        var blinking = valve.Owner.Add<BlinkTweener>();
        blinking.Initialize(wheel);
        bool isPainted = false;
        blinking.OnMaterialSet += () => isPainted = true;
        valve.UpdateTheme(ThemeType.Second);
        Assert.True(isPainted);
        Assert.False(Block(valve).Has(shadowColor));
    }

    [Fact]
    public void A_theme_without_a_look_changes_nothing_and_is_told_once()
    {
        var wall = Thing(Kind.BackWall);
        wall.UpdateTheme(ThemeType.Third);
        wall.UpdateTheme(ThemeType.None);
        wall.UpdateTheme(ThemeType.None);
        Assert.Same(Themes.GetThemeInfoByType(ThemeType.Third)!.backMaterial, Painted(wall));
        Assert.Equal(["No theme asset found: None"], TakeErrors());
    }

    [Fact]
    public void What_is_seen_through_a_window_depends_on_the_theme()
    {
        var window = Assets.Load<SceneObject>("Prefabs/Rooms/Window")!.Copy();
        foreach (var (theme, view) in new[] { (ThemeType.Sixth, "Night"), (ThemeType.Sixteenth, "Sea"), (ThemeType.First, "Day") })
        {
            window.Get<ThemeInfluencedObject>()!.UpdateTheme(theme);
            Assert.Equal((1, view), (window.Transform.ChildCount, window.Transform.Child(0).Name));
        }
    }

    [Fact]
    public void An_entry_without_a_thing_leaves_the_place_empty()
    {
        using var content = new PlanFixture();
        content.Write("Place", "ThemeInfluencedObject: { type: ChangeableItem, changeableItemsByThemes: { [None]: Prefabs/Rooms/Windows/Day, [Sixth]: } }", kind: null);
        var place = Assets.Load<SceneObject>("Levels/Place")!.Copy();
        foreach (var (theme, count) in new[] { (ThemeType.First, 1), (ThemeType.Sixth, 0) })
        {
            place.Get<ThemeInfluencedObject>()!.UpdateTheme(theme);
            Assert.Equal(count, place.Transform.ChildCount);
        }
    }

    [Fact]
    public void Shadows_come_back_on_every_hose()
    {
        var colors = (ColorsImpl)ServicesHub.Instance.UaService.Colors;
        var shared = new Material(Assets.Load<Shader>("Shaders/Hose")!);
        var (first, second) = (Thing(Kind.Hose, shared), Thing(Kind.Hose, shared));
        var pipe = Thing(Kind.Pipe);
        Frame();
        colors.IsShadowsDisabled = true;
        Assert.Equal((0, 0), (shared.Properties.GetFloat(hoseRange), Block(pipe).GetFloat(pipeRange)));

        // The segment changes meanwhile: its hoses go, and new ones come.
        first.Owner.DestroyNow();
        second.Owner.DestroyNow();
        var late = Thing(Kind.Pipe);
        Thing(Kind.Hose, shared);
        Frame();
        Assert.Equal(0, Block(late).GetFloat(pipeRange));
        colors.IsShadowsDisabled = false;
        Assert.Equal((1, 1, 1), (shared.Properties.GetFloat(hoseRange), Block(pipe).GetFloat(pipeRange), Block(late).GetFloat(pipeRange)));
    }

    [Fact]
    public void A_testers_wall_colour_goes_as_it_came()
    {
        var colors = (ColorsImpl)ServicesHub.Instance.UaService.Colors;
        var wall = Thing(Kind.BackWall);
        wall.UpdateTheme(ThemeType.First);
        Frame();
        var own = Painted(wall);
        colors.ColorWalls.CustomColor = Color.Parse("FF0000");
        colors.ColorWalls.IsCustomValueEnabled = true;
        Assert.Equal(Color.Parse("FF0000"), Painted(wall).Properties.GetColor(Shader.Property("_Color_2_t")));
        colors.ColorWalls.IsCustomValueEnabled = false;
        Assert.Same(own, Painted(wall));
        Assert.False(own.Properties.Has(Shader.Property("_Color_2_t")));
    }

    /// <summary>Each segment takes its theme anew.</summary>
    [Fact]
    public void A_testers_colours_hold_over_the_next_segment_and_end_with_their_switches()
    {
        var (red, hoseColor) = (Color.Parse("FF0000"), Shader.Property("_Color1"));
        var colors = (ColorsImpl)ServicesHub.Instance.UaService.Colors;
        var (hose, wall, pipe) = (Thing(Kind.Hose), Thing(Kind.BackWall), Thing(Kind.Pipe));
        Frame();
        Take(ThemeType.First);
        var (ownHose, ownPipe) = (Painted(hose).Properties.GetColor(hoseColor), Block(pipe).GetColor(Shader.Property("_OutlineColor")));
        foreach (var combo in (ColorTumblerCombo[])[colors.HoseFirstColor, colors.ColorWalls, colors.ShadowColor])
            (combo.CustomColor, combo.IsCustomValueEnabled) = (red, true);
        Take(ThemeType.Second);
        Take(ThemeType.First);
        Assert.Equal(
            (red, red, red),
            (Painted(hose).Properties.GetColor(hoseColor), Painted(wall).Properties.GetColor(Shader.Property("_Color_2_t")), Block(pipe).GetColor(Shader.Property("_OutlineColor")))
        );
        colors.HoseFirstColor.IsCustomValueEnabled = colors.ShadowColor.IsCustomValueEnabled = false;
        Assert.Equal((ownHose, ownPipe), (Painted(hose).Properties.GetColor(hoseColor), Block(pipe).GetColor(Shader.Property("_OutlineColor"))));

        void Take(ThemeType theme)
        {
            foreach (var thing in (ThemeInfluencedObject[])[hose, wall, pipe])
                thing.UpdateTheme(theme);
        }
    }

    private static ThemeInfluencedObject Thing(Kind kind, Material? material = null)
    {
        var thing = new SceneObject($"{kind}");
        thing.Add<MeshRenderer>().SharedMaterial = material ?? new Material(Assets.Load<Shader>("Shaders/Toy")!);
        var themed = thing.Add<ThemeInfluencedObject>();
        themed.Type = kind;
        return themed;
    }

    private static Material Painted(ThemeInfluencedObject thing) => thing.Get<MeshRenderer>()!.SharedMaterial!;

    private static PropertySet Block(ThemeInfluencedObject thing)
    {
        var block = new PropertySet();
        thing.Get<MeshRenderer>()!.ReadBlock(block);
        return block;
    }
}
