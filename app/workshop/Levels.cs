using Quellan.Plans;

namespace App;

/// <summary>Plays segments in all ways and tells what is wrong with them.</summary>
internal static class Levels
{
    /// <param name="words">A part of the names that are wanted, and options.</param>
    /// <returns>0, or 1 where something is wrong.</returns>
    public static int Check(string[] words)
    {
        var options = new Arguments(words);
        options.MustBeAmong("--sheet", "--endings");
        var (sheet, endings) = (options.Get("--sheet", ""), options.Get("--endings", ""));
        if (!PlanFolder.HasLevels)
            return 1;
        string wanted = words is [var name, ..] && !name.StartsWith("--", StringComparison.Ordinal) ? name : "";
        var reports = new List<SegmentReport>();
        foreach (string path in PlanFolder.Paths.Where(path => path.Contains(wanted, StringComparison.Ordinal)))
        {
            var report = new SegmentReport(path);
            Tell(report);
            reports.Add(report);
        }
        // Whatever keeps levels from being played is told with every segment. A level that does not load has said so itself.
        int unloaded = 0;
        Log.Written += line => unloaded += line.Severity == Severity.Error ? 1 : 0;
        var broken = LevelRules.Find().ToList();
        foreach (string fault in broken)
            Console.WriteLine(fault);
        if (reports.Count == 0)
            Console.WriteLine($"No plan below content/Levels has '{wanted}' in its name.");
        int faults = unloaded + broken.Count + reports.Sum(static report => report.Faults.Count);
        var plans = reports.Select(static report => report.Plan).OfType<SegmentPlan>().ToList();
        Console.WriteLine($"{plans.Count} {(plans.Count == 1 ? "segment" : "segments")}, {faults} {(faults == 1 ? "fault" : "faults")}");
        if (sheet.Length > 0)
            ContactSheet.Save(sheet, reports.FindAll(static report => report.Plan is not null));
        if (endings.Length > 0)
            Endings.Tell(endings, reports.FindAll(static report => report.Plan is not null));
        return plans.Count > 0 && faults == 0 ? 0 : 1;
    }

    private static void Tell(SegmentReport report)
    {
        string way = report.Win is { } win ? string.Join(", ", win) : "cannot be won";
        string wrong = string.Join("; ", report.Losses.Select(static loss => $"{loss.Key} by {string.Join(", ", loss.Value)}"));
        string place = PlanFolder.IsPlayed(report.Path) ? "" : " (in no level)";
        Console.WriteLine($"{PlanFolder.NameOf(report.Path),-26}{way,-34} {report.Losses.Count} wrong{(wrong.Length > 0 ? ": " : "")}{wrong}{place}");
        foreach (string fault in report.Faults)
            Console.WriteLine($"    {fault}");
    }
}
