/*
 * Drives text field, dropdown, colour picker and slider and compares their values and events. Make
 * copies a template from Interface into the sheet, while the slider is built directly. Type and
 * Press feed keys and run frames, because the widgets react to input during a frame.
 */
namespace Tests;

/// <summary>Widgets that take more than a press: the kit's own templates, used as a player does.</summary>
public sealed class ChoosingTest : InterfaceTest
{
    [Fact]
    public void The_first_letter_replaces_what_stood_there()
    {
        var field = Make<TextField>("TextField");
        var heard = new List<string>();
        field.Ended += heard.Add;
        field.Text = "old";

        field.BeginEditing();
        // The first letter replaces "old". The keys then take the 2 and the 1 away, leaving "a",
        // and the 7 goes in front.
        Type("12a");
        Press(Key.Left, Key.Backspace, Key.Home, Key.Delete);
        Type("7");
        Press(Key.Enter);
        Assert.Equal("7a", field.Text);

        field.BeginEditing();
        Type("nonsense");
        Press(Key.Escape);
        field.BeginEditing();
        Press(Key.Delete);
        // A press elsewhere ends it, too.
        Pointer.Report(Vector2.Zero, isHeld: true);
        Frame();
        Type("lost");
        // Escape brings back "7a" and still reports the end. Delete as the first key empties the
        // field, and letters after the press elsewhere go nowhere.
        Assert.Equal(["7a", "7a", ""], heard);
    }

    [Fact]
    public void A_field_for_figures_takes_nothing_else()
    {
        var field = Make<TextField>("TextField");
        (field.Text, field.TakesFiguresOnly) = ("12", true);
        field.BeginEditing();
        // A refused letter must not wipe the old text, as an accepted first one would.
        Type("a");
        Assert.Equal("12", field.Text);
        Type("-1-2.5x");
        Press(Key.Home);
        Type("7-");
        // The second minus, the point and the x are refused. At the start, neither a 7 before the
        // minus nor another minus gets in.
        Assert.Equal("-125", field.Text);
    }

    [Fact]
    public void A_list_keeps_its_number_whatever_it_offers()
    {
        var list = Make<Dropdown>("Dropdown");
        var heard = new List<int>();
        // Records 100 if the event comes before Value has changed.
        list.Changed += number => heard.Add(number == list.Value ? number : 100);
        list.Options = ["X", "Y"];
        list.Value = 1;
        list.Value = 1;
        list.Value = -1;
        list.Options = ["Z"];
        list.Value = 0;
        // Setting the same number again and exchanging the options are both silent.
        Assert.Equal([1, -1, 0], heard);

        list.Open();
        Frame();
        Assert.True(list.IsOpen);
        Pointer.Report(Vector2.One, isHeld: true);
        Frame();
        Assert.False(list.IsOpen);
    }

    [Fact]
    public void A_grey_keeps_its_hue_and_the_alpha_its_colour()
    {
        var picker = Make<ColorPicker>("ColorPicker");
        var heard = new List<Color>();
        picker.Changed += heard.Add;
        picker.Color = new Color(0, 0, 1);
        picker.Color = new Color(0.5f, 0.5f, 0.5f);
        picker.Alpha = 0.25f;
        picker.Color = picker.Color;
        // Blue, grey and alpha count; setting the colour it already has does not.
        Assert.Equal(3, heard.Count);
        Assert.Equal(0.25f, picker.Color.A);
        // To the upper right corner of the field: the pure hue.
        var area = ((CanvasRect)picker.Transform).Area;
        // One unit inside the corner, so that the press still hits the area.
        var corner = picker.Transform.PointToWorld(new Vector3(area.Max - Vector2.One, 0));
        Pointer.Report(Screen.Size / 2 + new Vector2(corner.X, corner.Y), isHeld: true);
        Frame();
        // Grey has no hue of its own, so blue can return only if the picker remembered it.
        Assert.True(picker.Color is { B: > 0.98f, R: < 0.02f, A: 0.25f }, $"{picker.Color}");
    }

    [Theory]
    [InlineData("FF0000")]
    [InlineData("4CD964")]
    [InlineData("7C5CE6")]
    [InlineData("808080")]
    [InlineData("000000")]
    public void A_colour_survives_mixing(string text) => Assert.Equal(text, Hsv.From(Color.Parse(text)).ToColor().ToString()[1..]);

    [Fact]
    public void A_slider_keeps_between_its_ends()
    {
        var slider = New<Slider>(Sheet, default, new Vector2(100));
        (slider.Min, slider.Max, slider.WholeNumbers) = (10, 70, true);
        Assert.Equal(10, slider.Value);
        slider.Value = 33.4f;
        Assert.Equal(33, slider.Value);
        // Lowering the upper end pulls the value of 33 down with it.
        slider.Max = 20;
        Assert.Equal(20, slider.Value);
    }

    private T Make<T>(string template)
        where T : Component => Assets.Load<SceneObject>($"Interface/{template}")!.Copy(Sheet).GetBelow<T>()!;

    /// <summary>
    /// Reports the whole text before a single frame, so the field must take several letters at once
    /// and in order.
    /// </summary>
    private static void Type(string text)
    {
        foreach (char letter in text)
            Keys.ReportTyped(letter);
        Frame();
    }

    /// <summary>
    /// Gives each key a frame of its own, so that they act one after another.
    /// </summary>
    private static void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            Keys.Report(key);
            Frame();
        }
    }
}
