using Modules.General;

namespace Tests.Kit;

public sealed class SingletonTest : EngineTest
{
    [Fact]
    public void One_is_made_on_demand_and_none_after_the_last_was_destroyed()
    {
        Assert.Null(Clerk.InstanceIfExist);
        var clerk = Clerk.Instance;
        Assert.NotNull(clerk);
        Assert.Same(clerk, Clerk.Instance);
        Assert.Equal("AutoSingletons/Clerk", clerk.Owner.PathName);

        World.ChangeScene(() => { });
        Assert.True(Clerk.HasFoundInstance);
        World.Clear();
        Assert.Null(Clerk.Instance);
        Assert.Empty(World.Roots);
    }

    [Fact]
    public void The_first_to_wake_stays_the_one()
    {
        var first = new SceneObject("first").Add<Clerk>();
        var second = new SceneObject("second").Add<Clerk>();
        Assert.Same(first, Clerk.Instance);
        second.DestroyNow();
        Assert.Same(first, Clerk.Instance);

        // One that takes its place is the one from then on.
        var third = new SceneObject("third").Add<Clerk>();
        first.Owner.DestroyNow();
        Assert.Same(third, Clerk.Instance);
    }

    [Fact]
    public void Missing_settings_are_replaced_by_one_default_object()
    {
        Assert.False(Rules.DoesInstanceExist);
        Assert.Same(Rules.Instance, Rules.Instance);
        Assert.Equal(3, Rules.Instance.Limit);
        Assert.True(Rules.DoesInstanceExist);
    }

    public sealed class Clerk : SingletonComponent<Clerk>;

    public sealed class Rules : ScriptableSingleton<Rules>
    {
        public int Limit { get; } = 3;
    }
}
