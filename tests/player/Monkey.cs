using Quellan.Pipes;
using Scenes;
using Pointer = Engine.Pointer;

namespace Playing;

/// <summary>Somebody without a plan: he presses what he sees, pulls at anything, and turns away. The same seed does the same.</summary>
internal sealed class Monkey(Machine machine, int seed)
{
    private readonly Random random = new(seed);

    public void Act()
    {
        switch (random.Next(100))
        {
            case < 45:
                PressButton();
                break;
            case < 60:
                Pointer.Report(Anywhere(), true);
                machine.Wait(random.NextDouble() * 0.2);
                Pointer.Report(Anywhere(), false);
                break;
            case < 90:
                Pull();
                break;
            case < 93:
                Pointer.ReportWheel(random.Next(-3, 4));
                break;
            case < 95:
                Keys.Report((Key)random.Next(Enum.GetValues<Key>().Length));
                break;
            case < 97:
                Application.ReportFocus(random.Next(2) == 0);
                break;
            default:
                machine.Wait(random.NextDouble() * 4);
                break;
        }
        machine.Wait(random.NextDouble() * 0.4);
    }

    /// <summary>The world around the game: its clock jumps, its line goes, its disk is full.</summary>
    public void Misbehave()
    {
        switch (random.Next(3))
        {
            case 0:
                double days = random.NextDouble() * 6 - 2;
                machine.Diary.Write($"the clock jumps by {days:0.0} days");
                machine.Sleep(TimeSpan.FromDays(days));
                break;
            case 1:
                Network.Pretended = Network.Pretended != true;
                machine.Diary.Write(Network.Pretended == true ? "the line is back" : "the line is dead");
                break;
            default:
                machine.IsDiskBroken = !machine.IsDiskBroken;
                machine.Diary.Write(machine.IsDiskBroken ? "the disk is full" : "the disk has room again");
                break;
        }
    }

    private void PressButton()
    {
        var offers = Offer.FindAll();
        if (offers.Count > 0)
            Hand.Click(offers[random.Next(offers.Count)].Button);
    }

    /// <summary>In a level he pulls at what can be pulled: at air he would never win.</summary>
    private void Pull()
    {
        var things = new List<HoseMovementHandler>();
        if (Solver.Segment is { } segment)
            segment.GetBelow(things);
        var from = things.Count > 0 ? Solver.Seen(things[random.Next(things.Count)]) : Anywhere();
        var to = Anywhere();
        int moves = random.Next(2, 20);
        for (int i = 0; i <= moves; i++)
        {
            Pointer.Report(Vector2.Lerp(from, to, i / (float)moves), true);
            machine.Frame();
        }
        Pointer.Report(to, false);
    }

    private Vector2 Anywhere() => new(random.Next(Screen.Width), random.Next(Screen.Height));
}
