using Scenes;

namespace Benchmarks;

/// <summary>Segments are copied while the player watches, and content is read while he waits.</summary>
internal static class ContentBenchmark
{
    private const int Objects = 300;

    public static void Run()
    {
        // Half of the first time is the compiler's. Nobody waits for all of it, but who checks content; what a player waits for, "play" tells.
        LoadEverything("for the first time", 5000);
        Assets.Reset();
        LoadEverything("once more", 3000);
        var template = MakeTemplate();
        var parent = new SceneObject("parent").Transform;
        double copying = Measure.Nanoseconds(() => template.Copy(parent), 1);
        Measure.Print($"copy of a template with {Objects} objects", copying / 1e6, 2, "ms");
        Runtime.Reset();
    }

    private static void LoadEverything(string when, double budget)
    {
        double start = WorkTime.Milliseconds;
        var slowest = new List<(double Milliseconds, string File)>();
        foreach (var file in ContentFolder.Files)
        {
            double before = WorkTime.Milliseconds;
            Assets.Check(file);
            slowest.Add((WorkTime.Milliseconds - before, file.ToString()));
        }
        double all = WorkTime.Milliseconds - start;
        Measure.Print($"all {slowest.Count} content files {when}", all, budget, "ms");
        foreach (var (milliseconds, file) in slowest.OrderByDescending(static one => one.Milliseconds).Take(12))
            Console.WriteLine($"      {milliseconds,6:0.0} ms  {file}");
    }

    private static SceneObject MakeTemplate()
    {
        var root = new SceneObject("root", new Transform(), null, isTemplate: true);
        for (int i = 1; i < Objects; i++)
        {
            var part = new SceneObject($"part {i}", i % 10 == 1 ? root.Transform : root.Transform.Child(root.Transform.ChildCount - 1));
            var piece = part.Add<Piece>();
            (piece.Next, piece.Points, piece.Length) = (part.Transform.Parent, [Vector2.One, Vector2.Zero], i);
        }
        return root;
    }

    private sealed class Piece : Component
    {
        [Authored] public Transform? Next;
        [Authored] public List<Vector2> Points = [];
        [Authored] public float Length;
        [Authored] public string Label = "";
        [Authored] public Color Color;
    }
}
