using System.Globalization;
using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Scenes;

namespace Playing;

/// <summary>One line for each thing that happened, and at the end what can be read off all of them.</summary>
internal sealed class Diary(TextWriter output)
{
    private readonly Dictionary<string, double> secondsAt = [];
    private readonly SortedDictionary<string, int> coinsFrom = [];
    private readonly List<(double Milliseconds, string Where)> longFrames = [];
    private const double Hour = 3600;

    private readonly Lock gate = new();
    private readonly HashSet<string> seen = [];
    private readonly HashSet<string> all = [];
    private readonly Dictionary<string, int> outcomes = [];
    private Machine? machine;
    private double lastLook;
    private Belongings held;
    private double nextHour = Hour;

    /// <summary>The screen and the popups that are seen.</summary>
    public string Place { get; private set; } = "";

    /// <summary>Errors and dead ends.</summary>
    public List<string> Faults { get; } = [];

    private static ServicesHub Hub => ServicesHub.Instance;

    public void Write(string text)
    {
        var time = TimeSpan.FromSeconds(machine?.Played ?? 0);
        // The log speaks from any thread.
        lock (gate)
            output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{(int)time.TotalHours}:{time:mm\\:ss\\.f}  {text}"));
    }

    public void Blame(string text)
    {
        Faults.Add(text);
        Write("!! " + text);
    }

    public void Hear(LogLine line)
    {
        if (line.Severity == Severity.Error && machine?.IsDiskBroken != true)
            Blame(line.Text);
        else if (line.Severity != Severity.Info)
            Write($"{line.Severity}: {line.Text} {line.Context}");
    }

    /// <summary>The game has started anew, and with it all who tell something.</summary>
    public void Listen(Machine machine)
    {
        this.machine = machine;
        (Place, lastLook) = ("", machine.Played);
        held = Belongings.Count();
        var events = Hub.GameEventService;
        events.CurrencyEvents.MoneyChanged += (now, old) =>
        {
            Write($"coins {now - old:+0;-0}: {now}");
            coinsFrom[Place] = coinsFrom.GetValueOrDefault(Place) + now - old;
        };
        events.ShopEvents.ItemUnlocked += item => Write($"gets {item.InventoryItem} {item.InventoryItem.AsEnum()}");
        events.LevelEvents.SubLevelStarted += () => Write($"segment {Hub.LevelService.ActiveLevel?.SegmentType}");
        events.LevelEvents.SubLevelFinished += NoteOutcome;
        events.LevelEvents.LevelStarted += () => Write($"level {Hub.PlayerDataService.CurrentLevel}: {Hub.LevelService.CurrentLevelType}");
        events.LevelEvents.LevelFinished += result => Write($"level ends: {result}");
    }

    /// <summary>After each frame: where is the player, and what does he hold?</summary>
    /// <param name="holds">What he has now.</param>
    public void Look(Belongings holds)
    {
        secondsAt[Place] = secondsAt.GetValueOrDefault(Place) + machine!.Played - lastLook;
        lastLook = machine.Played;
        if (UiManager.Instance is not { } ui)
            return;
        string screen = ui.ScreenManager.ActiveItem?.ItemType?.ScreenType ?? "no screen";
        string here = string.Join(" + ", [screen, .. ui.PopupManager.ActiveItems.Select(static popup => $"{popup.ItemType}")]);
        if (here != Place)
        {
            Place = here;
            Write($"[{here}]");
            seen.UnionWith(here.Split(" + "));
            all.UnionWith(ui.ScreenManager.ItemsTemplates.Keys);
            all.UnionWith(ui.PopupManager.ItemsTemplates.Keys);
        }
        if (holds with { Coins = 0, Level = 0 } != held with { Coins = 0, Level = 0 })
            Write($"{holds.Keys} keys, {holds.Stars} stars, {holds.Things} things to wear, {holds.Buildings} buildings");
        held = holds;
        if (machine.Played < nextHour)
            return;
        nextHour += Hour;
        Write($"memory: {Environment.WorkingSet >> 20} MB, {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB of them objects");
    }

    public void NoteFrame(double milliseconds)
    {
        longFrames.Add((milliseconds, Place));
        Write($"a frame of {milliseconds:0} ms");
    }

    /// <summary>Each room has a joke for each liquid: here one sees which come, and which come too often.</summary>
    private void NoteOutcome(CommonEvents.LevelResult result)
    {
        var segment = Hub.LevelService.ActiveLevel?.ActiveSegment;
        string outcome = $"{segment?.CurrentCacheInfo.levelSpecialType}: {result}, {(segment as LevelSegment)?.FinalLiquid}";
        outcomes[outcome] = outcomes.GetValueOrDefault(outcome) + 1;
        Write($"segment ends: {outcome}");
    }

    public void Sum()
    {
        output.WriteLine();
        foreach (var (where, seconds) in secondsAt.OrderByDescending(static one => one.Value))
            output.WriteLine($"{seconds,8:0} s  {coinsFrom.GetValueOrDefault(where),7:+0;-0;0} coins  {where}");
        output.WriteLine($"never seen: {string.Join(", ", all.Except(seen))}");
        output.WriteLine("how segments ended:");
        foreach (var (outcome, times) in outcomes.OrderBy(static one => one.Key))
            output.WriteLine($"{times,6} x {outcome}");
        output.WriteLine($"{longFrames.Count} frames were felt, the worst of {longFrames.Select(static one => one.Milliseconds).DefaultIfEmpty().Max():0} ms");
        output.WriteLine($"{Faults.Count} faults");
        foreach (var same in Faults.GroupBy(static fault => fault.Split('\n')[0]))
            output.WriteLine($"  {same.Count()} x {same.Key}");
    }
}
