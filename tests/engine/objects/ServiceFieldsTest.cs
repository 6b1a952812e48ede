namespace Tests.Objects;

public sealed class ServiceFieldsTest : EngineTest
{
    private interface IBell;

    private interface INobody;

    [Fact]
    public void Are_filled_before_any_callback_also_where_nothing_is_switched_on()
    {
        Assert.True(new SceneObject("door").Add<Door>().CouldRingWhenCreated);

        var dark = new SceneObject("cellar") { IsActive = false };
        Assert.NotNull(dark.Add<Door>().Bell);
        Assert.NotNull(dark.Copy().Get<Door>()?.Bell);
    }

    [Fact]
    public void What_nobody_brings_is_told_by_name()
    {
        new SceneObject("gate").Add<Gate>();
        Assert.Contains("INobody", Assert.Single(TakeErrors()), StringComparison.Ordinal);
    }

    private sealed class Bell : IBell;

    private sealed class Source : ServiceSource
    {
        public override object? Find(Type service) => service == typeof(IBell) ? new Bell() : null;
    }

    private sealed class Door : Component
    {
        [Service] private IBell bell;

        public bool CouldRingWhenCreated { get; private set; }

        public IBell Bell => bell;

        protected internal override void Created() => CouldRingWhenCreated = bell is not null;
    }

    private sealed class Gate : Component
    {
        [Service] private INobody nobody;

        protected internal override void Destroyed() => Assert.Null(nobody);
    }
}
