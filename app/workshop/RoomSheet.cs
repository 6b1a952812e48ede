using Scenes;

namespace App;

/// <summary>Every room, and how its people take every liquid: a row for each room, and first what it wants.</summary>
internal static class RoomSheet
{
    private const int Width = 360;
    private const int Height = 640;

    /// <summary>Rooms lie in the lower part of the picture.</summary>
    private const int Ceiling = Height * 59 / 100;
    private const double Frame = 1 / 60.0;

    /// <summary>By then the last picture of a reaction stands, and only breathes.</summary>
    private const double Moment = 1.8;

    private static readonly string[] rooms = ["bathroom", "kitchen", "barbecue", "petrol-station", "laboratory", "pig-farm", "robbery", "plank"];

    public static int Save(string file)
    {
        var pictures = new List<ColorBytes[]>();
        int inRow = 0;
        using var window = GameWindow.Open("Skarnel", 64, 64, isHidden: true);
        window.HearsMouse = false;
        foreach (string room in rooms)
        {
            var scene = SceneCatalog.Start(room);
            int before = pictures.Count;
            double since = 0;
            for (var step = scene.Step; scene.Step is not null; scene.Frame(Frame), since += Frame)
            {
                if (step != scene.Step)
                    (step, since) = (scene.Step, 0);
                if (step.Name == RoomScenes.Reacting && since <= Moment && since + Frame > Moment)
                    pictures.Add(window.Photograph(Width, Height)[(Ceiling * Width)..]);
            }
            inRow = Math.Max(inRow, pictures.Count - before);
        }
        Mosaic.Save(file, pictures, Width, Height - Ceiling, inRow);
        return 0;
    }
}
