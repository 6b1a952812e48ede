using Quellan.Plans;
using Scenes;

namespace App;

/// <summary>All segments side by side, as players see them, with their names and one way to win.</summary>
internal static class ContactSheet
{
    private const int Width = 216;
    private const int Height = 384;
    private const int MostInRow = 10;

    /// <summary>By then liquid has come to the ends of the hoses.</summary>
    private const double Moment = 1.5;
    private const double Frame = 1 / 30.0;

    public static void Save(string file, IReadOnlyList<SegmentReport> segments)
    {
        int across = Math.Min(segments.Count, MostInRow);
        int rows = (segments.Count + across - 1) / across;
        var sheet = new ColorBytes[across * Width * rows * Height];
        using var window = GameWindow.Open("Skarnel", 64, 64, isHidden: true);
        for (int i = 0; i < segments.Count; i++)
        {
            var pixels = Photograph(window, segments[i]);
            int corner = i / across * Height * across * Width + i % across * Width;
            for (int y = 0; y < Height; y++)
                pixels.AsSpan(y * Width, Width).CopyTo(sheet.AsSpan(corner + y * across * Width));
        }
        PictureFile.Save(file, sheet, across * Width, rows * Height);
    }

    private static ColorBytes[] Photograph(GameWindow window, SegmentReport segment)
    {
        var scene = SceneCatalog.Start("segment " + PlanFolder.NameOf(segment.Path));
        Overlay.Add("words", canvas =>
        {
            Write(canvas, PlanFolder.NameOf(segment.Path), 890, 72);
            Write(canvas, string.Join(", ", segment.Plan!.Solution), 800, 60);
        });
        for (double passed = 0; passed < Moment; passed += Frame)
            scene.Frame(Frame);
        return window.Photograph(Width, Height);
    }

    private static void Write(CanvasRect canvas, string text, float height, float size)
    {
        var place = CanvasRect.New(text, canvas);
        place.AnchoredPosition = new Vector2(0, height);
        var label = place.Owner.Add<Label>();
        (label.Text, label.Size) = (text, size);
    }
}
