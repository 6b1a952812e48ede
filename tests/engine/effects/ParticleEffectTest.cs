using System.Runtime.CompilerServices;

namespace Tests;

public sealed class ParticleEffectTest : EngineTest
{
    private readonly ContentFixture content = new();

    protected override void CleanUp() => content.Dispose();

    [Theory]
    [InlineData("rate: 60, life: 9", 59, 60)]
    [InlineData("rate: 60, life: 9, loops: yes", 119, 120)]
    [InlineData("rate: 60, life: 0.5, loops: yes", 29, 31)]
    [InlineData("rate: 60, life: 9, delay: 1.5", 29, 30)]
    [InlineData("bursts: [{ count: 3 }, { at: 0.5, count: 4 }], life: 9", 7, 7)]
    [InlineData("bursts: { at: 0.5, count: 4 }, life: 9, loops: yes", 8, 8)]
    [InlineData("bursts: { count: 10 }, playsAtOnce: no", 0, 0)]
    public void After_two_seconds_there_are(string fields, int atLeast, int atMost)
    {
        var effect = Make(fields);
        Frames(120);
        Assert.InRange(effect.Count, atLeast, atMost);
    }

    [Fact]
    public void Play_stop_and_clear_reach_the_effects_below()
    {
        content.Write(
            "Effect.yaml",
            """
            ParticleEffect: { rate: 60, life: 0.5, loops: yes }
            children:
              Smoke: { children: { Spark: { ParticleEffect: { bursts: [{ count: 5 }, { at: 0.3, count: 1 }], life: 0.5 } } } }
            """
        );
        var effect = Assets.Load<ParticleEffect>("Effect")!.Copy();
        var spark = effect.Transform.Child(0).Child(0).Get<ParticleEffect>()!;
        Frames(6);
        Assert.Equal(5, spark.Count);
        effect.Stop(withChildren: false);
        Assert.Equal((false, true), (effect.IsPlaying, spark.IsPlaying));
        effect.Clear();
        Assert.Equal((0, 0), (effect.Count, spark.Count));
        Assert.Equal((false, true), (effect.IsAlive(withChildren: false), effect.IsAlive()));

        // What was cleared is shown again, and what plays is not played twice. After its last burst it may begin anew.
        effect.Play();
        Frames(2);
        effect.Play();
        Frames(2);
        Assert.Equal(5, spark.Count);
        Frames(30);
        effect.Play();
        Frames(2);
        Assert.Equal(6, spark.Count);
        effect.Stop();
        Frames(60);
        Assert.False(effect.IsAlive());
    }

    [Fact]
    public void Live_particles_are_read_changed_and_written_back()
    {
        var effect = Make("life: 2, speed: 1, playsAtOnce: no");
        effect.Emit(40);
        effect.Transform.Position = new Vector3(100, 0, 0);
        Frame(0.5);
        var buffer = new Particle[30];
        Assert.Equal(30, effect.Read(buffer));
        foreach (ref var particle in buffer.AsSpan())
        {
            Assert.Equal(1.5f, particle.Remaining, 1e-4);
            Assert.Equal(0.5f, particle.Position.Y, 1e-4);
            particle.Velocity = new Vector3(0, -1.5f * particle.Remaining / particle.StartLife, 0);
            particle.Remaining = 0.3f;
        }
        effect.Write(buffer);
        Assert.Equal(30, effect.Count);
        Frame(0.2);
        effect.Read(buffer);
        Assert.Equal(0.5f - 1.125f * 0.2f, buffer[0].Position.Y, 1e-4);
        Frame(0.2);
        Assert.Equal(0, effect.Count);
    }

    [Fact]
    public void Everything_grows_with_the_object()
    {
        var effect = Make("life: 9, speed: 2, size: 0.5, gravity: [0, -1], playsAtOnce: no, carries: yes");
        effect.Transform.LocalScale = new Vector3(10);
        effect.Emit(1);
        Frame(1);
        var particle = new Particle[1];
        effect.Read(particle);
        Assert.Equal(5, particle[0].StartSize);
        Assert.Equal(15, particle[0].Position.Y, 0.2f);
        effect.Transform.Position = new Vector3(7, 0, 0);
        Frame(0.001);
        effect.Read(particle);
        Assert.Equal(7, particle[0].Position.X, 1e-3);
    }

    [Fact]
    public void A_warm_effect_begins_in_the_middle()
    {
        var effect = Make("rate: 10, life: 2, loops: yes, prewarms: yes");
        Frame();
        Assert.InRange(effect.Count, 18, 21);
    }

    [Fact]
    public void Particles_come_from_the_skin_of_a_mesh_that_moves()
    {
        var mesh = new Mesh();
        mesh.Set([new(0, 0, 0), new(0, 4, 0), new(4, 0, 0)], normals: [], uvs: [], [0, 1, 2]);
        var body = new SceneObject("body").Add<MeshRenderer>();
        body.Mesh = mesh;
        var effect = Make("life: 9, speed: 1, playsAtOnce: no");
        effect.Shape.Kind = EmitterKind.Surface;
        effect.Shape.Surface = body;
        body.Transform.Position = new Vector3(10, 0, 5);
        effect.Emit(200);

        var all = new Particle[200];
        effect.Read(all);
        Assert.All(all, static one => Assert.True(one.Position.X >= 10 && one.Position.Y >= 0 && one.Position.X - 10 + one.Position.Y <= 4.001f && one.Position.Z == 5));
        Assert.All(all, static one => Assert.Equal(-1, one.Velocity.Z, 1e-4));
        Assert.InRange(all.Average(static one => one.Position.Y), 1, 1.7);
    }

    [Fact]
    public void What_is_over_keeps_nothing_that_it_was_drawn_with()
    {
        _ = new SceneObject("camera").Add<Camera>();
        var effect = Make("bursts: { count: 3 }, life: 1");
        effect.SharedMaterial = new Material(new Shader("plain", ShaderSource.Parse("plain", static _ => "")));
        var first = Draw();
        Frames(420);
        Assert.False(IsKept(first));

        effect.Play();
        var second = Draw();
        effect.Owner.IsActive = false;
        Assert.False(IsKept(second));

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Draw()
        {
            Frame();
            return new WeakReference(Drawing.Frame()[0][0].Mesh);
        }

        static bool IsKept(WeakReference mesh)
        {
            Drawing.Frame();
            GC.Collect();
            return mesh.IsAlive;
        }
    }

    [Fact]
    public void Three_hundred_particles_are_one_mesh_and_allocate_nothing()
    {
        _ = new SceneObject("camera").Add<Camera>();
        var effect = Make("rate: 300, life: 1, speed: 3, spin: 90, loops: yes, prewarms: yes");
        effect.SharedMaterial = new Material(new Shader("plain", ShaderSource.Parse("plain", static _ => "")));
        Assert.Equal(0, BytesInHundredFrames());
        Assert.Equal(1, Drawing.Frame()[0].Count);
        Assert.Equal(
            0,
            BytesInHundred(static () =>
            {
                Frame();
                Drawing.Frame();
            })
        );
    }

    private ParticleEffect Make(string fields)
    {
        content.Write("Effect.yaml", $"ParticleEffect: {{ {fields} }}");
        return Assets.Load<ParticleEffect>("Effect")!.Copy();
    }
}
