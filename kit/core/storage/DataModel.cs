namespace Modules.Corvex.Storage;

/// <summary>
/// Data that is kept between runs: derive from it, give it public properties and a constructor without arguments.
/// The source that loaded it knows where it is kept.
/// </summary>
public abstract class DataModel
{
    /// <summary>Not public, so that no serializer writes it.</summary>
    internal IDataSource? DataSource { get; set; }

    /// <summary>False where it is kept nowhere, or could not be written.</summary>
    public bool Save() => DataSource?.Save() ?? false;

    /// <summary>Called after the model was read, or made for want of a stored one.</summary>
    public virtual void OnAfterLoad() { }

    public virtual void OnBeforeSave() { }

    /// <summary>Saves it, and makes its source forget it.</summary>
    public virtual void Close() => DataSource?.Close(save: true);
}
