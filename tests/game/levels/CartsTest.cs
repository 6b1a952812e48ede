using Quellan.Data;

namespace Tests.Game.Levels;

public sealed class CartsTest : EngineTest
{
    [Fact]
    public void The_next_cart_comes_when_one_is_full_and_a_part_of_a_cart_is_paid_too()
    {
        var carts = new SceneObject("cellar").Add<CartsController>();
        var told = new List<string>();
        carts.OnCartBegun += () => told.Add("begun");
        carts.OnCartFilled += index => told.Add($"full {index}");
        carts.OnFinalCartStopped += () => told.Add("end");
        carts.Initialize(12, Place(16), Place(-16), [Place(4), Place(-4)]);
        carts.StartCartsSpawn();
        var first = Assert.Single(carts.Carts);

        // It is full before it has come to its stop, and takes no more.
        int capacity = DataHub.Instance.DungeonData.CartCapacity;
        Throw(capacity + 5);
        Assert.Equal(["begun", "full 0"], told);
        Frames(30, 0.1);
        Assert.NotEqual(first, Assert.Single(carts.Carts));

        Throw(capacity / 5);
        Assert.Equal(DataHub.Instance.DungeonData.PerCartReward * 6 / 5, carts.LevelReward);
        Throw(capacity - capacity / 5);
        Assert.Equal(["begun", "full 0", "begun", "full 1", "end"], told);
        Assert.Equal(2 * DataHub.Instance.DungeonData.PerCartReward, carts.LevelReward);

        void Throw(int coins)
        {
            for (; coins > 0; coins--)
                carts.Carts[^1].GetBelow<CartCoreCollisionHandler>()!.PerformCollision();
        }
    }

    private static Transform Place(float x)
    {
        var place = new SceneObject("place").Transform;
        place.Position = new Vector3(x, 0, 0);
        return place;
    }
}
