using Quellan.Cameras;

namespace Tests.Game;

public sealed class FollowingCameraTest : EngineTest
{
    private readonly Transform target = new SceneObject("target").Transform;

    [Fact]
    public void It_passes_its_framings_as_the_target_travels()
    {
        using var content = new ContentFixture();
        content.Write("Eye.yaml", "Camera:\nCameraCombinedFollowDistantly: { flightDistance: 10 }");
        var follower = Assets.Load<CameraCombinedFollowDistantly>("Eye")!.Copy();
        var target = new SceneObject("target").Transform;
        follower.Initialize(
            Matrix4x4.CreateTranslation(0, 0, -10),
            [new(), new() { InitialOffset = new Vector3(4, 0, 0) }, new() { InitialOffset = new Vector3(0, 6, 0), EndTargetOffset = new Vector3(0, 0, -3) }]
        );
        follower.SetTarget(target);
        Assert.Throws<InvalidOperationException>(() => follower.SetTarget(target));
        Frames(20);
        Assert.Equal(new Vector3(0, 0, -10), Seen());

        Travel(5);
        Assert.Equal(new Vector3(4, 0, -10), Seen());
        // The frame between two framings belongs to neither.
        Travel(5.2f);
        Assert.Equal(new Vector3(0, 6, -10), Seen());
        Travel(50);
        Assert.Equal(new Vector3(0, 6, -10), Seen());

        follower.Finish();
        Frames(70);
        Assert.False(follower.Exists());
        Assert.Equal(-3, Camera.Main!.Transform.Position.Z, 1e-3f);

        void Travel(float way)
        {
            for (int i = 0; i < 50; i++)
            {
                target.Position += new Vector3(way / 50, 0, 0);
                Frame();
            }
            Frame();
        }

        Vector3 Seen()
        {
            var seen = follower.Transform.Position - target.Position;
            return new Vector3(MathF.Round(seen.X, 2), MathF.Round(seen.Y, 2), MathF.Round(seen.Z, 2));
        }
    }

    [Fact]
    public void A_shaken_camera_comes_back_to_its_root()
    {
        var camera = new SceneObject("eye", target).Add<Camera>();
        camera.Transform.Position = new Vector3(1, 2, 3);
        var shakes = camera.GetOrAddShakesContainer();
        Assert.Same(shakes, camera.GetOrAddShakesContainer());
        shakes.BeginInfiniteShake(0.5f, Vector3.One, 10, 90);
        Frames(100);
        Assert.NotEqual(new Vector3(1, 2, 3), camera.Transform.Position);
        shakes.EndInfiniteShake();
        Frame();
        Assert.Equal(new Vector3(1, 2, 3), camera.Transform.Position);
        Assert.Same(shakes.ShakesRoot, camera.Transform.Parent);
    }
}
