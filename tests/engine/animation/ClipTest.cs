namespace Tests;

public sealed class ClipTest : EngineTest
{
    private readonly ContentFixture content = new();

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void A_clip_moves_whatever_it_names()
    {
        content.Write("Signs/Open.txt", "open");
        var player = Play(
            """
            moves:
              .: { squash: { 0: 1, 1: 0.25 } }
              Head: { turn: { 0: 0, 1: 90 go }, active: { 0: true, 0.5: false } }
              Head/Hat: { x: { 0: 1, 1: 3 }, move.y: { 0: hump 2 2 } }
              Lamp: { color: { 0: '#000', 1: '#FFF glide' }, Lamp.power: { 0: 0, 1: 10 }, word: { 0: Off, 0.5: On }, sign: { 0: Signs/Open } }
              Pet?: { y: { 0: 1 } }
            length: 1
            """
        );
        var (head, hat, lamp) = (player.Transform.Child(0), player.Transform.Child(0).Child(0), player.Transform.Child(1).Get<Lamp>()!);
        head.LocalAngles = new Vector3(0, 0, 10);
        hat.LocalPosition = new Vector3(5, 5, 5);

        Frames(29);
        Assert.Equal((true, Lamp.Switch.Off), (head.Owner.IsActive, lamp.Word));
        Frames(32);
        Assert.Equal(new Vector3(2, 0.25f, 2), player.Transform.LocalScale);
        Assert.Equal(100, head.LocalAngles.Z, 1e-3);
        Assert.False(head.Owner.IsActive);
        Assert.Equal(8, hat.LocalPosition.X, 1e-3);
        Assert.Equal(7, hat.LocalPosition.Y, 1e-3);
        Assert.Equal((Color.White, 10, Lamp.Switch.On), (lamp.Color, lamp.Power, lamp.Word));
        Assert.Equal("open", lamp.Sign?.Text);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void What_it_does_not_find_is_told()
    {
        Play("moves: { Heart: { y: { 0: 1 } }, Lamp: { heat: { 0: 1 }, word: { 0: Bright }, sign: { 0: Signs/None }, turn.u: { 0: 9 } } }");
        Frames(2);
        Assert.Collection(
            TakeErrors(),
            static error => Assert.Contains("nothing below it is called 'Heart'", error, StringComparison.Ordinal),
            static error => Assert.Contains("has no 'heat'", error, StringComparison.Ordinal),
            static error => Assert.Contains("Bright", error, StringComparison.Ordinal),
            static error => Assert.Contains("there is no TextAsset 'Signs/None'", error, StringComparison.Ordinal),
            static error => Assert.Contains("has no 'turn.u'", error, StringComparison.Ordinal)
        );

        content.Write("Sway.yaml", "!AnimationClip\nmoves: { .: { y: { 0: sway 1 0 } } }");
        Assert.Null(Assets.Load("Sway"));
        Assert.Contains("'sway 1 0' takes no time", Assert.Single(TakeErrors()), StringComparison.Ordinal);
    }

    [Fact]
    public void Events_call_methods_by_name()
    {
        var player = Play("{ loops: true, length: 0.5, events: { 0: Begin, 0.1: Say hello you, 0.2: Count 3, 0.3: Fail, 0.4: Missing, 0.5: End } }");
        var receiver = player.Owner.Add<Receiver>();
        Frame();
        Assert.Equal(["begin"], receiver.Story);
        Frame(1.01);
        Assert.Equal(["begin", "hello you", "3", "end", "begin", "hello you", "3", "end", "begin"], receiver.Story);
        Assert.Equal(4, TakeErrors().Count);
    }

    [Fact]
    public void A_player_stops_rewinds_and_changes_its_pace()
    {
        var player = Play("moves: { .: { y: { 0: 0, 1: 10 } } }");
        player.Speed = 2;
        Frames(15);
        player.Stop();
        Frames(15);
        Assert.Equal(5, player.Transform.LocalPosition.Y, 1e-3);
        player.Play();
        player.Rewind();
        player.Pose();
        player.Stop();
        Assert.Equal(0, player.Transform.LocalPosition.Y);
        player.Play();
        Frames(100);
        Assert.Equal(10, player.Transform.LocalPosition.Y);
        player.Play();
        Frames(15);
        Assert.Equal(5, player.Transform.LocalPosition.Y, 1e-3);
    }

    private ClipPlayer Play(string clip)
    {
        content.Write("Toy.yaml", $"ClipPlayer: {{ clip: Clip }}\nchildren:\n  Head: {{ children: {{ Hat: }} }}\n  Lamp: {{ Lamp: }}");
        content.Write("Clip.yaml", "!AnimationClip\n" + clip);
        return Assets.Load<ClipPlayer>("Toy")!.Copy();
    }

    internal sealed class Lamp : Component
    {
        [Authored] private float power = 1;

        public Color Color { get; set; }

        public float Power => power;

        public Switch Word { get; set; }

        public TextAsset? Sign { get; set; }

        internal enum Switch
        {
            Off,
            On,
        }
    }

    internal sealed class Receiver : Component
    {
        public List<string> Story { get; } = [];

        public void Begin() => Story.Add("begin");

        private void Say(string text) => Story.Add(text);

        private void Count(int number) => Story.Add($"{number}");

        private void Fail() => throw new InvalidOperationException("on purpose");

        private void End() => Story.Add("end");
    }
}
