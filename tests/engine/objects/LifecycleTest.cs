namespace Tests.Objects;

/// <summary>Who is called when. The components tell their story; some of them do something when they are called.</summary>
public sealed class LifecycleTest : EngineTest
{
    private readonly List<string> story = [];

    [Fact]
    public void A_tree_comes_to_life_all_created_then_all_enabled_then_started()
    {
        var parent = new SceneObject("parent") { IsActive = false };
        Tell(parent, "a");
        Tell(new SceneObject("child", parent.Transform), "b");
        Tell(parent, "c");
        Assert.Empty(story);
        parent.IsActive = true;
        Heard("a created, c created, b created, a enabled, c enabled, b enabled");
        Frame(0.02);
        Heard("a started, c started, b started, a step, c step, b step, a update, c update, b update, a late, c late, b late");
    }

    [Fact]
    public void Enabled_and_disabled_come_in_pairs()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent.Transform);
        var teller = Tell(child, "a");
        Heard("a created, a enabled");
        parent.IsActive = false;
        child.IsActive = false;
        parent.IsActive = true;
        teller.IsEnabled = false;
        child.IsActive = true;
        Heard("a disabled");
        teller.IsEnabled = true;
        teller.IsEnabled = true;
        child.Transform.SetParent(null);
        Heard("a enabled");
        Frame(0.001);
        Heard("a started, a update, a late");
        child.IsActive = false;
        child.IsActive = true;
        Frame(0.001);
        Heard("a disabled, a enabled, a update, a late");
    }

    [Fact]
    public void Destruction_waits_for_the_frames_end()
    {
        var parent = new SceneObject("parent");
        var thing = new SceneObject("thing", parent.Transform);
        var teller = Tell(thing, "a", update: () => thing.Destroy());
        Frame(0.001);
        Heard("a created, a enabled, a started, a update, a late, a disabled, a destroyed");
        Assert.False(thing.Exists() || teller.Exists() || ((object)teller).Exists());
        Assert.Null(teller.OrNone());

        var other = new SceneObject("other", parent.Transform);
        var twin = Tell(other, "b");
        other.Destroy();
        Assert.Equal(
            (0, null, parent.Transform, true),
            (parent.Transform.ChildCount, World.Find("other"), other.Transform.Parent, twin.IsRunning)
        );
        twin.Destroy();
        other.Destroy();
        Frame(0.001);
        Assert.Equal(1, story.Count(line => line == "b destroyed"));
    }

    [Fact]
    public void Destruction_at_once_calls_back_inside_the_call()
    {
        var thing = new SceneObject("thing");
        Tell(thing, "a").DestroyNow();
        Heard("a created, a enabled, a disabled, a destroyed");
        Tell(thing, "b", created: teller =>
        {
            teller.IsEnabled = false;
            teller.DestroyNow();
        });
        Heard("b created, b destroyed");
        thing.Destroy(2);
        Frames(3, 0.5);
        Assert.True(thing.Exists());
        Frame(0.5);
        Assert.False(thing.Exists());
    }

    [Fact]
    public void Nothing_comes_back_to_life_while_it_ends()
    {
        var thing = new SceneObject("thing");
        var first = Tell(thing, "a");
        Tell(thing, "b", disabled: teller =>
        {
            first.IsEnabled = false;
            first.IsEnabled = true;
            teller.IsEnabled = false;
            teller.IsEnabled = true;
            Tell(thing, "late");
            Tell(new SceneObject("child", thing.Transform), "late");
        });
        story.Clear();
        thing.DestroyNow();
        Heard("a disabled, b disabled, a destroyed, b destroyed");
    }

    [Fact]
    public void A_last_callback_may_end_others_and_begin_a_new_scene()
    {
        var (one, other) = (new SceneObject("one"), new SceneObject("other"));
        one.Add<Farewell>().Said = other.DestroyNow;
        other.Add<Farewell>().Said = one.DestroyNow;
        one.DestroyNow();

        SceneObject? late = null;
        var old = new SceneObject("old");
        old.Add<Farewell>().Said = () => World.ChangeScene(() => (late = new SceneObject("late")).Destroy());
        old.Destroy();
        Frame();
        Assert.True(other.IsDestroyed && late!.IsDestroyed);
    }

    [Fact]
    public void Nothing_lives_on_below_what_is_gone()
    {
        var gone = new SceneObject("gone");
        var child = new SceneObject("child", gone.Transform);
        var thing = new SceneObject("thing");
        Tell(thing, "a");
        story.Clear();
        gone.DestroyNow();

        thing.Copy(gone.Transform);
        thing.Transform.SetParent(gone.Transform);
        child.Transform.SetParent(null);
        Frame();
        Heard("a started, a update, a late, a disabled, a destroyed");
        Assert.Empty(World.Roots);
    }

    [Fact]
    public void A_fault_ends_only_its_own_callback()
    {
        var thing = new SceneObject("thing");
        Tell(
            thing,
            "a",
            created: _ => throw new InvalidOperationException("broken"),
            update: () => throw new InvalidOperationException("broken")
        );
        Tell(thing, "b");
        Frames(2, 0.001);
        Assert.Equal(2, story.Count(line => line == "a late"));
        Assert.Equal(2, story.Count(line => line == "b update"));
        Assert.Equal(3, TakeErrors().Count);
    }

    [Fact]
    public void What_is_made_during_a_phase_joins_in_the_next_frame()
    {
        var thing = new SceneObject("thing");
        bool made = false;
        Tell(thing, "a", update: () =>
        {
            if (!made)
                Tell(thing, "b");
            made = true;
        });
        Tell(thing, "c");
        Frame(0.001);
        Assert.DoesNotContain("b update", story);
        story.Clear();
        Frame(0.001);
        Heard("b started, a update, c update, b update, a late, c late, b late");
    }

    [Fact]
    public void The_old_scene_ends_before_the_new_one_begins()
    {
        Tell(new SceneObject("old"), "a");
        var survivor = new SceneObject("survivor");
        Tell(survivor, "b");
        survivor.SurviveSceneChanges();
        var doomed = new SceneObject("doomed");
        Tell(doomed, "c");
        doomed.Destroy();
        story.Clear();
        World.ChangeScene(() => Tell(new SceneObject("new"), "d"));
        Heard("a disabled, a destroyed, c disabled, c destroyed, d created, d enabled");
        Assert.Equal(["survivor", "new"], World.Roots.Select(root => root.Owner.Name));
    }

    [Fact]
    public void Lookups_go_parent_first_and_ask_for_active_ones_only()
    {
        var root = new SceneObject("root");
        var left = new SceneObject("left", root.Transform) { IsActive = false };
        var deep = new SceneObject("deep", left.Transform);
        var right = new SceneObject("right", root.Transform);
        var (one, two, three) = (Tell(deep, "1"), Tell(right, "2"), Tell(root, "3"));
        var found = new List<IDisposable>();
        root.GetBelow(found);
        Assert.Equal([three, two], found);
        root.GetBelow(found, evenInactive: true);
        Assert.Equal([three, one, two], found);
        Assert.Equal((three, one), (deep.GetAbove<Teller>(), deep.GetAbove<Teller>(evenInactive: true)));
        Assert.Equal((three, root, null), (World.First<Teller>(), World.Find("root"), World.Find("deep")));
    }

    private Teller Tell(
        SceneObject thing,
        string name,
        Action<Teller>? created = null,
        Action? update = null,
        Action<Teller>? disabled = null
    )
    {
        Teller.Next = (name, story, created, update, disabled);
        return thing.Add<Teller>();
    }

    private void Heard(string expected)
    {
        Assert.Equal(expected, string.Join(", ", story));
        story.Clear();
    }

    private sealed class Farewell : Component
    {
        public Action? Said { get; set; }

        protected internal override void Destroyed() => Said?.Invoke();
    }

    private sealed class Teller : Component, IDisposable
    {
        private readonly (string Name, List<string> Story, Action<Teller>? Created, Action? Update, Action<Teller>? Disabled) tale = Next;

        public static (string, List<string>, Action<Teller>?, Action?, Action<Teller>?) Next { get; set; }

        protected internal override void Created() => Say("created", tale.Created);

        protected internal override void Enabled() => Say("enabled");

        protected internal override void Started() => Say("started");

        protected internal override void Step() => Say("step");

        protected internal override void Update() => Say("update", _ => tale.Update?.Invoke());

        protected internal override void LateUpdate() => Say("late");

        protected internal override void Disabled() => Say("disabled", tale.Disabled);

        protected internal override void Destroyed() => Say("destroyed");

        public void Dispose() { }

        private void Say(string what, Action<Teller>? act = null)
        {
            tale.Story.Add($"{tale.Name} {what}");
            act?.Invoke(this);
        }
    }
}
