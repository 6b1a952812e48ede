using Modules.Corvex.Ioc;
using Modules.General;

namespace Tests.Kit;

public sealed class DataStateTest : EngineTest
{
    private readonly IDataStateService state = DataStateService.Instance;

    [Fact]
    public void One_name_holds_a_value_and_further_names()
    {
        var tree = new DataState();
        tree.Set("a.b", 6);
        Assert.False(tree.TryGet<int>("a", out _));
        tree.Remove("a");
        Assert.Equal(6, tree.Get<int>("a.b"));

        tree.Set("a", 5);
        Assert.Equal((5, 6), (tree.Get<int>("a"), tree.Get<int>("a.b")));
        tree.Remove("a");
        Assert.False(tree.TryGet<int>("a.b", out _));

        tree.Set("", 1);
        tree.Set("a.", 2);
        Assert.Equal((1, 2), (tree.Get<int>(""), tree.Get<int>("a.")));
    }

    [Fact]
    public void Only_listeners_of_the_very_path_hear_of_it()
    {
        var told = new List<string>();
        var tree = new DataState();
        tree.AddListener("x", (old, now) => told.Add($"{old} to {now}"));
        tree.Listen("screen");
        tree.AddListener("x", (_, _) => told.Add("screen"));
        tree.Set("x", 3);
        tree.Set("x.y", 4);
        tree.Stop("screen");
        tree.Set("x", 3);
        tree.RemoveListener("x");
        tree.Set("x", 7);
        Assert.Equal(["0 to 3", "screen", "3 to 3"], told);
    }

    public static TheoryData<object, object> Forms =>
        new()
        {
            { 7, 7 },
            { 0.5f, 0.5f },
            { true, 1 },
            { "text", "text" },
            { new DateTime(77, DateTimeKind.Unspecified), "77" },
            { new List<int> { 1, 2 }, "[1,2]" },
        };

    [Theory]
    [MemberData(nameof(Forms))]
    public void Every_kind_has_its_form_and_comes_back_in_the_next_run(object value, object stored)
    {
        ComesBack((dynamic)value);
        Assert.Equal(stored, stored switch
        {
            int => Preferences.GetInt("app.thing"),
            float => Preferences.GetFloat("app.thing"),
            _ => Preferences.GetText("app.thing"),
        });
    }

    private void ComesBack<T>(T value)
    {
        state.Set("app.thing", value);
        Assert.Equal(value, new DataStateService().Get<T>("app.thing"));
    }

    [Fact]
    public void The_first_answer_holds_for_the_run_and_the_tree_alone_is_asked_by_trying()
    {
        Assert.Equal(0, state.Get("app.runs", 0));
        Assert.Equal(0, state.Get("app.runs", 7));
        Assert.False(Preferences.Has("app.runs"));

        Preferences.Set("app.stored", 3);
        Assert.False(state.TryGet<int>("app.stored", out _));
        state.Set("app.stored", 4, writeToPrefs: false);
        Assert.Equal((4, 3), (state.Get<int>("app.stored"), Preferences.GetInt("app.stored")));
        state.Remove("app.stored");
        Assert.False(Preferences.Has("app.stored"));

        state.AddListener("app.level", (_, level) =>
        {
            if (level is 0)
                state.Set("app.level", 1);
        });
        Assert.Equal(1, state.Get("app.level", 0));
    }

    [Fact]
    public void Whoever_begins_anew_finds_nothing_old()
    {
        state.Set("app.runs", 3);
        CustomPrefs.DeleteAll();
        Assert.Equal(1, state.Get("app.runs", 1));
    }

    [Fact]
    public void A_value_of_another_type_is_refused_before_anything_is_written()
    {
        state.Set("app.runs", 3);
        Assert.Throws<InvalidCastException>(() => state.Set("app.runs", "many"));
        Assert.Throws<InvalidCastException>(() => state.Get<float>("app.runs"));
        Assert.Equal((3, 3), (state.Get<int>("app.runs"), Preferences.GetInt("app.runs")));
    }

    [Fact]
    public void The_one_of_the_start_up_queue_is_the_instance_unless_somebody_was_earlier()
    {
        Assert.Same(state, Services.GetService<IDataStateService>());
        var second = new DataStateService();
        second.InitializeService(Services.Container, null, null);
        Assert.Same(state, DataStateService.Instance);
        second.InitializeService(new ServiceContainer(), null, null);
        Assert.Same(second, DataStateService.Instance);
    }
}
