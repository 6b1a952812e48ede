using UaMenu.ColorSchemeEditor;
using UaMenu.V2;

namespace Tests.Kit;

/// <summary>Colours that testers mix while the scene shows them.</summary>
public sealed class ColorSchemesTest : EngineTest
{
    private static readonly int color = Shader.Property("_Color");

    private static Material Tiles => Assets.Load<Material>("Materials/BathroomTiles")!;

    [Fact]
    public void A_preset_colours_the_scene_and_the_authored_ones_stay()
    {
        var model = DevContent.Instance.AddWidget(new ColorSchemeModel())!;
        var view = model.widgetInstance!;
        DevContent.Instance.SetActive(true);
        var lists = new List<DropdownView>();
        view.GetBelow(lists);
        var authored = Tiles.Properties.GetColor(color);

        lists[1].GetBelow<Dropdown>()!.Value = 1;
        Assert.NotEqual(authored, Tiles.Properties.GetColor(color));
        var picker = view.GetBelow<ColorPicker>(evenInactive: true)!;
        picker.Color = Color.White;
        Assert.Equal(Color.White, Tiles.Properties.GetColor(color));
        Assert.Equal(0, ColorSchemeManager.Instance!.ColorSchemes[0].activePreset);

        DevContent.Instance.SaveData();
        picker.Color = Color.Black;
        DevContent.Instance.LoadData();
        Assert.Equal(Color.White, Tiles.Properties.GetColor(color));
        view.GetBelow<ColorView>()!.RevertColor();
        Assert.Equal(ColorSchemeManager.Instance.ColorSchemes[0].presets[1].GetColor("tiles.0"), Tiles.Properties.GetColor(color));
    }

    [Fact]
    public void Every_preset_has_a_colour_for_every_parameter()
    {
        var line = new Target { type = TargetTypes.LineRenderer };
        var paint = new Target
        {
            materialSet = new MaterialSet { adapters = [new MaterialAdapter { shaderParams = ["_Color", "_Other"] }, new MaterialAdapter { shaderParams = ["_A", "_B", "_C"] }] },
        };
        var scheme = new ColorScheme("test");
        scheme.AddPreset();
        scheme.AddTarget(line);
        scheme.AddTarget(paint);
        paint.materialSet.RecalculateDisplayParams(scheme, paint);
        Assert.Equal(5, scheme.presets[0].colors.Count);
        paint.materialSet.displayParams[1] = "Tint";
        Assert.Equal(["_Color", "Tint", "_C"], paint.ShaderParams);
        paint.materialSet.adapters.RemoveAt(1);
        paint.materialSet.RecalculateDisplayParams(scheme, paint);
        scheme.RemoveTarget(line);
        Assert.Equal(2, scheme.presets[0].colors.Count);
        Assert.Equal(($"{paint.id}.0", null), (paint.GetColorId("_Color"), paint.GetColorId("none")));
        Assert.Throws<ArgumentOutOfRangeException>(() => scheme.SetActivePreset(1));
    }

    [Fact]
    public void A_thing_may_have_any_name()
    {
        var wall = new Target { id = "wall.left", type = TargetTypes.SpriteRenderer };
        var scheme = new ColorScheme("test");
        scheme.AddPreset();
        scheme.AddTarget(wall);
        string heard = "";
        ColorSchemeManager.OnColorChanged += (_, target) => heard = target;
        scheme.SetColor(scheme.presets[0], wall, 0, Color.Black);
        Assert.Equal(wall.id, heard);
    }

    [Fact]
    public void The_older_menu_brings_back_the_colour_that_it_showed()
    {
        DevMenu.DevMenuManager.Initialize(new DevMenu.BaseDevContent().AddColorSchemeWidget(null));
        DevMenu.DevCanvas.Template.Instance.ShowDevMenuIfHidden();
        Frame();
        var view = DevMenu.DevCanvas.Template.Instance.GetBelow<ColorView>()!;
        var authored = Tiles.Properties.GetColor(color);
        view.GetBelow<ColorPicker>(evenInactive: true)!.Color = Color.Black;
        view.RevertColor();
        Assert.Equal(authored, Tiles.Properties.GetColor(color));
    }

    [Fact]
    public void The_older_menu_shows_a_scheme_that_nothing_can_colour()
    {
        ColorSchemeEditor.ColorSchemeStorage.Instance.Schemes.Insert(0, new ColorSchemeEditor.ColorScheme { Presets = [new ColorSchemeEditor.ColorSchemePreset(1)] });
        DevMenu.DevMenuManager.Initialize(new DevMenu.BaseDevContent().AddColorSchemeWidget(null));
        DevMenu.DevCanvas.Template.Instance.ShowDevMenuIfHidden();
        Frame();
    }

    [Fact]
    public void An_older_scheme_goes_back_to_the_first_colours()
    {
        var image = CanvasRect.New("image").Owner.Add<Image>();
        image.Color = Color.Parse("4CD964");
        var scheme = new ColorSchemeEditor.ColorScheme { SchemeType = ColorSchemeEditor.SchemeType.UiImage, target = image };
        foreach (string text in (string[])["FFF", "000"])
            scheme.Apply(new ColorSchemeEditor.ColorSchemePreset { Colors = [Color.Parse(text)] });
        Assert.Equal(Color.Black, image.Color);
        scheme.RevertChanges();
        Assert.Equal(Color.Parse("4CD964"), image.Color);
    }
}
