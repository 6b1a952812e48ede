using Modules.Sound;
using Quellan.Pipes;

namespace Tests.Game.Pipes;

/// <summary>One loop for all that pours.</summary>
public sealed class PourSoundTest : EngineTest
{
    private readonly SoundManager manager = Assets.Load<SoundManager>("Prefabs/Sound/SoundManager")!.Copy();
    private readonly List<AudioSource> sources = [];

    [Fact]
    public void It_belongs_to_the_latest_liquid_that_still_pours()
    {
        var text = NetworkText.Read(
            """
            Start (1, gives Water) - A (1, 1 open) - Flask (1, makes Acid)
            A | Tub (1, takes Water)
            at 3: A | Flask
            at 6: A - Tub
            at 9: restart
            """
        );
        var network = new PipeNetwork(text);
        Hears();
        Frames(100, 0.02);
        Hears("water");
        // Acid came last, but it runs dry.
        network.Do(text.Moments[0]);
        Frames(150, 0.02);
        Hears("water");
        network.Do(text.Moments[1]);
        Frames(100, 0.02);
        Hears();
        // A second try is no silent one.
        network.Do(text.Moments[2]);
        Frames(100, 0.02);
        Hears("water");
    }

    /// <summary>Several ends close or open in the same moment, and each of them ends the loop and begins it anew.</summary>
    [Fact]
    public void It_is_heard_when_several_ends_change_at_once()
    {
        var text = NetworkText.Read(
            """
            Start (1, gives Water, 1 open) - A (1, 3 open)
            A | B (1)
            A | C (1)
            at 2: A - B
            at 2: A - C
            """
        );
        var network = new PipeNetwork(text);
        Frames(100, 0.02);
        Hears("water");
        foreach (var moment in text.Moments)
            network.Do(moment);
        Frames(100, 0.02);
        Hears("water");
    }

    private void Hears(params string[] loops)
    {
        World.All(sources);
        var heard = sources.Where(static source => source is { IsLooping: true, IsMuted: false }).Select(static source => source.Clip);
        Assert.Equal(loops.Select(key => manager.Catalogue[key].LoadReferencedClip()), heard);
    }
}
