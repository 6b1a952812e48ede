namespace Engine;

/// <summary>
/// Authored settings: derive from this, mark fields with <see cref="AuthoredAttribute"/>, and write the values into a file under <c>content/</c>.
/// <see cref="Assets.Load{T}()"/> finds the one that is named after its class.
/// </summary>
public abstract class Asset : EngineObject
{
    /// <summary>All authored fields are in place: the moment to build what follows from them. It may run on a loading thread.</summary>
    protected internal virtual void Loaded() { }

    /// <summary>The fields are about to be written out: the moment to bring them up to date.</summary>
    protected internal virtual void Saving() { }
}
