using Scenes;

namespace App;

/// <summary>
/// Pictures of a scene at one or several moments, side by side, the same every time: the scene runs on a manual clock,
/// and only these frames are drawn.
/// </summary>
internal static class Shot
{
    private const double Frame = 1 / 60.0;

    public static int Take(string name, string file, Arguments options)
    {
        options.MustBeAmong("--at", "--columns", "--size", "--quick");
        if (!Path.HasExtension(file))
            throw new WrongArgument($"'{file}' is no picture. A scene and what it takes are one word: \"{name} {file}\".");
        float[] moments = [.. options.Get("--at", "0").Split(',').SelectMany(Moments)];
        string[] size = options.Get("--size", "540x960").Split('x');
        var (width, height) = (Arguments.Count(size[0]), Arguments.Count(size[^1]));
        int columns = Arguments.Count(options.Get("--columns", $"{moments.Length}"));

        var scene = SceneCatalog.Start(name);
        var pictures = new List<ColorBytes[]>();
        GameWindow? window = null;
        int frame = 0;
        for (int i = 0; i < moments.Length; i++)
        {
            for (int frames = Math.Max(1, (int)Math.Round(moments[i] / Frame)); frame < frames; frame++)
            {
                Beside.CatchUp();
                scene.Frame(Frame);
            }
            window ??= GameWindow.Open("Skarnel", 64, 64, isHidden: true, fine: !options.Has("--quick"));
            // The scene's own hand is not to be led astray.
            window.HearsMouse = false;
            pictures.Add(window.Photograph(width, height));
        }
        Mosaic.Save(file, pictures, width, height, columns);
        window?.Dispose();
        return 0;
    }

    /// <summary>One moment, or a film: "3..8/0.1" is a picture each tenth of a second.</summary>
    private static IEnumerable<float> Moments(string text)
    {
        string[] ends = text.Split("..");
        if (ends is not [var first, var rest])
            return [Arguments.Number(text)];
        string[] last = rest.Split('/');
        var (start, end, step) = (Arguments.Number(first), Arguments.Number(last[0]), last.Length > 1 ? Arguments.Number(last[1]) : 1);
        if (end < start || step <= 0)
            throw new WrongArgument($"'{text}' are no moments: write 1..4/0.1.");
        return Enumerable.Range(0, (int)MathF.Round((end - start) / step) + 1).Select(i => start + i * step);
    }
}
