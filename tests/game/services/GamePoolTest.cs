using Kvor.Services;
using Modules.UiKit;

namespace Tests;

public sealed class GamePoolTest : EngineTest
{
    private readonly CustomRewardsPool pool = new()
    {
        Rewards = new Dictionary<string, List<RewardInfo>>
        {
            ["hats"] = [new("a"), new("b"), new("c")],
            ["pets"] = [new("x"), new("y")],
        },
    };

    [Fact]
    public void A_search_goes_on_where_the_last_one_stopped()
    {
        string looks = string.Concat(Enumerable.Range(0, 4).Select(_ => Draw("wheel", dontReserve: true)));
        Assert.Equal("abca", looks);
        // Reserved for the wheel, so nobody else gets it; declined, it makes way for the next.
        Assert.Equal("b", Draw("wheel"));
        Assert.Equal("a", Draw("shop"));
        Assert.Equal("c", Draw("wheel", skipReserved: true));
    }

    [Fact]
    public void The_room_of_chests_and_the_single_chest_are_one()
    {
        Assert.Equal("a", Draw("single_chest"));
        Assert.Equal("a", Draw("chest_room"));
        Assert.Equal("b", Draw("chest_room", skipReserved: true));
        Assert.Equal("b", Draw("single_chest"));
    }

    [Fact]
    public void A_screen_that_closes_gives_back_what_it_drew()
    {
        string[] lists = ["hats", "pets"];
        Assert.Equal("a", pool.GetNextReward("wheel", lists, skipReserved: false, dontReserve: false)?.Id);
        pool.ClearCachedRewards();
        Assert.Equal("a", Draw("shop"));
        // What somebody reserved without such a request stays reserved.
        pool.ClearCachedRewards();
        Assert.Equal("b", Draw("wheel"));
    }

    [Fact]
    public void What_is_declined_comes_back_when_the_rest_is_gone()
    {
        Draw("wheel");
        Assert.Equal("b", Draw("wheel", skipReserved: true));
        pool.MarkAsReceived("b");
        pool.MarkAsReceived("c");
        Assert.Equal("a", Draw("wheel"));
        pool.MarkAsReceived("a");
        Assert.Null(Draw("wheel"));
    }

    private string? Draw(string meta, bool skipReserved = false, bool dontReserve = false) =>
        pool.GetNextReward(meta, "hats", skipReserved, dontReserve)?.Id;
}
