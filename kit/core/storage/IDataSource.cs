namespace Modules.Corvex.Storage;

/// <summary>One model and the one place where it is kept.</summary>
public interface IDataSource
{
    string Identifier { get; }

    /// <summary>Nothing until it is loaded.</summary>
    DataModel? DataModel { get; }

    Type DataModelType { get; }

    bool IsLoaded { get; }

    /// <summary>Whether something is stored.</summary>
    bool IsExists { get; }

    /// <summary>Reads the model, or makes a new one where none is stored. Nothing happens when it is loaded.</summary>
    void Load();

    bool Save();

    /// <summary>Deletes what is stored. A loaded model stays, and can be saved again.</summary>
    void Delete();

    /// <summary>Forgets the model.</summary>
    void Close(bool save);
}

public interface IDataSource<out T> : IDataSource
    where T : DataModel
{
    new T? DataModel { get; }
}
