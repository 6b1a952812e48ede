using Quellan.Plans;
using Scenes;

namespace App;

/// <summary>
/// Plays segments to each of their ends, good and bad, in the game itself: how long the player waits for an answer and for his next move,
/// and one picture of each joke.
/// </summary>
internal static class Endings
{
    private const double Frame = 1 / 60.0;

    public static void Tell(string file, IReadOnlyList<SegmentReport> segments)
    {
        var pictures = new List<ColorBytes[]>();
        using var window = GameWindow.Open("Skarnel", 64, 64, isHidden: true);
        window.HearsMouse = false;
        Console.WriteLine("Seconds from the last touch to the outcome, and to the next move:");
        foreach (var segment in segments)
        {
            string name = PlanFolder.NameOf(segment.Path);
            if (segment.Win is { } win)
                pictures.Add(Play(window, name, "won", win));
            foreach (var (liquid, way) in segment.Losses)
                pictures.Add(Play(window, name, liquid, way));
        }
        ContactSheet.Save(file, pictures);
    }

    private static ColorBytes[] Play(GameWindow window, string name, string end, IEnumerable<Move> way)
    {
        string moves = string.Join(", ", way);
        var scene = SceneCatalog.Start($"ending {name}: {moves}");
        var (touched, decided, now) = (0.0, 0.0, 0.0);
        ColorBytes[]? picture = null;
        try
        {
            for (; scene.Step is { } step; now += Frame)
            {
                if (Engine.Pointer.IsHeld)
                    touched = now;
                if (step.Name == GameScenes.Joking && decided == 0)
                    decided = now;
                if (step.Name == GameScenes.Looking)
                    picture ??= ContactSheet.Photograph(window, name, end);
                scene.Frame(Frame);
            }
            Console.WriteLine($"{name,-26}{end,-8}{decided - touched,5:0.0}{now - touched,5:0.0}  {moves}");
        }
        catch (SceneFailure failure)
        {
            Console.WriteLine($"{name,-26}{end,-8}{failure.Message}");
        }
        return picture ?? ContactSheet.Photograph(window, name, end);
    }
}
