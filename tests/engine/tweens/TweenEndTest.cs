namespace Tests.Tweening;

public sealed class TweenEndTest : EngineTest
{
    private readonly List<string> story = [];
    private float value;

    [Fact]
    public void It_ends_exactly_then_updates_then_completes()
    {
        Told(Tween.Value(0.1f, 0.3f, 0.1f, v => value = v, Ease.OutElastic));
        Frame();
        Assert.Equal(["start", "update"], story);
        Frame(0.1);
        Assert.Equal(0.3f, value);
        Assert.Equal(["update", "complete"], story.Skip(2));
        Frames(2);
        Assert.Equal(4, story.Count);
    }

    [Theory]
    [InlineData("kill", 0.5f, "kill")]
    [InlineData("complete", 1f, "inner,update,complete,kill")]
    [InlineData("silently", 1f, "")]
    public void There_are_three_ways_to_end_it_early(string way, float end, string heard)
    {
        var sequence = Told(
            new Sequence().Then(Tween.Value(0f, 1f, 1, v => value = v, Ease.Linear)).Then(() => story.Add("inner")).Wait(1)
        );
        Frames(2, 0.25);
        story.Clear();
        End(sequence, way);
        Assert.Equal(end, value);
        Assert.Equal(heard, string.Join(',', story));
        Assert.False(sequence.IsActive);
        End(sequence, way);
        Frame(5);
        Assert.Equal(heard, string.Join(',', story));
    }

    [Theory]
    [InlineData("kill")]
    [InlineData("complete")]
    [InlineData("silently")]
    public void An_endless_loop_ends_where_it_stands(string way)
    {
        var loop = Told(Tween.Value(0f, 1f, 1, v => value = v, Ease.Linear).Loops(kind: LoopKind.ThereAndBack));
        Frame(1.75);
        End(loop, way);
        Assert.Equal(0.25f, value, 1e-5f);
        Assert.DoesNotContain("complete", story);
        Assert.False(loop.IsActive);
    }

    [Fact]
    public void Controls_take_none_and_work_inside_any_call()
    {
        Tween? none = null;
        End(none, "kill");
        End(none, "complete");
        none.Pause();
        none.Restart();
        Assert.False(none.IsActive || none.IsPlaying);

        Tween? own = null;
        own = Tween.Value(0f, 1f, 1, _ => { }).OnUpdate(() => own.Complete()).OnComplete(() => story.Add("ended itself"));
        Tween? next = null;
        Tween.After(0, () => next.Kill());
        next = Tween.After(0, () => story.Add("killed before its turn"));
        Tween? shy = null;
        shy = Tween.After(0, () => shy.Kill()).OnComplete(() => story.Add("not after a kill"));
        Frames(3);
        Assert.Equal(["ended itself"], story);
    }

    [Fact]
    public void The_completion_can_be_replaced_cleared_and_restart_it()
    {
        var pulse = new Sequence().Then(Tween.Value(0f, 1f, 0.5f, v => value = v));
        pulse
            .OnComplete(() => story.Add("replaced"))
            .OnComplete(() =>
            {
                story.Add("again");
                pulse.Restart();
            });
        for (int i = 0; i < 3; i++)
        {
            Frame(0.5);
            Assert.Equal(i + 1, story.Count);
        }
        Assert.True(pulse.IsPlaying);
        pulse.OnComplete(null);
        Frames(2, 0.5);
        Assert.Equal(["again", "again", "again"], story);
        Assert.False(pulse.IsActive);

        // The completion of a call comes after the call's own action, even when it is attached there.
        Tween? call = null;
        call = Tween.After(0, () => call!.OnComplete(() => story.Add("after the call")));
        Frame();
        Assert.Equal("after the call", story[^1]);
    }

    [Fact]
    public void A_fault_is_logged_and_ends_only_its_own_call()
    {
        Tween.After(0, () => throw new InvalidOperationException("first")).OnComplete(() => story.Add("completed"));
        Tween.Value(0f, 1f, 0, _ => throw new InvalidOperationException("second")).OnComplete(() => story.Add("completed"));
        Tween.To(story, _ => 0f, (_, _) => { }, 1, 0, path: (_, _, _) => throw new InvalidOperationException("third"));
        Tween.After(0, () => story.Add("next"));
        Frame();
        Assert.Equal(["completed", "completed", "next"], story);
        Assert.Equal(["first", "second", "third"], TakeErrors().Select(static error => error.Split(':', '\r', '\n')[1].Trim()));
    }

    [Fact]
    public void Tweens_are_found_by_target_and_by_tag()
    {
        var thing = new SceneObject("thing");
        var lamp = thing.Add<TweenedLamp>();
        int[] list = [1];
        var byTarget = thing.Transform.MoveTo(default, 1);
        var byCaller = lamp.ScaleTo(2, 1);
        var byText = Tween.After(1, () => { }).Tag("level" + 1);
        var byList = new Sequence().Tag(list).Wait(1);
        var inside = thing.Transform.MoveTo(default, 1).Tag(list);
        var outside = new Sequence().With(inside);

        Assert.True(Tweens.Any(thing.Transform));
        Tweens.Kill("level1");
        Tweens.Kill(new int[] { 1 });
        Assert.Equal([true, true, false, true, true], Actives());
        Tweens.Kill(list);
        Tweens.Kill(lamp);
        Assert.Equal([true, false, false, false, true], Actives());
        byTarget.Pause();
        Assert.True(Tweens.Any(thing.Transform));
        Tweens.CompleteSilently(thing.Transform);
        Assert.Equal([false, false, false, false, true], Actives());

        bool[] Actives() => [byTarget.IsActive, byCaller.IsActive, byText.IsActive, byList.IsActive, outside.IsActive];
    }

    [Fact]
    public void It_ends_silently_with_its_owner_and_with_what_it_animates()
    {
        var owner = new SceneObject("owner");
        var thing = new SceneObject("thing");
        Told(Tween.After(0.1f, () => story.Add("call"))).EndsWith(owner);
        Told(thing.MoveXTo(1, 0.1f));
        thing.MoveYTo(1, 1).Pause();
        // Inside a sequence the others go on.
        new Sequence().Then(Told(thing.MoveXTo(1, 0.1f))).Then(() => story.Add("the sequence goes on"));
        Tween.After(0.1f, () => story.Add("free"));
        owner.IsActive = false;
        Frame();
        story.Clear();
        owner.DestroyNow();
        thing.Destroy();
        Frame();
        story.Clear();
        Frame(0.2);
        Assert.Equal(["free", "the sequence goes on"], story.Order());
        Assert.False(Tweens.Any(thing.Transform));
    }

    private static void End(Tween? tween, string way)
    {
        if (way == "kill")
            tween.Kill();
        else if (way == "complete")
            tween.Complete();
        else
            tween.CompleteSilently();
    }

    private T Told<T>(T tween)
        where T : Tween =>
        tween
            .OnStart(() => story.Add("start"))
            .OnUpdate(() => story.Add("update"))
            .OnComplete(() => story.Add("complete"))
            .OnKill(() => story.Add("kill"));

    private sealed class TweenedLamp : Component;
}
