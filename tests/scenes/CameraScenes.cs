using Quellan.Cameras;

namespace Scenes;

/// <summary>Cameras that move by themselves.</summary>
public sealed class CameraScenes : SceneBook
{
    /// <summary>A present flies, and a camera after it: it closes in from behind, passes at its side, flies ahead, and ends beside it.</summary>
    public IEnumerable<SceneStep> Flight()
    {
        const float Seconds = 5;
        var scene = Assets.Load<SceneObject>("Scenes/Flight")!.Copy();
        var follower = scene.GetBelow<CameraCombinedFollowDistantly>()!;
        var present = World.Find("Present")!.Transform;
        var behind = Matrix4x4.CreateTranslation(0, 2, -14);
        follower.Initialize(
            behind,
            [
                new CameraFollowDistantlyConfig(),
                new CameraFollowDistantlyConfig { InitialOffset = new Vector3(11, 2, 2), InitialRotationOffset = new Vector3(8, -50, 0) },
                new CameraFollowDistantlyConfig { InitialOffset = new Vector3(-10, 3, 1), InitialRotationOffset = new Vector3(12, 40, 0), EndTargetOffset = new Vector3(0, 1, -9) },
            ]
        );
        follower.SetTarget(present);
        yield return Do("off it goes", () => present.MoveTo(new Vector3(40, 4, 0), Seconds, Ease.InOutSine));
        yield return Until("the camera is near", () => Vector3.Distance(follower.Transform.Position, present.Position) < 15, 0.5f);
        yield return Watch("it flies", Seconds);
        yield return Do("that was it", follower.Finish);
        yield return Until("the camera stands beside it, and follows no more", () => !follower.Exists(), 1.5f);
    }
}
