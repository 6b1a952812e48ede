/*
 * Loads a popup from YAML and compares the edges of its children, measured from the popup's
 * centre, before and after it is resized.
 */
namespace Tests;

public sealed class CanvasRectContentTest : IDisposable
{
    private readonly ContentFixture content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void Rectangles_hang_where_they_are_written_in_whatever_order()
    {
        content.Write(
            "Popup.yaml",
            """
            CanvasRect:
            size: [600, 400]
            children:
              Close: { anchor: UpperRight, pivot: UpperRight, at: [-10, -20], size: [50, 60] }
              Back: { inside: 0 }
              Bar: { at: [0, 5], size: [500, 30], pivot: [0.5, 0], anchor: [[0, 0], [1, 0]] }
            """
        );
        var popup = Assets.Load<CanvasRect>("Popup")!.Copy();
        Assert.Empty(content.Lines);
        // The popup's upper right corner is (300, 200). The offset moves it to (290, 180), and the
        // pivot there lets 50 by 60 extend left and down.
        Assert.Equal("240..290 x 120..180", Edges(popup, 0));
        Assert.Equal("-300..300 x -200..200", Edges(popup, 1));
        Assert.Equal("-250..250 x -195..-165", Edges(popup, 2));

        popup.Size = new Vector2(800, 400);
        // The bar is anchored to both sides, so it gains the 200 that the popup gains.
        Assert.Equal("-350..350 x -195..-165", Edges(popup, 2));
    }

    private static string Edges(CanvasRect popup, int child)
    {
        var rect = (CanvasRect)popup.Child(child);
        var (low, high) = (rect.LocalPosition + new Vector3(rect.Area.Min, 0), rect.LocalPosition + new Vector3(rect.Area.Max, 0));
        return $"{low.X}..{high.X} x {low.Y}..{high.Y}";
    }
}
