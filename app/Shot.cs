using Scenes;

namespace App;

/// <summary>A picture of a scene at a moment, the same every time: the scene runs on a manual clock, and only the last frame is drawn.</summary>
internal static class Shot
{
    private const double Frame = 1 / 60.0;

    public static int Take(string name, string file, Arguments options)
    {
        float at = Arguments.Number(options.Get("--at", "0"));
        string[] size = options.Get("--size", "540x960").Split('x');
        var (width, height) = ((int)Arguments.Number(size[0]), (int)Arguments.Number(size[^1]));

        var scene = SceneCatalog.Start(name);
        int frames = Math.Max(1, (int)Math.Round(at / Frame));
        for (int i = 0; i < frames; i++)
            scene.Frame(Frame);

        using var window = GameWindow.Open("Skarnel", 64, 64, isHidden: true, fine: !options.Has("--quick"));
        PictureFile.Save(file, window.Photograph(width, height), width, height);
        return 0;
    }
}
