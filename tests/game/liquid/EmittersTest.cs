using static MeshMarker;

namespace Tests.Game.Liquids;

/// <summary>Fire and foam that come out of marked things, in the scene that shows both.</summary>
public sealed class EmittersTest : EngineTest
{
    private readonly SceneObject scene = Assets.Load<SceneObject>("Scenes/FireAndFoam")!.Copy();

    [Fact]
    public void Marked_things_burn_for_good_once_they_are_lit()
    {
        var fire = scene.GetBelow<FireController>()!;
        var flames = new List<ParticleEffect>();
        fire.GetBelow(flames);
        flames.RemoveAll(static flame => flame.Name != "Flames");
        Frames(10);
        Assert.All(flames, static flame => Assert.Equal(0, flame.Count));

        fire.SetEffectActive = true;
        Frames(120);
        Assert.Equal(2, flames.Count);
        foreach (var flame in flames)
        {
            Assert.InRange(flame.Count, 20, 80);
            // It stands on what burns.
            var thing = flame.Shape.Surface!;
            Assert.Equal(flame.Transform.Parent, thing.Transform.Parent);
            var particles = new Particle[flame.Count];
            flame.Read(particles);
            Assert.All(particles, particle => Assert.InRange(particle.Position.X - thing.Transform.Position.X, -5, 5));
        }
    }

    [Fact]
    public void Foam_runs_down_and_slows_to_rest()
    {
        var person = new SceneObject("person");
        person.Add<MeshRenderer>().Mesh = Assets.Load<Mesh>("Effects/Models/Ball");
        person.Add<MeshMarker>().myMeshPart = MeshPart.Body;
        var shower = Assets.Load<SceneObject>("Prefabs/VFX/InGame/VFX_Final_Bubbles")!.Copy().GetBelow<FoamController>()!;
        Frame();
        shower.IsShowerActivated = true;
        Frames(90);
        var foam = shower.GetBelow<ParticleEffect>()!;
        var bubbles = new Particle[foam.Count];
        foam.Read(bubbles);
        Assert.NotEmpty(bubbles);
        Assert.All(bubbles, static bubble => Assert.Equal(-bubble.Remaining / bubble.StartLife, bubble.Velocity.Y, 0.02f));
        Frames(600);
        Assert.Equal(0, foam.Count);
    }
}
