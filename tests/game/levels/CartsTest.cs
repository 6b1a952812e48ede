using Kvor.Services;
using Quellan.Data;

namespace Tests.Game.Levels;

public sealed class CartsTest : EngineTest
{
    private readonly PlanFixture content = new();

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void The_next_cart_comes_when_one_is_full_and_a_part_of_a_cart_is_paid_too()
    {
        var carts = new SceneObject("cellar").Add<CartsController>();
        var told = new List<string>();
        carts.OnCartBegun += () => told.Add("begun");
        carts.OnCartFilled += index => told.Add($"full {index}");
        carts.OnFinalCartStopped += () => told.Add("end");
        carts.Initialize(12, Place(16), Place(-16), [Place(4), Place(0), Place(-4)]);
        carts.StartCartsSpawn();
        var first = Assert.Single(carts.Carts);

        // It is full before it has come to its stop, and takes no more.
        int capacity = DataHub.Instance.DungeonData.CartCapacity;
        Throw(carts, capacity + 5);
        Assert.Equal(["begun", "full 0"], told);
        Frames(30, 0.1);
        Assert.NotEqual(first, Assert.Single(carts.Carts));

        Throw(carts, capacity);
        Assert.Equal(["begun", "full 0", "begun", "full 1"], told);
        Frames(30, 0.1);

        // The level ends before the last one is full.
        Throw(carts, capacity / 5);
        carts.CountLeftCartsProgress();
        Assert.Equal(DataHub.Instance.DungeonData.PerCartReward * 11 / 5, carts.LevelReward);
        Throw(carts, capacity - capacity / 5);
        Assert.Equal(["begun", "full 2", "end"], told[^3..]);
    }

    [Fact]
    public void The_dot_of_a_full_cart_is_done_at_once()
    {
        content.Write(
            "Dungeon1/first-cart",
            """
            room: Dungeon
            people: -7
            pipes: { tap: Money 2 20 > hose 2 13, left: mouth -1 5 > cart1 -1 -7, right: mouth 6 5 > cart2 6 -7 }
            hoses: { a: 2 13 down }
            carts: -1 6
            """
        );
        content.Write("LevelFebruaryDungeon1", "levelSpecialType: Dungeon\nlevelSegments: [Levels/Dungeon1/first-cart]", "LevelData");
        var levels = (LevelService)ServicesHub.Instance.LevelService;
        var screen = new LevelContent.Screen();
        levels.InGameScreen = screen;
        levels.PreloadLevel(LevelType.LevelFebruaryDungeon1, 0);
        var segment = (LevelSegmentDungeon)levels.ActiveLevel!.ActiveSegment!;
        Assert.Equal((2, 0), (levels.ActiveLevel.GetStagesCount(), levels.ActiveLevel.GetCurrentStageIndex()));
        int capacity = DataHub.Instance.DungeonData.CartCapacity;
        Throw(segment.Carts!, capacity);
        Assert.Equal((1, false), (screen.Stage, segment.WasSegmentCompletedSuccessfully));
        Frames(30, 0.1);
        Throw(segment.Carts!, capacity);
        Assert.Equal((2, true), (screen.Stage, segment.WasSegmentCompletedSuccessfully));
    }

    private static void Throw(CartsController carts, int coins)
    {
        for (; coins > 0; coins--)
            carts.Carts[^1].GetBelow<CartCoreCollisionHandler>()!.PerformCollision();
    }

    private static Transform Place(float x)
    {
        var place = new SceneObject("place").Transform;
        place.Position = new Vector3(x, 0, 0);
        return place;
    }
}
