using Kvor.Gui;
using Kvor.Services;
using Modules.General;
using Quellan.Level;
using Quellan.Pipes;
using static Quellan.Level.LevelCollectible;

namespace Tests.Game;

public sealed class CollectiblesTest : HearingTest
{
    private readonly SceneObject segment = new("segment");
    private readonly LevelCollectiblesHandler handler;
    private int taken;

    public CollectiblesTest()
    {
        for (int i = 0; i < 5; i++)
            new SceneObject("coin", segment.Transform).Add<LevelCoin>();
        for (int i = 0; i < 3; i++)
            new SceneObject("key", segment.Transform).Add<LevelKey>();
        handler = new LevelCollectiblesHandler(segment, ServicesHub.Instance.GameEventService, ServicesHub.Instance.Sounds, ServicesHub.Instance.CurrencyService);
        OnCollect += _ => taken++;
        Frame();
        Frame(1.1);
    }

    private static ICurrencyService Purse => ServicesHub.Instance.CurrencyService;

    private static LevelEvents Events => ServicesHub.Instance.GameEventService.LevelEvents;

    [Fact]
    public void What_was_won_is_paid_with_the_level()
    {
        Purse.EarnKeys(1);
        Take(CollectibleType.Coin, 2);
        handler.Stash();
        Take(CollectibleType.Coin, 5);
        Take(CollectibleType.Key, 3);
        Events.FinishLevel(CommonEvents.LevelResult.Complete);
        // Five coins were there, each is taken once; and nobody holds more than three keys.
        Assert.Equal((25, 25, 3), (Purse.GetMoney(), LevelCollectiblesHandler.CollectedCoins, Purse.GetKeys()));
        Events.FinishLevel(CommonEvents.LevelResult.Complete);
        Assert.Equal(25, Purse.GetMoney());
    }

    [Fact]
    public void A_lost_segment_takes_all_and_a_restart_only_its_own()
    {
        Take(CollectibleType.Coin, 2);
        handler.Stash();
        Take(CollectibleType.Coin, 3);
        handler.ResetCollectibles();
        Take(CollectibleType.Coin, 5);
        Assert.Equal(2, Paid());

        Frame();
        Frame(1.1);
        Take(CollectibleType.Coin, 4);
        handler.Stash();
        handler.ResetCounts();
        Assert.Equal(0, Paid());
    }

    /// <summary>End and body alike.</summary>
    [Fact]
    public void A_hose_takes_coins_only_on_its_way_to_a_socket()
    {
        var hose = Assets.Load<CorrugatedHose>("Prefabs/Hoses/Hose")!.Copy();
        var head = hose.GetBelow<HoseMovementHandler>()!;
        var coins = handler.GetCollectiblesByType(CollectibleType.Coin).Cast<LevelCoin>().ToList();
        Frame();
        FlatCollider[] parts = [hose.GetBelow<EdgeCollider>()!, head.GetBelow<FlatCollider>()!];
        for (int i = 0; i < parts.Length; i++)
        {
            head.CanCollectCoin = false;
            coins[i].TriggerEntered(parts[i]);
            Assert.Equal(i, taken);
            head.CanCollectCoin = true;
            coins[i].TriggerEntered(parts[i]);
            Assert.Equal(i + 1, taken);
        }
        // Whatever else comes by takes them, too, but for a coin that appears beside another.
        coins[2].TriggerEntered(coins[3].Owner.Add<CircleCollider>());
        Assert.Equal(2, taken);
        coins[2].TriggerEntered(new SceneObject("drop").Add<CircleCollider>());
        coins[3].ParticlesHit(null!, null!, []);
        Assert.Equal(4, taken);
    }

    [Fact]
    public void The_counter_shares_the_fate_of_the_segment_with_whatever_still_flies()
    {
        var counter = Assets.Load<SceneObject>("Prefabs/Gui/Level/Screen")!.GetBelow<InGameCoinsCounter>(evenInactive: true)!.Copy();
        counter.SetBaseValue(100);
        Assert.Equal("105", Fly(null));
        Assert.Equal("100", Fly(CommonEvents.LevelResult.Reload));
        Assert.Equal("105", Fly(CommonEvents.LevelResult.Complete));
        Events.FinishSubLevel(CommonEvents.LevelResult.Fail);
        Assert.Equal("105", counter.GetBelow<Label>()!.Text);

        string Fly(CommonEvents.LevelResult? endsMeanwhile)
        {
            Events.StartSubLevel();
            counter.Show();
            if (endsMeanwhile is { } result)
                Events.FinishSubLevel(result);
            counter.Earn();
            return counter.GetBelow<Label>()!.Text;
        }
    }

    [Fact]
    public void The_counter_promises_nothing_that_a_mistake_has_taken()
    {
        Purse.EarnMoney(100);
        var label = ShowScreen().GetBelow<InGameCoinsCounter>()!.GetBelow<Label>()!;
        Assert.Equal("110", Play(coins: 2, CommonEvents.LevelResult.Complete));
        Assert.Equal("100", Play(coins: 4, CommonEvents.LevelResult.Fail));
        Assert.Equal("105", Play(coins: 5, CommonEvents.LevelResult.Complete));
        Events.FinishLevel(CommonEvents.LevelResult.Complete);
        Assert.Equal(105, Purse.GetMoney());

        // So many are taken by then.
        string Play(int coins, CommonEvents.LevelResult result)
        {
            Events.StartSubLevel();
            Take(CollectibleType.Coin, coins);
            Frames(30, 0.1);
            if (result == CommonEvents.LevelResult.Complete)
                handler.Stash();
            else
                handler.ResetCounts();
            Events.FinishSubLevel(result);
            return label.Text;
        }
    }

    [Fact]
    public void Keys_fill_one_place_each_and_sound_like_keys()
    {
        Purse.EarnKeys(1);
        var places = new List<InGameKeyItem>();
        ShowScreen().GetBelow<InGameKeysCounter>()!.GetBelow(places);
        Assert.Equal([true, false, false], places.Select(static place => place.IsFilled));
        Hears("coin01", () => Take(CollectibleType.Coin, 1));
        Hears("key_get", () => Take(CollectibleType.Key, 1));
        Hears("coin02", () => Take(CollectibleType.Coin, 2));
        Frames(30, 0.1);
        Assert.Equal([true, true, false], places.Select(static place => place.IsFilled));
        // One more than there are places.
        Take(CollectibleType.Key, 3);
        Frames(30, 0.1);
        Assert.Equal([true, true, true], places.Select(static place => place.IsFilled));
    }

    private static InGameScreen ShowScreen()
    {
        var screen = Assets.Load<InGameScreen>("Prefabs/Gui/Level/Screen")!.Copy();
        ServicesHub.Instance.GameEventService.LevelEvents.ResetCollected();
        return screen;
    }

    private void Take(CollectibleType type, int count)
    {
        foreach (var item in handler.GetCollectiblesByType(type).Take(count))
            item.Collect();
    }

    private static int Paid()
    {
        int before = Purse.GetMoney();
        Events.FinishLevel(CommonEvents.LevelResult.Complete);
        return (Purse.GetMoney() - before) / 5;
    }
}
