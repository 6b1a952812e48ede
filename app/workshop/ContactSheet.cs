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
        using var window = GameWindow.Open("Skarnel", 64, 64, isHidden: true);
        Save(file, [.. segments.Select(segment => Photograph(window, segment))]);
    }

    /// <summary>Pictures that <see cref="Photograph(GameWindow, string[])"/> has taken.</summary>
    public static void Save(string file, IReadOnlyList<ColorBytes[]> pictures) => Mosaic.Save(file, pictures, Width, Height, MostInRow);

    /// <summary>What is seen now, with words over it.</summary>
    public static ColorBytes[] Photograph(GameWindow window, params string[] words)
    {
        Overlay.Add("words", canvas =>
        {
            for (int i = 0; i < words.Length; i++)
                Write(canvas, words[i], 890 - 80 * i, 66);
        });
        return window.Photograph(Width, Height);
    }

    private static ColorBytes[] Photograph(GameWindow window, SegmentReport segment)
    {
        var scene = SceneCatalog.Start("segment " + PlanFolder.NameOf(segment.Path));
        for (double passed = 0; passed < Moment; passed += Frame)
            scene.Frame(Frame);
        return Photograph(window, PlanFolder.NameOf(segment.Path), string.Join(", ", segment.Plan!.Solution));
    }

    private static void Write(CanvasRect canvas, string text, float height, float size)
    {
        var place = CanvasRect.New(text, canvas);
        place.AnchoredPosition = new Vector2(0, height);
        var label = place.Owner.Add<Label>();
        (label.Text, label.Size) = (text, size);
    }
}
