namespace Tests;

public sealed class AnimatorTest : EngineTest
{
    private const string Popup = """
        !AnimatorController
        parameters: { isProud: false, Mood: 0 }
        states:
          Hidden: { holds: true }
          Show:
            clip: { moves: { .: { scale: { 0: 0.5, 0.3: 1 pop } } } }
            trigger: show
            then: Idle
            behaviours: !Herald
          Idle:
            next:
              - { to: Proud, when: isProud }
              - { to: Proud, when: [Mood > 2, Mood != 4] }
          Proud:
            clip: { loops: true, moves: { .: { scale: { 0: hump 0.2 0.5 } } } }
            next: { to: Idle, when: [not isProud, Mood = 0], after: 1 }
          Hide:
            clip: { moves: { .: { scale: { 0: 1, 0.2: 0.25 fall } } } }
            trigger: hide
            then: Hidden
            behaviours: !Herald
        """;

    private readonly ContentFixture content = new();
    private readonly List<string> story = [];

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void Triggers_lead_from_state_to_state()
    {
        var animator = Begin(Popup);
        Frame();
        Assert.Equal("Hidden", animator.State);

        animator.SetTrigger("show");
        animator.SetTrigger("a name that it lacks");
        animator.Advance(0);
        Assert.Equal(["Show entered"], story);
        Frames(30);
        Assert.Equal("Idle", animator.State);
        Assert.Equal(Vector3.One, animator.Transform.LocalScale);

        animator.SetTrigger("show");
        animator.ResetTrigger("show");
        animator.SetTrigger("hide");
        Frames(30);
        Assert.Equal("Hidden", animator.State);
        Assert.Equal(0.25f, animator.Transform.LocalScale.X, 1e-4);
        Assert.Equal(["Show entered", "Show left", "Hide entered", "Hide left"], story);
    }

    [Theory]
    [InlineData(true, 0, "Proud")]
    [InlineData(false, 3, "Proud")]
    [InlineData(false, 4, "Idle")]
    [InlineData(false, 2, "Idle")]
    public void Switches_and_numbers_open_transitions(bool isProud, int mood, string expected)
    {
        var animator = Begin(Popup);
        animator.Play("Idle");
        animator.SetBool(Animator.Parameter("isProud"), isProud);
        animator.SetInt("Mood", mood);
        Frame();
        Assert.Equal(expected, animator.State);

        // The way back is open, but the clip is played to its end first.
        animator.SetBool("isProud", false);
        animator.SetInt("Mood", 0);
        Frames(28);
        Assert.Equal(expected, animator.State);
        Frames(3);
        Assert.Equal("Idle", animator.State);
    }

    /// <summary>Screens and chests wait for it.</summary>
    [Theory]
    [InlineData("play")]
    [InlineData("rebind")]
    [InlineData("exchange")]
    [InlineData("switch off")]
    [InlineData("destroy")]
    public void Left_comes_for_every_state_that_was_entered(string how)
    {
        var animator = Begin(Popup);
        animator.Play("Show");
        Frame();
        Action end = how switch
        {
            "play" => () => animator.Play("Idle"),
            "rebind" => animator.Rebind,
            "exchange" => () => animator.Controller = null,
            "switch off" => () => animator.Owner.IsActive = false,
            _ => () => animator.Owner.DestroyNow(),
        };
        end();
        Assert.Equal(["Show entered", "Show left"], story);
    }

    [Fact]
    public void A_listener_may_go_on_elsewhere_or_end_everything()
    {
        var animator = Begin(Popup);
        animator.Behaviour<Herald>()!.Tell = (what, _) =>
        {
            story.Add(what);
            if (what == "left")
                animator.Play("Hide");
        };
        animator.Play("Show");
        Frames(19);
        Assert.Equal("Hide", animator.State);

        animator.Behaviour<Herald>()!.Tell = (_, _) => animator.Owner.DestroyNow();
        animator.SetTrigger("show");
        Frames(2);
        Assert.False(animator.Exists());
    }

    [Fact]
    public void An_inactive_object_can_be_set_up()
    {
        var animator = Begin(Popup, isActive: false);
        animator.SetTrigger("show");
        animator.Advance(0);
        Assert.Equal("Show", animator.State);
        Assert.Equal(0.5f, animator.Transform.LocalScale.X);

        animator.KeepsState = true;
        animator.Owner.IsActive = true;
        Frames(5);
        animator.Owner.IsActive = false;
        Frames(100);
        Assert.Equal("Show", animator.State);

        animator.KeepsState = false;
        animator.Owner.IsActive = true;
        animator.Owner.IsActive = false;
        Assert.Equal("", animator.State);
        Assert.Equal(Vector3.One, animator.Transform.LocalScale);
    }

    [Fact]
    public void Blending_neither_jumps_nor_stops()
    {
        var animator = Begin(
            """
            !AnimatorController
            states:
              Rise: { clip: { moves: { .: { y: { 0: 0, 1: 10 } } } }, trigger: rise }
              Rest: { trigger: rest, blend: 0.3 }
            """
        );
        Frames(30);
        animator.SetTrigger("rest");
        float before = animator.Transform.LocalPosition.Y;
        float step = 10 / 60f;
        for (int i = 0; i < 18; i++)
        {
            Frame();
            float now = animator.Transform.LocalPosition.Y;
            Assert.InRange(now - before - step, -0.12f, 0.12f);
            (before, step) = (now, now - before);
        }
        Frame();
        Assert.Equal(0, animator.Transform.LocalPosition.Y);

        // Nothing holds it now: the game may put it elsewhere, and clips begin from there.
        animator.Transform.LocalPosition = new Vector3(0, 5, 0);
        Frame();
        Assert.Equal(5, animator.Transform.LocalPosition.Y);
        animator.Play("Rise");
        Frames(60);
        Assert.Equal(15, animator.Transform.LocalPosition.Y, 1e-3);
    }

    [Theory]
    [InlineData("states: { A: { then: B } }", "There is no state 'B'")]
    [InlineData("states: { A: { next: { to: A, when: proud } } }", "'proud', which is no parameter")]
    [InlineData("{ parameters: { go: trigger }, states: { A: { next: { to: A, when: go = 2 } } } }", "'go = 2' is no condition")]
    [InlineData("{ parameters: { go: sometimes }, states: { A: } }", "Parameter 'go' is 'sometimes'")]
    [InlineData("states: { A: { clip: { moves: { .: { y: { soon: 1 } } } } } }", "'soon' is no time")]
    [InlineData("states: { A: { clip: { moves: { .: { y: { 0: 1 slowly } } } } } }", "'slowly' is no ease")]
    [InlineData("states: { A: { clip: { moves: { .: { y: { 0: ring 1 } } } } } }", "too few numbers")]
    public void Wrong_controllers_do_not_load(string text, string expected)
    {
        content.Write("Wrong.yaml", "!AnimatorController\n" + text);
        Assert.Null(Assets.Load<AnimatorController>("Wrong"));
        Assert.Contains(expected, Assert.Single(TakeErrors()));
    }

    /// <summary>Content is read beside the game, and names its parameters there.</summary>
    [Fact]
    public void Names_get_their_numbers_on_any_thread()
    {
        int[] numbers = new int[10_000];
        Parallel.For(0, numbers.Length, i => numbers[i] = Animator.Parameter($"name {i / 2}"));
        Assert.Equal(numbers.Length / 2, numbers.Distinct().Count());
    }

    [Fact]
    public void Ten_animators_allocate_nothing()
    {
        for (int i = 0; i < 10; i++)
            Begin(Popup).Play("Proud");
        Assert.Equal(0, BytesInHundredFrames());
    }

    private Animator Begin(string controller, bool isActive = true)
    {
        content.Write("Popup.yaml", controller);
        var animator = new SceneObject("popup") { IsActive = isActive }.Add<Animator>();
        animator.Controller = Assets.Load<AnimatorController>("Popup");
        var heralds = new List<Herald>();
        animator.Behaviours(heralds);
        foreach (var herald in heralds)
            herald.Tell = (what, state) => story.Add($"{state} {what}");
        return animator;
    }

    internal sealed class Herald : StateBehaviour
    {
        private string state = "";

        public Action<string, string>? Tell { get; set; }

        protected internal override void Entered(Animator animator) => Tell?.Invoke("entered", state = animator.State);

        protected internal override void Left(Animator animator) => Tell?.Invoke("left", state);
    }
}
