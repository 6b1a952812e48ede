namespace Tests;

public sealed class TextTest : InterfaceTest
{
    private static readonly TextLayout layout = new();

    [Fact]
    public void Letters_move_together_as_the_typeface_says()
    {
        float apart = Width("A") + Width("V");
        Assert.Equal(apart - 0.09f, Width("AV"), 1e-4f);
        Assert.Equal(Width("AV") + 0.02f, Width("AV", air: 0.02f), 1e-4f);
        Assert.Equal(Width("2450"), Width("3086"), 1e-4f);
        // The same drawing serves both scripts.
        Assert.Equal(Width("HOME"), Width("НОМЕ"), 1e-4f);
    }

    [Theory]
    [InlineData("drag to connect", 4, "drag to|connect")]
    [InlineData("drag to connect", 3, "drag|to|connect")]
    [InlineData("drag\nto connect", 20, "drag|to connect")]
    [InlineData("unbreakable", 1, "unbreakable")]
    [InlineData("a\n\nb", 9, "a||b")]
    public void Lines_break_at_spaces(string text, float room, string expected)
    {
        layout.Set(CanvasDefaults.Typeface, text, room, 0);

        float[] widths = [.. layout.Widths];
        string[] lines = expected.Split('|');
        Assert.Equal(lines.Select(static line => Width(line)), widths, static (a, b) => Math.Abs(a - b) < 1e-4f);
    }

    [Fact]
    public void A_text_that_must_fit_is_set_smaller()
    {
        var label = New<Label>(Sheet, default, new Vector2(300, 100));
        (label.Text, label.Size, label.Shrinks) = ("DRAG TO CONNECT", 90, true);
        Assert.InRange(label.TextSize.X, 290, 301);

        label.Wraps = true;
        var broken = label.TextSize;
        Assert.True(broken.X <= 301 && broken.Y <= 101 && broken.Y > 60, $"{broken}");

        label.Text = "GO";
        Assert.Equal(Width("GO") * 90, label.TextSize.X, 1e-2f);

        // Between edges of a parent that is too small for them.
        ((CanvasRect)label.Transform).Width = -10;
        label.Wraps = false;
        Assert.Equal(0, label.TextSize.X);
    }

    [Fact]
    public void A_missing_letter_is_left_out_and_told_once()
    {
        int told = 0;
        Log.Written += line => told += line.Severity == Severity.Warning ? 1 : 0;

        Assert.Equal(Width("AB"), Width("A漢B漢"), 1e-4f);
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_field_knows_how_far_the_edge_is()
    {
        // Two squares that lie over each other are one shape: 0..1 by 0..0.5 em.
        var field = DistanceField.Draw(Outline.Read("M0 0H.6V.5H0zM.4 0H1V.5H.4z", 0.001f));

        Assert.Equal(0, Distance(0, 0.25f), 0.01f);
        Assert.Equal(-0.1f, Distance(1.1f, 0.25f), 0.01f);
        Assert.Equal(-0.1f, Distance(-0.06f, 0.58f), 0.01f);
        Assert.Equal(DistanceField.Inside, Distance(0.5f, 0.25f), 0.01f);
        Assert.Equal(-DistanceField.Outside, Distance(1.19f, -0.19f), 0.01f);

        float Distance(float x, float y)
        {
            int column = (int)MathF.Round(x * DistanceField.Density - field.Left - 0.5f);
            int row = (int)MathF.Round(y * DistanceField.Density - field.Top - 0.5f);
            return field.Values[row * field.Width + column] / 255f * (DistanceField.Inside + DistanceField.Outside) - DistanceField.Outside;
        }
    }

    [Fact]
    public void A_counter_keeps_its_texture()
    {
        var label = New<Label>(Sheet, default, new Vector2(300, 100));
        label.Text = "98";
        var texture = Drawn(label).Block!.GetTexture(Shader.Property("_MainTex"))!;
        int version = texture.Version;

        label.Text = "97";
        Assert.Same(texture, Drawn(label).Block!.GetTexture(Shader.Property("_MainTex")));
        Assert.NotEqual(version, texture.Version);

        label.Owner.DestroyNow();
        Assert.False(texture.Exists());
    }

    private static float Width(string text, float air = 0)
    {
        layout.Set(CanvasDefaults.Typeface, text, float.PositiveInfinity, air);
        return layout.Width;
    }
}
