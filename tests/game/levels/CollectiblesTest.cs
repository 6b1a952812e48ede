using Kvor.Gui;
using Kvor.Services;
using Modules.General;
using Quellan.Level;
using Quellan.Pipes;
using static Quellan.Level.LevelCollectible;

namespace Tests.Game;

public sealed class CollectiblesTest : EngineTest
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
        // Whatever else comes by takes them, too.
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
