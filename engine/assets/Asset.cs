namespace Engine;

/// <summary>
/// Authored settings: derive from this, mark fields with <see cref="AuthoredAttribute"/>, and write the values into a file under <c>content/</c>.
/// <see cref="Assets.Load{T}()"/> finds the one that is named after its class.
/// </summary>
public abstract class Asset : EngineObject, IAuthored
{
    public virtual void BeforeSaving() { }

    public virtual void AfterLoading() { }
}
