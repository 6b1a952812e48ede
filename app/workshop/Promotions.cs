using System.Text.RegularExpressions;
using Modules.CrossPromo;
using Scenes;

namespace App;

/// <summary>
/// Makes what the catalogue of invented games names, from the stages of the same names below content/Scenes/Promotions: a film of all that happens there,
/// for "-window" only of the middle, for "-card" its best moment, and for "-page" a picture inside a page.
/// </summary>
internal static partial class Promotions
{
    // Pixels. They lie in the repository: what is seen for six seconds need not be fine.
    private const int FilmWidth = 288;
    private const int WindowWidth = 240;
    private const int PictureWidth = 540;

    private const float Seconds = 6;
    private const float PicturesPerSecond = 10;
    private const double BestMoment = 4.5;
    private const double PageMoment = 3.45;

    public static int Make()
    {
        string folder = Path.Combine(Folders.StreamedFiles, "Promotions");
        var catalogue = new AdSourcesConfiguration(File.ReadAllText(Path.Combine(folder, "catalogue.json")));
        var interstitials = catalogue.Interstitial!.CreateAdImpressionQueue().Queue!;
        var windows = catalogue.InGameVideo!.CreateAdImpressionQueue().Queue!;
        string[] names =
        [
            .. interstitials.SelectMany(static one => (string[])[one.VideoPortraitUrl, one.BannerPortraitUrl, one.PlayableAdPortraitUrl]),
            .. windows.Select(static one => one.VideoPortraitUrl),
        ];
        using var window = GameWindow.Open("Skarnel", 64, 64, isHidden: true);
        window.HearsMouse = false;
        foreach (string name in names.Where(static name => name.Length > 0).Distinct())
        {
            string file = Path.Combine(folder, name);
            Make(window, file, Path.GetFileNameWithoutExtension(name));
            Console.WriteLine($"{name,-24}{new FileInfo(file).Length / 1024,6} KB");
        }
        return 0;
    }

    private static void Make(GameWindow window, string file, string stage)
    {
        var scene = SceneCatalog.Start($"promotion-stage {stage}");
        if (stage.EndsWith("-window", StringComparison.Ordinal))
            Film.Save(file, Shoot(window, scene, WindowWidth).Select(static picture => Middle(picture, WindowWidth)), WindowWidth, WindowWidth, 1 / PicturesPerSecond);
        else if (stage.EndsWith("-card", StringComparison.Ordinal))
            PictureFile.Save(file, Photograph(window, scene, BestMoment, PictureWidth), PictureWidth, HeightOf(PictureWidth));
        else if (stage.EndsWith("-page", StringComparison.Ordinal))
            PutIntoPage(file, Middle(Photograph(window, scene, PageMoment, PictureWidth), PictureWidth));
        else
            Film.Save(file, Shoot(window, scene, FilmWidth), FilmWidth, HeightOf(FilmWidth), 1 / PicturesPerSecond);
    }

    private static void PutIntoPage(string page, ColorBytes[] pixels)
    {
        string picture = Path.ChangeExtension(page, ".jpg");
        PictureFile.Save(picture, pixels, PictureWidth, PictureWidth);
        File.WriteAllText(page, PicturePattern().Replace(File.ReadAllText(page), $"$1{Convert.ToBase64String(File.ReadAllBytes(picture))}$2"));
        File.Delete(picture);
    }

    private static IEnumerable<ColorBytes[]> Shoot(GameWindow window, SceneRun scene, int width) =>
        Enumerable.Range(0, (int)(Seconds * PicturesPerSecond)).Select(_ => Photograph(window, scene, 1 / PicturesPerSecond, width));

    private static ColorBytes[] Photograph(GameWindow window, SceneRun scene, double after, int width)
    {
        const double Frame = 1 / 60.0;
        for (double passed = 0; passed < after - Frame / 2; passed += Frame)
            scene.Frame(Frame);
        return window.Photograph(width, HeightOf(width));
    }

    private static int HeightOf(int width) => width * Screen.Height / Screen.Width;

    /// <summary>A square.</summary>
    private static ColorBytes[] Middle(ColorBytes[] picture, int width)
    {
        int above = (HeightOf(width) - width) / 2;
        return picture[(above * width)..((above + width) * width)];
    }

    [GeneratedRegex("""(src="data:image/jpeg;base64,)[^"]*(")""")]
    private static partial Regex PicturePattern();
}
