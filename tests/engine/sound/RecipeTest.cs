using Engine.Synthesis;

namespace Tests.Sound;

public sealed class RecipeTest : IDisposable
{
    private const string Book = """
        !SoundBook
        groups:
          toy: { loudness: -20, room: -20, vary: 1, takes: 3 }
        materials:
          bar: { modes: [1 0 300, 2.76 -6 150], at: C5 }
        speakers:
          man: { pitch: 120 }
        instruments:
          bell: { layers: [{ strike: bar }] }
        """;

    private readonly ContentFixture content = new();

    public RecipeTest() => content.Write("Sounds/Toybox.yaml", Book);

    public void Dispose() => content.Dispose();

    [Theory]
    [InlineData("{ wave: Saw, pitch: 0:200 50:C5, vibrato: 5 0.2, decay: 300, filter: [low 900 q2, peak 500 +6], drive: 6 }")]
    [InlineData("{ strike: bar, pitch: C5|E5, contact: 0.1..2, scatter: { every: 0:10 100:40, for: 200, climb: 12 } }")]
    [InlineData("{ bubble: 3..6, rise: 0.3, pan: -1..1, scatter: { every: 20, for: 300 } }")]
    [InlineData("{ speak: man, say: ha hey, tune: 0>5 3, beat: 120 200 }")]
    [InlineData("{ play: bell, notes: \"C5+E5 - [G5 .]\", step: 90 }")]
    public void Every_source_sounds_at_its_groups_loudness_and_never_twice_the_same(string layer)
    {
        var clip = Load($"!Sound\ngroup: toy\nlength: 400\nlayers:\n  - {layer}");
        Assert.Equal((0.4, 3), (Math.Round(clip.Length, 3), clip.Takes));
        using var first = clip.Recipe!.Master(SoundBook.Current, "x", 0);
        using var again = clip.Recipe.Master(SoundBook.Current, "x", 0);
        using var other = clip.Recipe.Master(SoundBook.Current, "x", 1);
        Assert.Equal(clip.Frames, first.Length);
        Assert.True(first.Left.SequenceEqual(again.Left), "The same take must sound the same on every machine.");
        Assert.False(first.Left.SequenceEqual(other.Left), "Another take must not.");
        var report = SoundReport.Of(first);
        Assert.InRange(report.Loudness, -20.5, -19.5);
        Assert.InRange(report.Peak, -40, -1.4);
    }

    [Fact]
    public void What_repeats_takes_turns()
    {
        var clip = Load("!Sound\ngroup: toy\nlength: 100\nlayers:\n  - { wave: Sine, decay: 90 }");
        Mixer.HasOutput = true;
        var source = new SceneObject("toy").Add<AudioSource>();
        source.Clip = clip;
        source.Play();
        Mixer.HasOutput = false;
        // As long as one alone is ready, it is heard again and again.
        Assert.True(SpinWait.SpinUntil(() => clip.NextTake() is { IsReady: true } one && clip.NextTake() is { IsReady: true } other && one != other, TimeSpan.FromSeconds(10)));
        for (int i = 0; i < 20; i++)
            Assert.NotSame(clip.NextTake(), clip.NextTake());
    }

    [Fact]
    public void A_loop_flows_from_its_end_into_its_start()
    {
        var clip = Load("!Sound\ngroup: toy\nloop: 500\nlayers:\n  - { wave: Pink, filter: [low 300] }\n  - { at: 450, wave: Sine, pitch: 220, decay: 200 }");
        using var tape = clip.Recipe!.Master(SoundBook.Current, "x", 0);
        Assert.InRange(SoundReport.Of(tape).Seam!.Value, 0, 3);
    }

    [Fact]
    public void What_is_like_another_takes_over_what_it_does_not_say()
    {
        Load("!Sound\ngroup: toy\nlength: 300\nnote: C4\nlayers:\n  - { wave: Sine, decay: 300 }");
        content.Write("Sounds/higher.yaml", "!Sound\nlike: Sounds/x\nnote: C5");
        var higher = (SoundRecipe)Assets.Load<AudioClip>("Sounds/higher")!.Recipe!;
        Assert.Equal(523.25, higher.Note!.Draw(new Take(new Dice(0))), 0.01);
        Assert.Equal(300, higher.Length);
    }

    [Theory]
    [InlineData("group: toy\nlength: 300\nlayers:\n  - { wave: Sine, dekay: 300 }", "Sounds/x.yaml:5", "dekay")]
    [InlineData("group: toy\nlength: 300\nlayers:\n  - { wave: Sine, decay: 3oo }", "Sounds/x.yaml:5", "3oo")]
    [InlineData("group: toy\nlength: 300\nlayers:\n  - { pitch: 300 }", "Sounds/x.yaml:5", "source")]
    [InlineData("group: toy\nlength: 300\nlayers:\n  - { wave: Sine, decay: 9, filter: [law 300] }", "Sounds/x.yaml:5", "law 300")]
    [InlineData("group: toy\nlayers:\n  - { wave: Sine, decay: 300 }", "Sounds/x.yaml", "length")]
    [InlineData("group: tin\nlength: 300\nlayers:\n  - { wave: Sine, decay: 300 }", "Sounds/x.yaml", "tin")]
    public void A_mistake_is_told_with_its_place(string text, string place, string reason)
    {
        content.Write("Sounds/x.yaml", "!Sound\n" + text);
        Assert.Null(Assets.Load<AudioClip>("Sounds/x"));
        string line = Assert.Single(content.Lines);
        Assert.Contains(place, line, StringComparison.Ordinal);
        Assert.Contains(reason, line, StringComparison.Ordinal);
    }

    private AudioClip Load(string text)
    {
        content.Write("Sounds/x.yaml", text);
        var clip = Assets.Load<AudioClip>("Sounds/x");
        Assert.Empty(content.Lines);
        return clip!;
    }
}
