/*
 * Checks how a CanvasRect turns anchors, offsets, pivot and parent size into a place, and back
 * again. Each test hangs rectangles in a sheet of 1000 by 2000 whose centre is the origin, so its
 * edges lie at 500 and 1000 either way. Position is measured in the world, AnchoredPosition from
 * the anchors.
 */
namespace Tests;

public sealed class CanvasRectTest : IDisposable
{
    private readonly CanvasRect sheet = CanvasRect.New("sheet");

    public CanvasRectTest() => sheet.Size = new Vector2(1000, 2000);

    public void Dispose() => Runtime.Reset();

    [Fact]
    public void It_keeps_its_distance_to_the_anchors_when_the_parent_changes()
    {
        var badge = CanvasRect.New("badge", sheet);
        badge.SetAnchors(Vector2.One, Vector2.One);
        badge.AnchoredPosition = new Vector2(-96, -94);
        // The upper right corner is (500, 1000); less 96 and 94 that gives (404, 906).
        Assert.Equal(new Vector3(404, 906, 0), badge.Position);

        sheet.Size = new Vector2(600, 800);
        Assert.Equal(new Vector3(204, 306, 0), badge.Position);

        // The pivot is the origin of the children's space: seen from it, the corner has moved.
        sheet.Pivot = Vector2.Zero;
        // With the pivot at the lower left, the corner of the 600 by 800 sheet lies at (600, 800).
        Assert.Equal(new Vector3(504, 706, 0), badge.Position);
        Assert.Equal(new Vector2(-96, -94), badge.AnchoredPosition);
    }

    [Fact]
    public void Between_anchors_that_lie_apart_it_stretches()
    {
        var bar = CanvasRect.New("bar", sheet);
        bar.SetAnchors(new Vector2(0, 0.5f), new Vector2(1, 0.5f));
        bar.SetOffsets(new Vector2(50, -20), new Vector2(-150, 60));
        var tick = CanvasRect.New("tick", bar);
        tick.SetAnchors(new Vector2(1, 0.5f), new Vector2(1, 0.5f));

        // The left edge is moved in by 50 and the right by 150, leaving 800 of 1000; the height
        // runs from -20 to 60.
        Assert.Equal(new Vector2(800, 80), bar.Size);
        Assert.Equal(new Vector3(-50, 20, 0), bar.Position);

        sheet.Width = 500;
        Assert.Equal(new Vector2(300, 80), bar.Size);
        Assert.Equal(new Vector3(100, 20, 0), tick.Position);

        bar.Width = 400;
        // The width grows from 300 to 400 around the centre pivot, so each side moves out by 50.
        Assert.Equal((new Vector2(0, -20), new Vector2(-100, 60)), (bar.OffsetMin, bar.OffsetMax));
        bar.OffsetMax = new Vector2(0, 60);
        Assert.Equal((new Vector2(0, -20), 500f), (bar.OffsetMin, bar.Width));
    }

    [Fact]
    public void Whoever_moves_the_object_moves_the_rectangle()
    {
        var label = CanvasRect.New("label", sheet);
        label.SetAnchors(Vector2.Zero, Vector2.Zero);
        label.Position = new Vector3(0, 0, 5);
        // The anchor is the lower left corner at (-500, -1000), so the origin is (500, 1000) away
        // from it.
        Assert.Equal(new Vector2(500, 1000), label.AnchoredPosition);

        label.AnchoredPosition = new Vector2(10.1f, 20.3f);
        // Compared exactly: the value must come back as set, without rounding from a detour over
        // the position.
        Assert.Equal(new Vector2(10.1f, 20.3f), label.AnchoredPosition);
        Assert.Equal(5, label.Position.Z);
    }

    [Fact]
    public void Under_another_parent_it_stays_where_it_is_seen_or_where_it_hangs()
    {
        var corner = CanvasRect.New("corner", sheet);
        corner.SetAnchors(Vector2.Zero, Vector2.Zero);
        corner.Size = new Vector2(200, 200);
        var thing = CanvasRect.New("thing", sheet);
        thing.SetAnchors(Vector2.One, Vector2.One);
        thing.AnchoredPosition = new Vector2(-10, -10);

        thing.SetParent(corner);
        Assert.Equal(new Vector3(490, 990, 0), thing.Position);
        // The corner's upper right lies at (-400, -900), from where (490, 990) is (890, 1890)
        // away.
        Assert.Equal(new Vector2(890, 1890), thing.AnchoredPosition);

        thing.SetParent(sheet);
        // Without keeping the world place, the distance to the anchors stays and the position
        // follows from the new parent.
        thing.SetParent(corner, keepWorldPlace: false);
        Assert.Equal(new Vector2(-10, -10), thing.AnchoredPosition);
        Assert.Equal(new Vector3(-410, -910, 0), thing.Position);
    }

    [Fact]
    public void A_copy_hangs_in_its_new_parent_as_the_original_does()
    {
        var panel = CanvasRect.New("panel", sheet);
        panel.SetAnchors(Vector2.Zero, Vector2.One);
        panel.SetOffsets(new Vector2(100, 100), new Vector2(-100, -100));
        CanvasRect.New("button", panel).SetAnchors(new Vector2(0.5f, 0), new Vector2(0.5f, 0));
        var small = CanvasRect.New("small", sheet);
        small.Size = new Vector2(400, 400);

        var copy = (CanvasRect)panel.Owner.Copy(small).Transform;

        // The margins of 100 are kept, so a parent of 400 leaves 200; the button hangs from the
        // lower edge, at -100.
        Assert.Equal(new Vector2(200, 200), copy.Size);
        Assert.Equal(new Vector3(0, -100, 0), copy.Child(0).Position);
    }
}
