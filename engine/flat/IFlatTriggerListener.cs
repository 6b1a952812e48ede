namespace Engine;

/// <summary>For components that want to know what enters their object's <see cref="FlatCollider"/>, or which trigger it enters itself.</summary>
public interface IFlatTriggerListener
{
    void TriggerEntered(FlatCollider other);
}
