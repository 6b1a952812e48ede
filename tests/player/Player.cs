using Modules.UiKit;
using Scenes;

namespace Player;

/// <summary>
/// Somebody who wants to see everything. Where several buttons can be pressed he takes the one that he has pressed least,
/// measured by how much it interests him. In a level he plays as its plan says.
/// </summary>
internal sealed class Player(Machine machine)
{
    /// <summary>Whoever finds nothing to do for so long is stuck.</summary>
    private const double Patience = 40;

    /// <summary>From seeing a button to pressing it.</summary>
    private const double Reaction = 0.4;

    /// <summary>A longer wait is worth a line.</summary>
    private const double Bored = 3;

    /// <summary>How often he wants a thing, beside 1 for all others.</summary>
    private static readonly Dictionary<string, double> interest = new()
    {
        ["Main: PLAY"] = 20,
        ["Collections: Thing"] = 4,
    };

    private const double FilmSeconds = 5.4;
    private const int ImpatientFilm = 7;

    private readonly Dictionary<string, int> pressed = [];
    private int films;
    private LevelSegmentBase? played;

    public void Play(Func<bool> isEnough)
    {
        while (!isEnough())
        {
            if (Find() is { } offer)
                Press(offer);
            else if (IsSegmentNew())
                SolveSegment();
            else
                GetUnstuck();
        }
    }

    /// <summary>Waits until there is something to press, or a segment to solve.</summary>
    private Offer? Find()
    {
        for (double since = machine.Played; machine.Played - since < Patience; machine.Wait(0.1))
        {
            if (IsSegmentNew())
                return null;
            var offers = Offer.FindAll().FindAll(IsWanted);
            if (offers.Find(static one => one is { IsInFilm: true, Name: "Close" }) is { } end)
                return end;
            if (offers.Count == 0)
                continue;
            if (machine.Played - since > Bored)
                machine.Diary.Write($"waited {machine.Played - since:0.0} s");
            return offers.MinBy(Weariness);
        }
        return null;
    }

    private bool IsSegmentNew() => Solver.Segment is { } segment && segment != played && LoaderScreen.Instance is null;

    private double Weariness(Offer offer) => (pressed.GetValueOrDefault($"{offer}") + 1) / interest.GetValueOrDefault($"{offer}", 1);

    /// <summary>Nobody gives up a level that runs; and the title covers everything until it goes.</summary>
    private static bool IsWanted(Offer offer) => $"{offer}" is not ("Ingame: Restart" or "Ingame: Home");

    private void Press(Offer offer)
    {
        if (offer.IsInFilm)
            SeeFilm();
        machine.Wait(Reaction);
        machine.Diary.Write($"presses {offer}");
        pressed[$"{offer}"] = pressed.GetValueOrDefault($"{offer}") + 1;
        if (offer.Button.Exists())
            Hand.Click(offer.Button);
        machine.Wait(Reaction);
    }

    /// <summary>He looks on until it has run down, and closes it. Now and then he has no patience, and gets nothing.</summary>
    private void SeeFilm()
    {
        if (++films % ImpatientFilm != 0)
            machine.Wait(FilmSeconds);
    }

    private void SolveSegment()
    {
        played = Solver.Segment;
        try
        {
            machine.Play(Solver.SolveSeen());
        }
        catch (SceneFailure failure)
        {
            machine.Diary.Blame(failure.Message);
        }
    }

    private void GetUnstuck()
    {
        machine.Diary.Blame("there is nothing to do");
        machine.Quit();
        machine.Start();
    }
}
