namespace Scenes;

/// <summary>Pictures of one size side by side, in one file.</summary>
public static class Mosaic
{
    public static void Save(string file, IReadOnlyList<ColorBytes[]> pictures, int width, int height, int mostInRow)
    {
        int across = Math.Min(pictures.Count, mostInRow);
        int rows = across == 0 ? 0 : (pictures.Count + across - 1) / across;
        var sheet = new ColorBytes[across * width * rows * height];
        for (int i = 0; i < pictures.Count; i++)
        {
            int corner = (i / across * height * across + i % across) * width;
            for (int y = 0; y < height; y++)
                pictures[i].AsSpan(y * width, width).CopyTo(sheet.AsSpan(corner + y * across * width));
        }
        PictureFile.Save(file, sheet, across * width, rows * height);
    }
}
