using Kvor.Services;
using Modules.UiKit;
using Scenes;

namespace Playing;

/// <summary>
/// Somebody who wants to see everything. Where several buttons can be pressed he takes the one that he has pressed least,
/// measured by how much it interests him. In a level he plays as its plan says.
/// </summary>
/// <param name="mistakes">By segment: the wrong ways that he tries first, to see what happens.</param>
internal sealed class Player(Machine machine, Dictionary<string, Queue<string[]>> mistakes)
{
    /// <summary>Whoever finds nothing to do for so long is stuck.</summary>
    private const double Patience = 20;

    /// <summary>From seeing a button to pressing it.</summary>
    private const double Reaction = 0.4;

    /// <summary>A longer wait is worth a line.</summary>
    private const double Bored = 3;

    /// <summary>Until the camera rests, and liquid has come to the ends of the hoses.</summary>
    private const double LookAtLevel = 2.5;

    /// <summary>So often he presses something before he gives a screen up.</summary>
    private const int MostPresses = 100;

    private const double FilmSeconds = 5.4;
    private const int ImpatientFilm = 7;

    /// <summary>How often he wants a thing, beside 1 for all others.</summary>
    private static readonly Dictionary<string, double> interest = new()
    {
        ["Main: PLAY"] = 6,
        // He would rather win than skip.
        ["Ingame: SKIP"] = 0.1,
        ["Collections: Thing"] = 3,
        ["Collections: Button"] = 3,
    };

    private readonly Dictionary<string, int> pressed = [];
    private LevelSegmentBase? played;

    /// <summary>In which he has pressed the way out already.</summary>
    private LevelSegmentBase? gaveUp;
    private int films;
    private string screen = "";
    private int presses;

    /// <summary>Until the next thing is done.</summary>
    public void GoOn()
    {
        if (Find() is { } offer)
            Press(offer);
        else if (IsSegmentNew())
            SolveSegment();
        else
            BeginAnew();
    }

    /// <summary>Waits until there is something to press, or a segment to solve.</summary>
    private Offer? Find()
    {
        for (double since = machine.Played; machine.Played - since < Patience; machine.Wait(0.1))
        {
            if (IsSegmentNew())
                return null;
            var offers = Offer.FindAll().FindAll(static one => !one.GivesUp);
            if (offers.Count == 0)
                continue;
            if (machine.Played - since > Bored)
                machine.Diary.Write($"waited {machine.Played - since:0.0} s");
            // Films stand over everything, and have one way out.
            return offers.Find(static one => one is { IsInFilm: true, Name: "Close" }) ?? offers.MinBy(Weariness);
        }
        return null;
    }

    private bool IsSegmentNew() => Solver.Segment is { } segment && segment != played && TitleScreen.Instance is null;

    private double Weariness(Offer offer) => (pressed.GetValueOrDefault($"{offer}") + 1) / interest.GetValueOrDefault($"{offer}", 1);

    private void Press(Offer offer)
    {
        // He looks on until it has run down. Now and then he has no patience, and gets nothing.
        if (offer.IsInFilm && ++films % ImpatientFilm != 0)
            machine.Wait(FilmSeconds);
        machine.Wait(Reaction);
        machine.Album?.NotePress(offer.Button.GetAbove<Dialog>()?.GetBelow<Label>()?.Text ?? (offer.IsInFilm ? "film" : machine.Diary.Place));
        CountPress();
        machine.Diary.Write($"presses {offer}");
        pressed[$"{offer}"] = pressed.GetValueOrDefault($"{offer}") + 1;
        if (offer.Button.Exists())
            Hand.Click(offer.Button);
        machine.Wait(Reaction);
    }

    /// <summary>Popups come and go, and each press may do something: he is stuck all the same where the screen stays.</summary>
    private void CountPress()
    {
        string now = machine.Diary.Place.Split(" + ")[0];
        presses = now == screen ? presses + 1 : 1;
        screen = now;
        if (presses <= MostPresses)
            return;
        presses = 0;
        machine.Diary.Blame($"in {MostPresses} presses he could not leave {screen}");
        throw new Interruption(screen);
    }

    private void SolveSegment()
    {
        played = Solver.Segment;
        if (machine.Album is { } album)
        {
            machine.Wait(LookAtLevel);
            album.Keep($"level {ServicesHub.Instance.PlayerDataService.CurrentLevel}");
        }
        try
        {
            string[]? wrong = null;
            if (mistakes.GetValueOrDefault(Solver.PlanPath)?.TryDequeue(out wrong) == true)
                machine.Diary.Write($"tries: {string.Join(", ", wrong!)}");
            machine.Play(wrong is null ? Solver.SolveSeen() : Solver.PlaySeen(wrong), () => Solver.Segment == played);
        }
        catch (SceneFailure failure)
        {
            machine.Diary.Write(failure.Message);
        }
    }

    /// <summary>The way out of everything that is spoiled. Without one he is stuck.</summary>
    private void BeginAnew()
    {
        if (Offer.FindAll().Find(static one => one.GivesUp) is { } way)
        {
            if (gaveUp is not null && gaveUp == played)
                machine.Diary.Blame($"{way} does nothing");
            gaveUp = played;
            machine.Diary.Write($"nothing goes on: he presses {way}");
            Hand.Click(way.Button);
            machine.Wait(1);
            return;
        }
        machine.Diary.Blame($"there is nothing to do in {machine.Diary.Place}");
        throw new Interruption(machine.Diary.Place);
    }
}
