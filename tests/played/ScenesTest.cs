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
    public void Every_step_comes_true_and_nothing_fails(string name)
    {
        var faults = new List<string>();
        var run = SceneCatalog.Start(name, Note);
        for (int i = 0; run.Step is not null; i++)
        {
            run.Frame(Frame);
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
