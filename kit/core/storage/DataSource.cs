namespace Modules.Corvex.Storage;

/// <inheritdoc cref="IDataSource"/>
public abstract class DataSource<T>(string? identifier) : IDataSource<T>
    where T : DataModel, new()
{
    /// <summary>The name of the model's class, unless another was given.</summary>
    public string Identifier { get; } = string.IsNullOrEmpty(identifier) ? DataSourceUtilities.GetIdentifierFromType<T>() : identifier;

    public T? DataModel { get; private set; }

    DataModel? IDataSource.DataModel => DataModel;

    public Type DataModelType => typeof(T);

    public bool IsLoaded => DataModel is not null;

    public abstract bool IsExists { get; }

    public void Load()
    {
        if (IsLoaded)
            return;
        var model = DataSourceUtilities.ConvertToDataModel<T>(LoadDataModel()) ?? new T();
        model.OnAfterLoad();
        model.DataSource = this;
        DataModel = model;
    }

    public bool Save()
    {
        if (DataModel is null)
            return false;
        DataModel.OnBeforeSave();
        return SaveDataModel(DataModel);
    }

    public void Close(bool save)
    {
        if (save)
            Save();
        DataModel = null;
    }

    public abstract void Delete();

    /// <summary>What is stored, or nothing.</summary>
    protected abstract object? LoadDataModel();

    protected abstract bool SaveDataModel(T model);

    private protected static T? Prepare(object? data)
    {
        var model = DataSourceUtilities.ConvertToDataModel<T>(data);
        model?.OnAfterLoad();
        return model;
    }
}
