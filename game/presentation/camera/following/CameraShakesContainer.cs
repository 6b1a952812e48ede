using Kvor.Services;
using Kvor.Tuning;

namespace Quellan.Cameras;

/// <summary>Hangs the game's camera on a root of its own, so that it can shake while something else moves it.</summary>
public sealed class CameraShakesContainer : Component
{
    [Service] private IUaService uaService;

    private Transform? cameraTransform;
    private Transform? parentBackup;
    private Transform? shakesRoot;
    private Tween? infiniteShakeTween;

    public Transform ShakesRoot => shakesRoot ?? throw new InvalidOperationException($"{this} has no root yet.");

    protected override void Created()
    {
        cameraTransform = (GameManager.InstanceIfExist?.GameCamera ?? Get<Camera>())?.Transform ?? throw new InvalidOperationException($"{this} finds no camera to shake.");
        parentBackup = cameraTransform.Parent;
        shakesRoot = new SceneObject("Shakes_root").Transform;
        (shakesRoot.Position, shakesRoot.Rotation) = (cameraTransform.Position, cameraTransform.Rotation);
        cameraTransform.SetParent(shakesRoot);
        Rest();
    }

    protected override void Destroyed() => infiniteShakeTween.Kill();

    /// <summary>The game never asked for a single one.</summary>
    public void Shake(float duration, Vector3 strength, int vibrato, float randomness) { }

    /// <inheritdoc cref="Shake"/>
    public void Punch(float duration, Vector3 punch, int vibrato, float elasticity) { }

    public void BeginInfiniteShake(float duration, Vector3 strength, int vibrato, float randomness)
    {
        EndInfiniteShake();
        infiniteShakeTween = cameraTransform!.ShakePlace(duration, strength, vibrato, randomness).Late().Loops(-1).EndsWith(this);
    }

    public void EndInfiniteShake()
    {
        if (infiniteShakeTween is null)
            return;
        infiniteShakeTween.Kill();
        infiniteShakeTween = null;
        PrepareShake();
    }

    /// <summary>The camera stands still on its root.</summary>
    public void PrepareShake()
    {
        Tweens.Kill(this);
        Rest();
    }

    public void StopAll()
    {
        EndInfiniteShake();
        PrepareShake();
    }

    private void Rest() => (cameraTransform!.LocalPosition, cameraTransform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
}

public static class CameraExtension
{
    /// <summary>The one on the camera's object, or a new one.</summary>
    public static CameraShakesContainer GetOrAddShakesContainer(this Camera camera) => camera.Get<CameraShakesContainer>() ?? camera.Owner.Add<CameraShakesContainer>();
}
