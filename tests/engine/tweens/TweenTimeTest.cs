/*
 * Pins down when tweens and calls take effect: after the call that makes them, in order of due
 * time within a frame, and on scaled or real time. Each test makes tweens, advances the clock with
 * Frame or Frames, and compares the values written or the names collected in story. That list
 * starts empty each time, because xunit builds a new instance for every test case.
 */
namespace Tests.Tweening;

public sealed class TweenTimeTest : EngineTest
{
    private readonly List<string> story = [];

    [Fact]
    public void Nothing_happens_in_the_call_that_makes_it()
    {
        float value = 5;
        Tween.After(0, () => story.Add("call"));
        Tween.Value(0f, 1f, 0, v => value = v).OnComplete(() => story.Add("value"));
        new Sequence().OnComplete(() => story.Add("empty sequence"));
        // Still 5, although the tween has no length and goes straight to 1 in the next frame.
        Assert.Equal((5f, 0), (value, story.Count));
        Frame();
        Assert.Equal(1, value);
        Assert.Equal(["call", "value", "empty sequence"], story);
    }

    [Fact]
    public void What_is_made_during_a_tween_update_waits_for_the_next_frame()
    {
        Tween.After(0, () => Tween.After(0, () => story.Add("second")));
        Tween.After(0, () => Tween.After(0, () => story.Add("late")).Late());
        // Runs the two outer calls. The inner ones are due at once, but wait for the next frame,
        // where the late one comes last.
        Frame();
        Assert.Empty(story);
        Frame();
        Assert.Equal(["second", "late"], story);
    }

    [Theory]
    [InlineData(0.02, 5)] // 5 x 0.02 is 0.1, whatever rounding says
    [InlineData(0.03, 4)]
    [InlineData(0.5, 1)]
    public void A_call_never_comes_early_and_no_frame_late(double frame, int expected)
    {
        // Moves the clock away from zero before the call is made. At 0.03 three frames make 0.09,
        // which is too early, and the fourth makes 0.12.
        Frames(3, frame);
        Tween.After(0.1f, () => story.Add("due"));
        int frames = 0;
        while (story.Count == 0)
        {
            Frame(frame);
            frames++;
        }
        Assert.Equal(expected, frames);
    }

    [Fact]
    public void After_a_long_frame_all_comes_in_order_of_time_and_ties_in_order_of_making()
    {
        Time.Scale = 2;
        Tween.After(0.3f, () => story.Add("0.3"));
        Tween.After(0.1f, () => story.Add("0.1"));
        // On scaled time, so half as long.
        new Sequence().At(0.2f, () => story.Add("0.1 of a sequence")).At(0.5f, () => story.Add("0.25 of a sequence"));
        Tween.Value(0, 1, 0.4f, _ => { }).OnComplete(() => story.Add("0.2 of a value"));
        Tween.After(0.3f, () => story.Add("0.3 again"));
        // One second at scale 2 holds everything. The value's 0.4 passes in 0.2 of real time,
        // while calls keep real time, so 0.3 stays 0.3.
        Frame(1);
        Assert.Equal(["0.1", "0.1 of a sequence", "0.2 of a value", "0.25 of a sequence", "0.3", "0.3 again"], story);
    }

    [Fact]
    public void The_start_is_read_after_the_delay_and_kept_for_loops_and_restarts()
    {
        var place = new SceneObject("thing").Transform;
        var move = place.LocalMoveXTo(10, 1, Ease.Linear).Delayed(1).Loops(2);
        Frame(0.5);
        place.LocalPosition = new Vector3(2, 0, 0);
        // The clock comes to 1.5, half a second past the delay: 2 + (10 - 2) / 2 = 6.
        Frame(1);
        Assert.Equal(6, place.LocalPosition.X);
        // Half of the second loop, from 2 again and without a second delay. A start read anew
        // would be 10, and nothing would move.
        Frame(1);
        Assert.Equal(6, place.LocalPosition.X);
        move.Restart();
        Assert.Equal(2, place.LocalPosition.X);
        Frames(3, 0.5);
        Assert.Equal(6, place.LocalPosition.X);
        move.Rewind();
        // Two seconds change nothing, as a rewound tween waits for Play. The three seconds after
        // that hold the delay and both loops.
        Frames(4, 0.5);
        Assert.Equal(2, place.LocalPosition.X);
        move.Play();
        Frames(6, 0.5);
        Assert.Equal(10, place.LocalPosition.X);
        Assert.False(move.IsActive);
    }

    [Fact]
    public void Tweens_keep_scaled_time_and_calls_real_time_unless_told_otherwise()
    {
        Time.Scale = 0;
        float scaled = -1;
        float unscaled = -1;
        Tween.Value(0f, 1f, 1, v => scaled = v, Ease.Linear);
        Tween.Value(0f, 1f, 1, v => unscaled = v, Ease.Linear).Unscaled();
        Tween.After(0.5f, () => story.Add("real"));
        Tween.After(0.5f, () => story.Add("scaled")).Unscaled(false);
        Frames(2, 0.25);
        // Scaled is 0 and no longer -1: a tween whose time stands still writes its start all the
        // same.
        Assert.Equal((0f, 0.5f), (scaled, unscaled));
        Assert.Equal(["real"], story);
    }

    [Fact]
    public void Late_tweens_write_after_late_updates()
    {
        var thing = new SceneObject("thing");
        thing.Add<Resetter>();
        thing.MoveXTo(5, 0);
        Frame();
        Assert.Equal(0, thing.Transform.Position.X);
        thing.MoveXTo(5, 0).Late();
        Frame();
        Assert.Equal(5, thing.Transform.Position.X);
    }

    [Fact]
    public void A_loop_of_no_length_runs_once_a_frame()
    {
        int calls = 0;
        Tween.After(0, () => calls++).Loops();
        new Sequence().Then(() => calls++).Loops();
        // Has nothing to call, but Frames would not return if a loop without length were repeated
        // until the frame's time is used up.
        new Sequence().Loops();
        Frames(3);
        Assert.InRange(calls, 4, 6);
        var often = Tween.After(0.1f, () => calls++).Loops();
        calls = 0;
        Frame(0.35);
        // Both loops without length run once in this long frame, and the new one runs at 0.1, 0.2
        // and 0.3.
        Assert.Equal(2 + 3, calls);
        Assert.True(often.IsPlaying);
    }

    /// <summary>
    /// Wipes out what was written before LateUpdate, so a position lasts to the end of the frame
    /// only if it is written afterwards.
    /// </summary>
    private sealed class Resetter : Component
    {
        protected internal override void LateUpdate() => Transform.Position = default;
    }
}
