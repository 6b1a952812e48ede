using Modules.General;
using Modules.UiKit;

namespace Tests.Ui;

public sealed class PrizePoolTest : EngineTest
{
    private readonly PrizePoolManager pool = new();

    public PrizePoolTest() => pool.SetPoolFromAbTest(new() { ["A"] = ["x", "y"], ["B"] = ["z"] });

    [Fact]
    public void A_prize_is_taken_at_once_or_kept_for_its_meta()
    {
        Assert.Equal("xxy", Draw("chest") + Draw("chest") + Draw("wheel", isTaken: true));
        Assert.Equal("""{"reserved":{"chest":"x"},"received":["y"],"skipped":[],"loops":{}}""", CustomPrefs.GetString("prize_pool.saved_data"));
        // Declined, and nothing else is left: it comes back.
        Assert.Equal("x", pool.GetNextPrize("chest", "A", markAsReceived: true, skipReserved: true)?.Id);
        Assert.Null(Draw("chest"));
        Assert.Equal(["x", "y"], pool.GetReceivedRewards(["A", "B"]).Select(static prize => prize.Id));
        Assert.Contains("List C not", Assert.Throws<KeyNotFoundException>(() => pool.GetNextPrize("chest", "C", false, false)).Message, StringComparison.Ordinal);
    }

    [Fact]
    public void Lists_take_turns() =>
        Assert.Equal("xzy-", string.Concat(Enumerable.Range(0, 4).Select(_ => pool.GetNextPrize("chest", ["A", "B"], markAsReceived: true, skipReserved: false)?.Id ?? "-")));

    [Fact]
    public void The_queue_makes_it_known()
    {
        bool isStarted = false;
        InitializationQueue.Instance.AddService<PrizePoolManager>(pool).SetOnComplete(() => isStarted = true).Apply();
        Assert.True(isStarted);
        Assert.Same(pool, Services.GetService<IPrizePool<string, SimplePrizeInfo>>());
    }

    private string? Draw(string meta, bool isTaken = false) => pool.GetNextPrize(meta, "A", isTaken, skipReserved: false)?.Id;
}
