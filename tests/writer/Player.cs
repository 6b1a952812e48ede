using System.Globalization;
using Engine;
using Modules.General;

namespace Writer;

/// <summary>A player's data, as the game leaves it and finds it again.</summary>
internal static class Player
{
    public static void Play()
    {
        _ = new StatisticsManager { CurrentLevelNumber = 7, IsMusicEnabled = false };
        DataStateService.Instance.Set("app.runs", 3);
        CustomPrefs.SetDouble("share", 0.1);
        CustomPrefs.SetDateTime("since", new DateTime(2026, 5, 1, 12, 30, 0, DateTimeKind.Utc));
        CustomPrefs.SetObjectValue("hats", (string[])["red", "blue"]);
        Preferences.Save();
        Console.WriteLine("saved");
        Thread.Sleep(Timeout.Infinite);
    }

    public static void Tell()
    {
        var statistics = new StatisticsManager();
        Console.WriteLine($"level {statistics.CurrentLevelNumber}, music {statistics.IsMusicEnabled}");
        Console.WriteLine(CustomPrefs.GetDouble("share").ToString(CultureInfo.InvariantCulture));
        Console.WriteLine(CustomPrefs.GetDateTime("since").ToString("O", CultureInfo.InvariantCulture));
        Console.WriteLine(string.Join(' ', CustomPrefs.GetObjectValue<string[]>("hats") ?? []));
        Console.WriteLine($"run {DataStateService.Instance.Get<int>("app.runs")}");
    }
}
