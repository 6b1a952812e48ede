using Modules.General;

namespace Tests.Kit;

public sealed class PoolTest : EngineTest
{
    private readonly SceneObject template = new("coin");

    public PoolTest() => template.Add<Coin>();

    [Fact]
    public void What_has_rested_longest_works_next()
    {
        var pool = PoolManager.Instance.Pool;
        var first = pool.TakeSceneObject(template)!;
        var second = pool.TakeSceneObject(template)!;
        Assert.Equal("PoolManager/Work/coin", first.PathName);
        Assert.True(pool.Restore(second));
        Assert.True(pool.Restore(first));
        Assert.True(pool.Restore(first));
        Assert.Equal((false, 1), (first.IsActiveInHierarchy, first.Get<Coin>()!.Rests));
        Assert.False(pool.Restore(template));
        Assert.Same(second, pool.TakeSceneObject(template));
        first.DestroyNow();
        Assert.True(pool.TakeSceneObject(template).Exists());
        Assert.Equal(2, pool.CreatedCount);
    }

    [Fact]
    public void A_component_is_a_template_too_and_equal_ones_are_not_the_same()
    {
        var pool = PoolManager.Instance.Pool;
        var coin = pool.TakeObject(template.Get<Coin>())!;
        Assert.Equal("coin", coin.Owner.Name);
        pool.Restore(coin);
        Assert.Same(coin, pool.TakeObject(template.Get<Coin>()));

        var list = pool.TakeObject<List<int>>();
        pool.Restore(list!);
        Assert.Same(list, pool.TakeObject<List<int>>());
        Assert.NotSame(pool.TakeObject(new Twin(1)), pool.TakeObject(new Twin(1)));
        Assert.Null(pool.TakeObject<SceneObject>());
    }

    [Fact]
    public void A_pool_is_forgotten_when_nothing_of_it_is_in_use()
    {
        var manager = PoolManager.Instance;
        var pool = manager.MakePool("coins");
        var used = pool.TakeSceneObject(template);
        manager.ClearPool("coins");
        Assert.Same(pool, manager.GetPool("coins"));
        manager.ClearPool("coins", clearWorkList: true);
        Frame();
        Assert.False(used.Exists());
        Assert.Equal((null, 0), (manager.GetPool("coins"), pool.CreatedCount));
    }

    [Fact]
    public void Marked_templates_are_used_again_and_others_leave_their_children()
    {
        template.Add<PoolableObject>();
        var coin = ObjectPoolController.Instantiate(template, Vector3.One, Quaternion.Identity);
        ObjectPoolController.Destroy(coin);
        ObjectPoolController.Destroy(coin);
        Assert.False(coin.IsActive);
        Assert.Same(coin, ObjectPoolController.Instantiate(template, Vector3.Zero, Quaternion.Identity));
        Assert.NotSame(coin, ObjectPoolController.Instantiate(template, Vector3.Zero, Quaternion.Identity));

        var plain = new SceneObject("plain");
        coin.Transform.SetParent(plain.Transform);
        ObjectPoolController.Destroy(plain);
        Frame();
        Assert.Equal((false, true), (plain.Exists(), coin.Exists()));
    }

    private sealed class Coin : Component, IPoolRestorable
    {
        public int Rests { get; private set; }

        public void Restore() => Rests++;
    }

    private sealed record Twin(int Number)
    {
        public Twin()
            : this(0) { }
    }
}
