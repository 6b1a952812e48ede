namespace Tests.Storage;

public sealed class OnlyRunTest : EngineTest
{
    [Fact]
    public void The_second_run_on_the_same_folder_calls_the_first()
    {
        using var called = new ManualResetEventSlim();
        using (var first = OnlyRun.TryBegin(called.Set))
        {
            Assert.NotNull(first);
            Assert.Null(OnlyRun.TryBegin(static () => { }));
            Assert.True(called.Wait(5000));
            // Whoever is called by two at once has been called.
            using (new FileStream(Path.Combine(Folder, "playing.call"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None))
                Assert.Null(OnlyRun.TryBegin(static () => { }));
        }
        using var next = OnlyRun.TryBegin(static () => { });
        Assert.NotNull(next);
    }

    [Fact]
    public void Where_nothing_can_be_stored_everybody_plays()
    {
        File.WriteAllText(Folder, "a file where the folder should be");
        using var first = OnlyRun.TryBegin(static () => { });
        using var second = OnlyRun.TryBegin(static () => { });
        Assert.True(first is not null && second is not null);
        File.Delete(Folder);
    }
}
