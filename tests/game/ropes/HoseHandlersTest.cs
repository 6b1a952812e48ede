using Kvor.Services;
using Modules.Sound;
using Quellan.Pipes;

namespace Tests.Game.Ropes;

/// <summary>What a hose lets the player hear and feel while he pulls.</summary>
public sealed class HoseHandlersTest : EngineTest
{
    private readonly SoundManager manager = Assets.Load<SoundManager>("Prefabs/Sound/SoundManager")!.Copy();
    private readonly ElasticRopeController rope = Assets.Load<ElasticRopeController>("Scenes/Rope")!.Copy();
    private readonly HoseSoundHandler sound;

    public HoseHandlersTest() => sound = rope.Owner.Add<HoseSoundHandler>();

    [Fact]
    public void At_full_length_it_creaks_once_and_keeps_knocking()
    {
        var tension = new HoseTensionController(sound, rope, 12, ServicesHub.Instance.Sounds);
        sound.OnFingerTouch(default);
        tension.UpdateHoseLength(11.79f);
        Frame();
        Assert.Equal((0, 0), (Heard("gofra_collision"), Haptics.Count(HapticType.MediumImpact)));

        Pull(5);
        Assert.Equal((1, 1), (Heard("gofra_collision"), Haptics.Count(HapticType.MediumImpact)));
        Pull(60);
        Assert.Equal((0, 3), (Heard("gofra_collision"), Haptics.Count(HapticType.MediumImpact)));

        tension.IsHoseMaxTensionReached = false;
        Frames(50, 0.02);
        Assert.Equal(3, Haptics.Count(HapticType.MediumImpact));

        void Pull(int steps)
        {
            for (int i = 0; i < steps; i++)
            {
                tension.UpdateHoseLength(11.81f);
                Frame(0.02);
            }
        }
    }

    [Fact]
    public void It_rustles_while_the_finger_moves()
    {
        sound.OnFingerTouch(new Vector2(1, 1));
        Assert.Equal((true, true, false), (Rustles(new Vector2(2, 1)), Rustles(new Vector2(1, 3)), Rustles(null)));
        Assert.Equal((true, false), (Rustles(new Vector2(2, 1)), Rustles(new Vector2(1.04f, 1))));
        // It creaks on under a finger that rests.
        sound.ShouldSignalHoseMaxLengthReached = true;
        Assert.True(Rustles(null));
        sound.OnFingerTouchEnd();
        Frames(2);
        Assert.Equal(0, Heard("hose"));

        bool Rustles(Vector2? finger)
        {
            if (finger is { } place)
                sound.OnFingerDrag(place);
            Frame();
            return Playing("hose").Single().IsPlaying;
        }
    }

    private int Heard(string key) => Playing(key).Count();

    private IEnumerable<AudioSource> Playing(string key)
    {
        var sources = new List<AudioSource>();
        World.All(sources);
        var clip = manager.Catalogue[key].LoadReferencedClip();
        return sources.Where(source => source.Clip == clip);
    }
}
