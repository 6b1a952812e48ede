using Modules.General;
using Modules.UiKit;

namespace Tests;

public sealed class RewardsPoolTest : EngineTest
{
    private const string StoredUnder = "prize_pool.saved_data";
    private const string Stored = """{"reserved":{"chest":"d"},"selected":{"AllHats":"d"},"received":["f"],"skipped":["a"],"loops":{"chest":0}}""";

    private readonly RewardsPool pool = NewPool();

    [Fact]
    public void A_reserved_reward_comes_again_until_it_is_received_or_skipped()
    {
        Assert.Equal("a", Draw("chest"));
        Assert.Equal("a", Draw("chest"));
        Assert.Equal("d", Draw("wheel"));
        Assert.Equal("f", Draw("chest", skipReserved: true));
        pool.MarkAsReceived("f");
        // Nothing else is left for the chest, so what was declined comes back.
        Assert.Equal("a", Draw("chest"));
        pool.MarkAsReceived("a");
        pool.MarkAsReceived("d");
        Assert.Null(Draw("chest"));
        Assert.False(pool.HasRewardFor("wheel", "first"));
    }

    [Fact]
    public void Lists_take_turns()
    {
        string drawn = "";
        while (pool.GetNextReward("chest", ["first", "second", "third"], skipReserved: false, dontReserve: false) is { } reward)
        {
            drawn += reward.Id;
            pool.MarkAsReceived(reward.Id);
        }
        // From the one after the last to the end, and then back towards the start: "second" gives two in a row when "third" is empty.
        Assert.Equal("abcdegf", drawn);
    }

    [Theory]
    [InlineData(-9)]
    [InlineData(99)]
    public void A_turn_that_nobody_knows_is_the_first(int turn)
    {
        CustomPrefs.SetString(StoredUnder, $"{{\"loops\":{{\"chest\":{turn}}}}}");
        Assert.Equal("a", pool.GetNextReward("chest", ["first", "second"], skipReserved: false, dontReserve: false)?.Id);
    }

    [Fact]
    public void Several_metas_draw_from_one_list()
    {
        var drawn = pool.GetNextRewards(["first", "second"], dontReserve: true, ["one", "two", "three", "four"]);
        Assert.Equal(["a", "d", "f", null], drawn!.Select(static reward => reward?.Id));
        Assert.Equal("a", Draw("five"));
    }

    [Fact]
    public void What_the_player_has_is_stored_in_its_old_form()
    {
        pool.SetSelectedItem("AllHats", "d");
        pool.GetNextReward("chest", ["first"], skipReserved: false, dontReserve: false);
        pool.GetNextReward("chest", ["first"], skipReserved: true, dontReserve: false);
        pool.MarkAsReceived("f");
        Assert.Equal(Stored, CustomPrefs.GetString(StoredUnder));
    }

    [Fact]
    public void The_next_start_goes_on_from_there()
    {
        CustomPrefs.SetString(StoredUnder, Stored);
        Assert.Equal(("d", true, "d"), (pool.GetSelectedItem("AllHats"), pool.IsReceived("f"), Draw("chest")));
        Assert.Equal("a", Draw("wheel"));
    }

    [Fact]
    public void An_unknown_list_changes_nothing()
    {
        Draw("chest");
        var fault = Assert.Throws<KeyNotFoundException>(() => pool.GetNextReward("chest", "tenth", skipReserved: true, dontReserve: false));
        Assert.Equal("List tenth not found in prizes pool.", fault.Message);
        Assert.Equal("a", Draw("chest"));
    }

    private static RewardsPool NewPool() =>
        new()
        {
            Rewards = new Dictionary<string, List<RewardInfo>>
            {
                ["first"] = [new("-", IsActive: false), new("a"), new("d"), new("f")],
                ["second"] = [new("b"), new("e"), new("g")],
                ["third"] = [new("c")],
            },
        };

    private string? Draw(string meta, bool skipReserved = false) => pool.GetNextReward(meta, "first", skipReserved, dontReserve: false)?.Id;
}
