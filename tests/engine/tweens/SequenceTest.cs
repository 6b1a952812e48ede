namespace Tests.Tweening;

public sealed class SequenceTest : EngineTest
{
    private readonly List<string> story = [];
    private readonly Transform thing = new SceneObject("thing").Transform;
    private double clock;

    [Fact]
    public void Parts_follow_join_and_stand_where_they_are_put()
    {
        var sequence = new Sequence()
            .With(Part("first", 0.3f)) // on an empty sequence at 0
            .With(Part("joined", 0.1f).Delayed(0.1f))
            .Then(Part("then", 0.1f)) // 0.3
            .Wait(0.2f) // until 0.6
            .Then(() => Tell("call"))
            .At(0.2f, Part("put", 0.1f))
            .Then(new Sequence().Wait(0.1f).Then(Part("nested", 0.1f).Loops(2)));
        Assert.Equal(0.9f, sequence.Delayed(0).Seconds, 1e-5f);
        sequence.Delayed(1).OnComplete(() => Tell("over"));
        Play(2.5);
        Assert.Equal(
            [
                "1.0 first",
                "1.1 joined",
                "1.2 joined ends",
                "1.2 put",
                "1.3 first ends",
                "1.3 put ends",
                "1.3 then",
                "1.4 then ends",
                "1.6 call",
                "1.7 nested",
                "1.9 nested ends",
                "1.9 over",
            ],
            story
        );
    }

    [Fact]
    public void A_long_frame_tells_the_same_story_and_surplus_time_carries_over()
    {
        thing
            .LocalMoveXTo(1, 0.1f)
            .OnComplete(() => story.Add($"at {thing.LocalPosition.X}"))
            .Then()
            .LocalMoveYTo(1, 1, Ease.Linear)
            .OnStart(() => story.Add("starts"));
        var late = thing.ScaleTo(2, 0.1f).Then(() => story.Add("second"));
        Frame(0.6);
        Assert.Equal(["starts", "at 1", "second"], story);
        Assert.Equal(0.5f, thing.LocalPosition.Y, 1e-5f);
        Assert.False(late.IsActive);
    }

    [Fact]
    public void It_reads_as_one_sentence()
    {
        var owner = new SceneObject("owner");
        var sentence = thing
            .MoveTo(new Vector3(1, 0, 0), 0.25f, Ease.OutSine)
            .With()
            .ScaleTo(2, 0.1f)
            .Then()
            .MoveTo(new Vector3(1, 1, 0), 0.2f)
            .Then(() => story.Add("plugged"))
            .EndsWith(owner);
        Frame(0.25);
        Assert.Equal((new Vector3(1, 0, 0), new Vector3(2)), (thing.Position, thing.LocalScale));
        Assert.True(Tweens.Any(thing));
        Frame(0.2);
        Assert.Equal(["plugged"], story);
        Assert.False(sentence.IsActive);
        Assert.Throws<InvalidOperationException>(() => Tween.After(1, () => { }).Then());
    }

    [Fact]
    public void Loops_go_back_to_where_everything_began()
    {
        var loop = new Sequence()
            .Then(thing.LocalMoveXTo(1, 1, Ease.Linear))
            .Then(thing.LocalMoveXTo(5, 1, Ease.Linear))
            .Then(() => story.Add("round"))
            .Loops();
        Frame(1.5);
        Assert.Equal(3, thing.LocalPosition.X);
        Frame(1);
        Assert.Equal(0.5f, thing.LocalPosition.X);
        Frame(6);
        Assert.Equal(0.5f, thing.LocalPosition.X, 1e-5f);
        Assert.Equal(4, story.Count);
        loop.Rewind();
        Assert.Equal(0, thing.LocalPosition.X);
    }

    [Fact]
    public void There_and_back_shows_the_values_alone()
    {
        thing
            .LocalMoveXTo(1, 1, Ease.Linear)
            .Then(() => story.Add("there"))
            .Then(thing.LocalMoveYTo(1, 1, Ease.Linear))
            .Loops(2, LoopKind.ThereAndBack)
            .OnComplete(() => story.Add("back"));
        Frame(2.25);
        Assert.Equal((1, 0.75f), (thing.LocalPosition.X, thing.LocalPosition.Y));
        Frame(1.25);
        Assert.Equal((0.5f, 0), (thing.LocalPosition.X, thing.LocalPosition.Y));
        Frame(1);
        Assert.Equal((0, 0), (thing.LocalPosition.X, thing.LocalPosition.Y));
        Assert.Equal(["there", "back"], story);

        // Ten such frames are a hair less than half a second.
        thing.LocalMoveXTo(1, 0.5f).Then(() => story.Add("once")).Loops(2, LoopKind.ThereAndBack);
        Frames(25, 0.05);
        Assert.Equal(["there", "back", "once"], story);
    }

    [Fact]
    public void It_can_be_paused_jump_and_go_on_from_there()
    {
        var sequence = new Sequence()
            .Then(thing.LocalMoveXTo(1, 1, Ease.Linear).OnComplete(() => story.Add("first")))
            .Then(thing.LocalMoveXTo(3, 1, Ease.Linear).OnComplete(() => story.Add("second")))
            .Loops();
        sequence.Pause();
        Frame(5);
        Assert.Equal((0, true, false), (thing.LocalPosition.X, sequence.IsActive, sequence.IsPlaying));
        sequence.JumpTo(2 * 2 + 1.5f);
        Assert.Equal(2, thing.LocalPosition.X);
        sequence.Play();
        Frame(0.25);
        Assert.Equal(2.5f, thing.LocalPosition.X);
        Frame(0.5);
        Assert.Equal(0.25f, thing.LocalPosition.X);
        sequence.JumpTo(0.5f);
        Assert.Equal(0.5f, thing.LocalPosition.X);
        Assert.Equal(["second"], story);
    }

    [Fact]
    public void What_cannot_stand_in_a_sequence_is_refused()
    {
        var sequence = new Sequence().Then(Tween.After(1, () => { }));
        var part = thing.MoveXTo(1, 1);
        sequence.Then(part);
        part.Kill();
        Assert.True(part.IsActive);
        Assert.Throws<InvalidOperationException>(() => new Sequence().Then(part));
        Assert.Throws<InvalidOperationException>(() => sequence.Then(thing.MoveXTo(1, 1).Loops()));
        Assert.Throws<InvalidOperationException>(() => part.Loops());
        Frame();
        Assert.Throws<InvalidOperationException>(() => sequence.Wait(1));
    }

    private Tween Part(string name, float seconds) =>
        Tween.Value(0f, 1f, seconds, _ => { }).OnStart(() => Tell(name)).OnComplete(() => Tell(name + " ends"));

    private void Tell(string what) => story.Add(FormattableString.Invariant($"{clock:0.0} {what}"));

    private void Play(double seconds)
    {
        for (int i = 1; i <= seconds * 10; i++)
        {
            clock = i / 10.0;
            Frame(0.1);
        }
    }
}
