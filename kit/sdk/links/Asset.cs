namespace Modules.General.Links;

/// <summary>Something that is loaded when it is asked for and can be let go of again. The engine's own <see cref="Engine.Asset"/> is settings.</summary>
public abstract class Asset : IDisposable
{
    public abstract bool IsLoaded { get; }

    /// <summary>Loads it now; the game waits.</summary>
    public abstract void Load();

    /// <summary>Loads it beside the game. The call comes at once where there is nothing to load.</summary>
    public abstract void LoadAsync(Action? callback);

    /// <summary>False where nothing was let go of.</summary>
    public abstract bool Unload();

    public virtual Asset Copy() => this;

    public virtual void Dispose()
    {
        Unload();
        GC.SuppressFinalize(this);
    }
}
