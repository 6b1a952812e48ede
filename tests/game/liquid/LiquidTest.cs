using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Liquids;

/// <summary>An empty segment that the player sees, with the game's own drops and liquids.</summary>
public abstract class LiquidTest : EngineTest
{
    private readonly List<LiquidParticle> drops = [];

    protected LiquidTest()
    {
        Camera = new SceneObject("camera").Add<Camera>();
        Camera.Transform.Position = new Vector3(0, 0, -40);
        Chance.Seed(5);
    }

    protected Camera Camera { get; }

    protected LevelSegment Segment { get; } = new SceneObject("segment").Add<LevelSegment>();

    /// <summary>Those that are seen.</summary>
    protected List<LiquidParticle> Drops
    {
        get
        {
            Segment.GetBelow(drops);
            return drops;
        }
    }

    /// <param name="life">0 is for ever.</param>
    protected LiquidSource Source(Vector3 place, LiquidType liquid = LiquidType.Water, float rate = 10, float speed = 0, float life = 0, int color = 0)
    {
        var source = Assets.Load<LiquidSource>("Prefabs/Liquid/Source")!.Copy(place, Quaternion.Identity, Segment.Transform);
        source.ParticleSystemInfo = source.ParticleSystemInfo with
        {
            particle = Assets.Load<SceneObject>("Prefabs/Liquid/Drop")!,
            liquid = liquid,
            colorIndex = color,
            rate = rate,
            speed = speed,
            life = life,
            angleVariance = 0,
            spawnRadius = 0,
            startScale = 2,
            endScale = 1,
        };
        return source;
    }

    protected LiquidParticle Drop(LiquidSource source)
    {
        var before = Drops.ToHashSet();
        source.EmitParticle();
        return Assert.Single(Drops, drop => !before.Contains(drop));
    }
}
