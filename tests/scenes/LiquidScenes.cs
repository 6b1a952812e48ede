using Kvor.Services;
using static Quellan.Pipes.BaseConnector;

namespace Scenes;

/// <summary>Liquid that has left its pipes.</summary>
public sealed class LiquidScenes : SceneBook
{
    private readonly List<LiquidSource> sources = [];

    /// <summary>All seven liquids side by side, lying in basins and poured.</summary>
    public IEnumerable<SceneStep> Ponds()
    {
        Show("Scenes/Ponds").GetBelow(sources);
        yield return Watch("they come to rest", 2);
        yield return Do("pour some more", () => sources.ForEach(static source => source.Play()));
        yield return Watch("it runs in", 3);
    }

    /// <summary>Pull the ring, or wait: 300 drops fall into funnels, run on through pipes, and end in a shower.</summary>
    public IEnumerable<SceneStep> Funnels()
    {
        var segment = Begin("Scenes/Funnels");
        bool isWon = false;
        segment.OnComplete += () => isWon = segment.WasSegmentCompletedSuccessfully;
        var pin = segment.Transform.Children.First(static child => child.Name == "Pin");
        var ring = pin.Owner.Add<PulledRing>();
        yield return Watch("a pin holds them back", 2);
        yield return Do("pull it", ring.Pull);
        yield return Until("the shower has its water", () => isWon, 15);
        yield return Watch("they are glad", 6);
    }

    /// <summary>Fire goes out under water and under foam, and foam covers somebody who likes it.</summary>
    public IEnumerable<SceneStep> FireAndFoam()
    {
        var segment = Begin("Scenes/FireAndFoam");
        segment.GetBelow(sources);
        var fires = new List<Fire>();
        segment.GetBelow(fires);
        segment.GetBelow<FireController>()!.SetEffectActive = true;
        yield return Watch("it burns", 3);
        yield return Do("open all pipes", () =>
        {
            sources.ForEach(static source => source.Play());
            segment.LevelResultsController!.SuccessfulFinish(LiquidType.Foam, segment.GirlCharacterPlace);
        });
        yield return Until("both fires are out", () => !fires.Exists(static fire => fire.IsBurning), 8);
        yield return Do("close them", () => sources.ForEach(static source => source.Stop()));
        yield return Watch("steam is left", 4);
    }

    private static LevelSegment Begin(string scene)
    {
        var segment = Show(scene).Get<LevelSegment>()!;
        ServicesHub.Instance.LevelService.Initialize();
        segment.Initialize();
        return segment;
    }

    private static SceneObject Show(string scene)
    {
        Assets.Load<SceneObject>("Prefabs/Liquid/LiquidCamera")!.Copy(Stage.Camera().Transform);
        return Assets.Load<SceneObject>(scene)!.Copy();
    }

    /// <summary>Burns lower with each drop that falls into it.</summary>
    public sealed class Fire : Component, IFlatTriggerListener
    {
        [Authored] private ParticleEffect flames;
        [Authored] private ParticleEffect steam;

        /// <summary>Drops that it takes.</summary>
        [Authored] private int strength = 40;

        private int drops;

        public bool IsBurning => drops < strength;

        public void TriggerEntered(FlatCollider other)
        {
            if (!IsBurning || other.Get<LiquidParticle>() is null)
                return;
            flames.Rate *= 1 - 1f / (strength - drops);
            drops++;
            steam.Emit(1);
            if (!IsBurning)
                flames.Stop();
        }
    }

    /// <summary>A pin that leaves when its ring is touched.</summary>
    private sealed class PulledRing : Component
    {
        private bool isPulled;

        public void Pull()
        {
            if (isPulled)
                return;
            isPulled = true;
            Transform.MoveTo(Transform.Position + new Vector3(16, 0, 0), 0.7f, Ease.InCubic).EndsWith(this);
        }

        protected override void Update()
        {
            var way = Camera.Main!.ScreenToWorld(new Vector3(Pointer.Position, 0)) - Transform.Position;
            if (Pointer.IsHeld && way is { X: > -3 and < 7, Y: > -1.5f and < 1.5f })
                Pull();
        }
    }
}
