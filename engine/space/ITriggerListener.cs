namespace Engine;

/// <summary>
/// For components that want to know what their object's <see cref="Collider"/> meets. The reports come in the physics step, to both objects,
/// whether it was physics or code that moved them. A collider that was switched off or destroyed leaves without a word.
/// </summary>
public interface ITriggerListener
{
    void TriggerEntered(Collider other);

    void TriggerLeft(Collider other) { }
}
