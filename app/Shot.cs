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
        float[] moments = [.. options.Get("--at", "0").Split(',').Select(Arguments.Number)];
        string[] size = options.Get("--size", "540x960").Split('x');
        var (width, height) = ((int)Arguments.Number(size[0]), (int)Arguments.Number(size[^1]));

        var scene = SceneCatalog.Start(name);
        var strip = new ColorBytes[moments.Length * width * height];
        GameWindow? window = null;
        int frame = 0;
        for (int i = 0; i < moments.Length; i++)
        {
            for (int frames = Math.Max(1, (int)Math.Round(moments[i] / Frame)); frame < frames; frame++)
                scene.Frame(Frame);
            window ??= GameWindow.Open("Skarnel", 64, 64, isHidden: true, fine: !options.Has("--quick"));
            // The scene's own hand is not to be led astray.
            window.HearsMouse = false;
            var picture = window.Photograph(width, height);
            for (int y = 0; y < height; y++)
                picture.AsSpan(y * width, width).CopyTo(strip.AsSpan((y * moments.Length + i) * width));
        }
        PictureFile.Save(file, strip, moments.Length * width, height);
        window?.Dispose();
        return 0;
    }
}
