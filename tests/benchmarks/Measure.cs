using System.Globalization;
using Scenes;

namespace Benchmarks;

/// <summary>Measures the work of one core, and prints the figure beside its budget.</summary>
internal static class Measure
{
    private const int Rounds = 9;

    /// <summary>Nanoseconds of one call: the median of several rounds, after the compiler has had its time.</summary>
    public static double Nanoseconds(Action work, int calls) => Nanoseconds(calls, work)[0];

    /// <summary>The same for several pieces of work. They take turns, so that whatever else the machine does meets them alike.</summary>
    public static double[] Nanoseconds(int calls, params Action[] works)
    {
        var times = Array.ConvertAll(works, _ => new double[Rounds]);
        for (int round = -3; round < Rounds; round++)
        {
            for (int i = 0; i < works.Length; i++)
            {
                double start = WorkTime.Milliseconds;
                for (int call = 0; call < calls; call++)
                    works[i]();
                if (round >= 0)
                    times[i][round] = (WorkTime.Milliseconds - start) * 1e6 / calls;
            }
            if (round < 0)
                Thread.Sleep(150);
        }
        return Array.ConvertAll(
            times,
            rounds =>
            {
                Array.Sort(rounds);
                return rounds[Rounds / 2];
            }
        );
    }

    /// <summary>Bytes allocated by one call, once it is warm.</summary>
    public static double Bytes(Action work, int calls = 1000)
    {
        for (int call = 0; call < calls; call++)
            work();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int call = 0; call < calls; call++)
            work();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)calls;
    }

    public static void Print(string what, double measured, double budget, string unit)
    {
        string verdict = measured <= budget ? "" : "  over budget";
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"  {what,-44} {measured,10:0.###} {unit} of {budget:0.###}{verdict}"));
    }
}
