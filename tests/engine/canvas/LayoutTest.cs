namespace Tests;

public sealed class LayoutTest : InterfaceTest
{
    [Fact]
    public void A_row_follows_its_children_and_its_padding()
    {
        var row = New<RowLayout>(Sheet, default, new Vector2(500, 100));
        (row.Spacing, row.Padding) = (10, new Padding(20, 0, 0, 0));
        var first = Box(row, 100);
        var second = Box(row, 60);
        Frame();
        Assert.Equal((-180, -90), (first.Position.X, second.Position.X));

        row.Padding = row.Padding with { Left = -100 };
        first.Width = 200;
        Frame();
        Assert.Equal((-250, -110), (first.Position.X, second.Position.X));

        first.Owner.IsActive = false;
        row.Rebuild();
        Assert.Equal(-320, second.Position.X);
    }

    [Fact]
    public void A_row_of_words_and_pictures_is_centred_as_one()
    {
        var row = New<RowLayout>(Sheet, default, new Vector2(500, 100));
        row.Alignment = TextAlignment.MiddleCenter;
        var sign = Box(row, 100);
        var word = New<Label>(row.Transform, default, new Vector2(10, 10));
        word.Text = "GO";
        Frame();

        var place = (CanvasRect)word.Transform;
        Assert.InRange(place.Width, 50, 80);
        Assert.Equal(sign.Position.X - 50, -(place.Position.X + place.Width / 2), 1e-3f);

        word.Text = "GO ON";
        Frame();
        Assert.InRange(place.Width, 110, 170);
    }

    [Fact]
    public void A_grid_grows_with_its_cells()
    {
        var grid = New<GridLayout>(Sheet, default, new Vector2(340, 10));
        (grid.Columns, grid.CellSize, grid.Spacing) = (3, new Vector2(100, 80), new Vector2(20, 10));
        (grid.FitsContent, grid.Padding) = (true, new Padding(0, 0, 5, 5));
        var cells = Enumerable.Range(0, 4).Select(_ => Box(grid, 1)).ToList();
        Box(grid, 7).Owner.Add<LayoutElement>().IsIgnored = true;
        Frame();

        Assert.Equal(180, ((CanvasRect)grid.Transform).Height);
        Assert.Equal(new Vector2(100, 80), cells[0].Size);
        Assert.Equal([(-120, 45), (0, 45), (120, 45), (-120, -45)], cells.Select(static cell => ((int)cell.Position.X, (int)cell.Position.Y)));
    }

    [Fact]
    public void An_interface_that_rests_costs_no_memory()
    {
        var grid = New<GridLayout>(Sheet, default, new Vector2(340, 300));
        for (int i = 0; i < 9; i++)
            New<Label>(Box(grid, 1), default, new Vector2(100)).Text = "PLAY";
        var row = New<RowLayout>(Sheet, default, new Vector2(340, 300));
        New<Label>(row.Transform, default, new Vector2(100)).Text = "PLAY";
        New<Image>(row.Transform, default, new Vector2(100)).Sprite = new Plate();

        Assert.Equal(
            0,
            BytesInHundred(static () =>
            {
                Frame();
                Drawing.Frame();
            })
        );
    }

    [Fact]
    public void A_part_that_fails_to_tell_its_size_ends_nothing_else()
    {
        Box(New<RowLayout>(Sheet, default, new Vector2(100)), 1).Owner.Add<Faulty>();
        var row = New<RowLayout>(Sheet, default, new Vector2(100));
        var cell = Box(row, 40);
        Frame();
        Assert.Equal(-30, cell.LocalPosition.X);
        Assert.Contains("a fault of the test", TakeErrors()[0]);
    }

    private sealed class Faulty : Component, ILayoutSize
    {
        public Vector2? PreferredSize => throw new InvalidOperationException("a fault of the test");
    }

    private static CanvasRect Box(Layout layout, float width) =>
        (CanvasRect)New<Image>(layout.Transform, default, new Vector2(width, 50)).Transform;
}
