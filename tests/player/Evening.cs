using Kvor.Services;
using Quellan.Plans;

namespace Playing;

/// <summary>From the first start until all was seen that is wanted.</summary>
internal sealed class Evening(Machine machine, Random random)
{
    /// <summary>So many random actions in a row; then somebody with a plan must find out of wherever they have led.</summary>
    private const int ActionsInRow = 100;
    private const int StepsBetween = 40;

    /// <summary>Enough for a level, and most of what comes after it.</summary>
    private const int StepsWithDamage = 12;

    /// <summary>Seconds at most between two starts.</summary>
    private const double LongestRun = 40;

    public required int Levels { get; init; }

    public required int Restarts { get; init; }

    public required int RandomActions { get; init; }

    /// <summary>Whether he tries every wrong way first.</summary>
    public required bool IsCurious { get; init; }

    public void Play()
    {
        var mistakes = IsCurious ? FindMistakes() : [];
        machine.Start();
        var player = new Player(machine, mistakes);
        var monkey = new Monkey(machine, random.Next());
        int actions = 0;
        var deadEnds = new HashSet<string>();
        for (int steps = 0; machine.Starts <= Restarts || actions < RandomActions || ServicesHub.Instance.PlayerDataService.CurrentLevel <= Levels; steps++)
        {
            if (machine.Starts <= Restarts && double.IsPositiveInfinity(machine.InterruptedAt))
                machine.InterruptedAt = machine.Played + random.NextDouble() * LongestRun;
            try
            {
                if (actions < RandomActions && steps % StepsBetween == 0)
                {
                    machine.Diary.Write("anything");
                    for (int i = 0; i < ActionsInRow; i++, actions++)
                        monkey.Act();
                    monkey.Misbehave();
                }
                player.GoOn();
            }
            catch (Interruption interruption)
            {
                // Another start may help. Where it does not, he has seen enough.
                if (interruption.DeadEnd is { } place && !deadEnds.Add(place))
                    break;
                if (random.Next(2) == 0)
                    machine.Quit();
                else
                    machine.Fail();
                machine.Start();
            }
        }
        machine.Quit();
    }

    /// <summary>Again and again somebody goes on with the same progress, after something has happened to it.</summary>
    public void PlayDamaged(string progress, int times)
    {
        var vandal = new Vandal(random);
        for (int i = 0; i < times; i++)
        {
            machine.Take(progress, vandal);
            try
            {
                machine.Start();
                var player = new Player(machine, []);
                for (int steps = 0; steps < StepsWithDamage; steps++)
                    player.GoOn();
            }
            catch (Interruption)
            {
                // He has said why.
            }
            catch (Exception fault)
            {
                machine.Diary.Blame($"{fault}");
            }
            machine.Quit();
        }
    }

    private static Dictionary<string, Queue<string[]>> FindMistakes()
    {
        var mistakes = PlanFolder.Paths.Where(PlanFolder.IsPlayed).ToList().ToDictionary(static path => path, FindMistakes);
        Runtime.Reset();
        return mistakes;
    }

    private static Queue<string[]> FindMistakes(string path) =>
        new(new SegmentReport(path).Losses.Values.Select(static way => way.ConvertAll(static move => $"{move}").ToArray()));
}
