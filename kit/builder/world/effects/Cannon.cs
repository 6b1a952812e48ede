namespace Modules.Builder;

/// <summary>The parts of a cannon, for whoever aims or moves it.</summary>
public sealed class Cannon : Component
{
    [field: Authored] public Transform? GrindableOnShotRoot { get; }
    [field: Authored] public Transform? RotateYawRoot { get; }
    [field: Authored] public Transform? RotatePitchRoot { get; }
    [field: Authored] public CannonAnimation Animation { get; }
    [field: Authored] public Transform? PhysicsRoot { get; }
}

/// <summary>Fires. The clip of the shot says when the powder burns and when the ball leaves.</summary>
public sealed class CannonAnimation : Component
{
    private static readonly int shot = Engine.Animator.Parameter("Shot");

    [Authored] private Animator animator;
    [Authored] private Transform shotVfxRoot;

    /// <summary>Seen while the powder burns.</summary>
    [Authored] private SceneObject powerVfxRoot;

    [Authored] private SceneObject? shotVfx;

    private Action? shotCallback;

    /// <param name="callback">When the ball has left.</param>
    public void PlayShotAnimations(Action? callback)
    {
        shotCallback = callback;
        animator.SetTrigger(shot);
    }

    public void ShotStart() => powerVfxRoot.IsActive = true;

    public void ShotEnd()
    {
        powerVfxRoot.IsActive = false;
        shotVfx?.Copy(shotVfxRoot);
        shotCallback?.Invoke();
    }

    protected override void Created() => powerVfxRoot.IsActive = false;
}
