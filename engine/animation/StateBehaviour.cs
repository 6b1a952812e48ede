namespace Engine;

/// <summary>
/// Code for one state of an <see cref="AnimatorController"/>. Each animator has its own: <see cref="Animator.Behaviour{T}"/>.
/// <see cref="Left"/> follows each <see cref="Entered"/>, also when the animator is switched off or destroyed.
/// </summary>
public abstract class StateBehaviour
{
    protected internal virtual void Entered(Animator animator) { }

    protected internal virtual void Left(Animator animator) { }

    internal StateBehaviour Copy() => (StateBehaviour)MemberwiseClone();
}
