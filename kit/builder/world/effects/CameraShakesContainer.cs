namespace Modules.Builder;

/// <summary>
/// Puts a place of its own above the town's camera. Whoever moves the camera moves that one, and shakes move the camera within it.
/// </summary>
public sealed class CameraShakesContainer : Component
{
    private Transform? shakesRoot;
    private Tween? infiniteShakeTween;

    /// <exception cref="InvalidOperationException">Its object was never active.</exception>
    public Transform ShakesRoot
    {
        get => shakesRoot ?? throw new InvalidOperationException($"{this} has no root yet: its object was never active.");
        set => shakesRoot = value;
    }

    private Transform CameraTransform => BuilderController.Instance!.BuilderCamera.Transform;

    public void Shake(float duration, Vector3 strength, int vibrato = 10, float randomness = 90) =>
        Play(() => CameraTransform.ShakePlace(duration, strength, vibrato, randomness));

    public void Punch(float duration, Vector3 punch, int vibrato = 10, float elasticity = 1) =>
        Play(() => CameraTransform.PunchPlace(punch, duration, vibrato, elasticity));

    /// <summary>Until it is ended. Nothing else shakes the camera meanwhile.</summary>
    public void BeginInfiniteShake(float duration, Vector3 strength, int vibrato = 10, float randomness = 90)
    {
        EndInfiniteShake();
        infiniteShakeTween = CameraTransform.ShakePlace(duration, strength, vibrato, randomness).Loops().Unscaled();
    }

    public void EndInfiniteShake()
    {
        if (infiniteShakeTween is null)
            return;
        infiniteShakeTween.Kill();
        infiniteShakeTween = null;
        PrepareShake();
    }

    public void StopAll()
    {
        EndInfiniteShake();
        PrepareShake();
    }

    /// <summary>The camera stands still in its place.</summary>
    public void PrepareShake()
    {
        Tweens.Kill(this);
        (CameraTransform.LocalPosition, CameraTransform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    protected override void Created()
    {
        var camera = CameraTransform;
        var root = new SceneObject("Shakes_root", camera.Parent).Transform;
        (root.Position, root.Rotation) = (camera.Position, camera.Rotation);
        ShakesRoot = root;
        camera.SetParent(root);
        PrepareShake();
    }

    private void Play(Func<Tween> shake)
    {
        if (infiniteShakeTween is not null)
            return;
        PrepareShake();
        shake().Unscaled().Tag(this);
    }
}

public static class CameraExtension
{
    public static CameraShakesContainer GetOrAddShakesContainer(this Camera camera) =>
        camera.Get<CameraShakesContainer>() ?? camera.Owner.Add<CameraShakesContainer>();
}
