using System.Diagnostics;
using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Scenes;

namespace Playing;

/// <summary>The current failed, or the player went: the game is over, and what he was about to do is forgotten.</summary>
/// <param name="deadEnd">The place that he could not leave in any other way.</param>
internal sealed class Interruption(string? deadEnd = null) : Exception
{
    public string? DeadEnd { get; } = deadEnd;
}

/// <summary>
/// The computer on which the game is played: its clock is moved by hand, so hours take minutes, and it can be switched off at any moment.
/// What the game saves stays from one start to the next.
/// </summary>
internal sealed class Machine : TimeProvider, IDisposable
{
    /// <summary>A longer frame is felt.</summary>
    private const double FeltMilliseconds = 30;

    /// <summary>Where somebody looks on.</summary>
    private const int FramesPerPicture = 12;

    private readonly string folder = Path.Combine(Path.GetTempPath(), "skarnel-player", Path.GetRandomFileName());
    private readonly int seed;
    private readonly bool isSlow;
    private readonly GameWindow? window;
    private readonly Safe safe;
    private DateTimeOffset now = new(2026, 5, 4, 18, 0, 0, TimeSpan.Zero);
    private int frames;
    private volatile bool isDiskBroken;

    /// <param name="hasWindow">Somebody looks on: it is played as fast as it can be drawn.</param>
    /// <param name="isSlow">A minute takes a minute: what is read beside the game is there as early as for a player, and long frames are no fault of the haste.</param>
    public Machine(Diary diary, int seed, bool hasWindow, bool isSlow)
    {
        (Diary, this.seed, this.isSlow) = (diary, seed, isSlow);
        if (hasWindow)
        {
            GameWindow.Expect();
            window = GameWindow.Open("Skarnel");
            window.HearsMouse = false;
        }
        safe = new Safe(this);
        Directory.CreateDirectory(folder);
    }

    public Diary Diary { get; }

    public int Starts { get; private set; }

    /// <summary>Seconds that were played, whatever the calendar says.</summary>
    public double Played { get; private set; }

    /// <summary>Seconds of them in which something could be saved.</summary>
    public double Savable { get; private set; }

    /// <summary>When the next frame throws an <see cref="Interruption"/>, wherever the player is then.</summary>
    public double InterruptedAt { get; set; } = double.PositiveInfinity;

    /// <summary>How long a frame lasts: longer on a slow machine.</summary>
    public double FrameSeconds { get; init; } = 1 / 60.0;

    /// <summary>Where pictures are wanted.</summary>
    public Album? Album { get; init; }

    /// <summary>Nothing can be written meanwhile.</summary>
    public bool IsDiskBroken
    {
        get => isDiskBroken;
        set
        {
            // The game may be writing just now, and complains as soon as its draft is gone.
            isDiskBroken |= value;
            if (!value)
                Directory.Delete(Draft);
            while (value && !Directory.Exists(Draft))
                Try(() =>
                {
                    File.Delete(Draft);
                    Directory.CreateDirectory(Draft);
                });
            isDiskBroken = value;
        }
    }

    /// <summary>The game writes this file first.</summary>
    private string Draft => Path.Combine(folder, "preferences.json.new");

    public override DateTimeOffset GetUtcNow() => now;

    /// <summary>Starts the game, as the program does.</summary>
    public void Start()
    {
        Runtime.Reset();
        Folders.PersistentData = folder;
        Time.Calendar = this;
        Chance.Seed(seed + Starts++);
        Network.Pretended = true;
        Log.Output = TextWriter.Null;
        Log.Written += Diary.Hear;
        Diary.Write($"start {Starts}");
        Assets.LoadInBackground<SceneObject>("Scenes/Title").Result!.Copy();
        Diary.Listen(this);
    }

    /// <summary>Closes the window.</summary>
    public void Quit()
    {
        Diary.Write("quits");
        // The last to hear of it: whatever was still to be settled is settled by then.
        Application.Quitting += () => safe.Look(Belongings.Count());
        Application.End();
        Runtime.Reset();
        safe.Close(wasSaved: !IsDiskBroken);
    }

    /// <summary>The current fails: nothing that is not on the disk by now is there at the next start.</summary>
    public void Fail()
    {
        Diary.Write("the current fails");
        Dictionary<string, byte[]>? saved = null;
        while (saved is null)
            Try(() => saved = Directory.GetFiles(folder).ToDictionary(static file => file, File.ReadAllBytes));
        Runtime.Reset();
        foreach (string file in Directory.GetFiles(folder))
            File.Delete(file);
        foreach (var (file, bytes) in saved)
            File.WriteAllBytes(file, bytes);
        safe.Close(wasSaved: false);
    }

    /// <summary>The game may be writing just now: that takes a hundredth of a second, while this clock stands still.</summary>
    private static void Try(Action change)
    {
        try
        {
            change();
        }
        catch (IOException)
        {
            Thread.Sleep(1);
        }
    }

    /// <summary>The player does something else for a while, or sets the clock.</summary>
    public void Sleep(TimeSpan time) => now += time;

    public void Frame()
    {
        if (Played >= InterruptedAt)
        {
            InterruptedAt = double.PositiveInfinity;
            throw new Interruption();
        }
        if (!isSlow)
            Beside.CatchUp();
        now += TimeSpan.FromSeconds(FrameSeconds);
        Played += FrameSeconds;
        Savable += IsDiskBroken ? 0 : FrameSeconds;
        NativeHost.CatchUp();
        var clock = Stopwatch.StartNew();
        double start = WorkTime.Milliseconds;
        FrameLoop.Run(FrameSeconds);
        double milliseconds = WorkTime.Milliseconds - start;
        if (milliseconds > FeltMilliseconds && TitleScreen.Instance is null)
            Diary.NoteFrame(milliseconds);
        if (isSlow && FrameSeconds - clock.Elapsed.TotalSeconds is > 0 and var left)
            Thread.Sleep(TimeSpan.FromSeconds(left));
        if (++frames % FramesPerPicture == 0)
            window?.Draw();
        var belongings = Belongings.Count();
        safe.Look(belongings);
        Diary.Look(belongings);
        Album?.Look(Diary.Place);
    }

    public void Wait(double seconds)
    {
        for (double end = Played + seconds; Played < end;)
            Frame();
    }

    /// <param name="makesSense">False as soon as the rest of the steps has lost its object.</param>
    /// <exception cref="SceneFailure">What should happen did not.</exception>
    public void Play(IEnumerable<SceneStep> steps, Func<bool> makesSense)
    {
        var run = new SceneRun("player", steps);
        while (run.Step is not null)
        {
            Frame();
            if (!makesSense())
                return;
            run.Follow(FrameSeconds);
        }
    }

    /// <summary>Copies what the game has saved, so that somebody else can go on from here.</summary>
    public void Keep(string target) => Copy(folder, target);

    /// <summary>Goes on from what was kept.</summary>
    public void Take(string source)
    {
        safe.Forget();
        Copy(source, folder);
    }

    /// <summary>Takes it, and something happens to it.</summary>
    public void Take(string source, Vandal vandal)
    {
        Take(source);
        Diary.Write(vandal.Damage(Path.Combine(folder, "preferences.json")));
    }

    private static void Copy(string source, string target)
    {
        Directory.CreateDirectory(target);
        foreach (string file in Directory.GetFiles(source))
            File.Copy(file, Path.Combine(target, Path.GetFileName(file)), overwrite: true);
    }

    public void Dispose()
    {
        Runtime.Reset();
        window?.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
