using System.Globalization;
using Scenes;

namespace Playing;

/// <summary>
/// One picture of each screen, popup and level, in the order in which a new player meets them,
/// and how each leads to the next: a row of pictures from the press on, for every way that is gone for the first time.
/// </summary>
internal sealed class Album : IDisposable
{
    private const int Columns = 10;
    private const int InStrip = 16;

    /// <summary>Frames between two pictures of a strip: an eighth of a second.</summary>
    private const int StripFrames = 7;

    /// <summary>So often a place is left with a strip: by then all its ways were gone.</summary>
    private const int MostStrips = 8;

    /// <summary>Of a picture of the album.</summary>
    private const int StripPart = 3;

    private readonly GameWindow window = GameWindow.Open("Skarnel", 64, 64, isHidden: true);
    private readonly string folder;
    private readonly int width;
    private readonly int height;
    private readonly HashSet<string> seen = [];
    private readonly Dictionary<string, int> left = [];
    private readonly List<ColorBytes[]> pictures = [];
    private readonly List<ColorBytes[]> strips = [];
    private readonly List<ColorBytes[]> strip = [];
    private string from = "";
    private int frames = -1;

    /// <param name="size">Such as "540x960".</param>
    public Album(string folder, string size)
    {
        this.folder = folder;
        int[] sides = [.. size.Split('x').Select(static side => int.Parse(side, CultureInfo.InvariantCulture))];
        (width, height) = (sides[0], sides[1]);
        window.HearsMouse = false;
        Directory.CreateDirectory(folder);
    }

    public void Keep(string what)
    {
        if (!seen.Add(what))
            return;
        pictures.Add(window.Photograph(width, height));
        Mosaic.Save(Path.Combine(folder, $"{pictures.Count:00} {what}.png"), [pictures[^1]], width, height, Columns);
    }

    /// <summary>He has seen enough of what is there, and goes on.</summary>
    public void NotePress(string what)
    {
        Keep(what);
        left[what] = left.GetValueOrDefault(what) + 1;
        (from, frames) = (what, left[what] > MostStrips ? -1 : 0);
        strip.Clear();
    }

    /// <summary>After each frame of the game.</summary>
    /// <param name="place">Where the player is.</param>
    public void Look(string place)
    {
        if (frames < 0 || frames++ % StripFrames != 0)
            return;
        strip.Add(window.Photograph(width / StripPart, height / StripPart));
        if (strip.Count < InStrip)
            return;
        frames = -1;
        if (!seen.Add($"{from} -> {place}"))
            return;
        strips.AddRange(strip);
        Mosaic.Save(Path.Combine(folder, $"strip {strips.Count / InStrip:00} {from} to {place}.png"), strip, width / StripPart, height / StripPart, InStrip);
    }

    /// <summary>All on one sheet, and all strips on another. He may have pressed nothing.</summary>
    public void Save()
    {
        if (pictures.Count > 0)
            Mosaic.Save(Path.Combine(folder, "album.png"), pictures, width, height, Columns);
        if (strips.Count > 0)
            Mosaic.Save(Path.Combine(folder, "strips.png"), strips, width / StripPart, height / StripPart, InStrip);
    }

    public void Dispose() => window.Dispose();
}
