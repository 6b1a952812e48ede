using Scenes;

namespace Tests;

/// <summary>Plays every scene without a window, faster than it is seen.</summary>
public sealed class ScenesTest : IDisposable
{
    private const double Frame = 1 / 60.0;
    private const int MostFrames = 60 * 120;

    public static TheoryData<string> Names => [.. SceneCatalog.Names];

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_step_comes_true_and_nothing_fails(string name) => Play(name, Frame);

    /// <summary>A wheel there parts and joins pipes within one long frame, and coins fly farther in it than a cart is long.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    public void A_slow_machine_wins_as_well(double frame) => Play("solve Dungeon2/points-man", frame);

    private static void Play(string name, double frame)
    {
        var faults = new List<string>();
        var run = SceneCatalog.Start(name, Note);
        for (int i = 0; run.Step is not null; i++)
        {
            Beside.CatchUp();
            run.Frame(frame);
            Assert.True(i < MostFrames, $"'{name}' does not end: it still waits for \"{run.Step?.Name}\".");
        }
        Assert.Empty(faults);

        void Note(LogLine line)
        {
            if (line.Severity == Severity.Error)
                faults.Add(line.Text);
        }
    }

    public void Dispose() => Runtime.Reset();
}
