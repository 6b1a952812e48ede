namespace Engine;

/// <summary>
/// An object attached to a state of an <see cref="AnimatorController"/>. Each animator has its own; find it with <see cref="Animator.Behaviour{T}"/>.
/// "Left" comes for every state that was entered: also when another one is played, and when the animator is switched off or destroyed.
/// </summary>
public abstract class StateBehaviour
{
    protected internal virtual void Entered(Animator animator) { }

    protected internal virtual void Left(Animator animator) { }

    internal StateBehaviour Copy() => (StateBehaviour)MemberwiseClone();
}
