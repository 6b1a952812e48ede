using Modules.Corvex.Serialization;

namespace Modules.Corvex.Storage;

/// <summary>Keeps a model as the value of a key.</summary>
public class KeyValueDataSource<T> : DataSource<T>
    where T : DataModel, new()
{
    public KeyValueDataSource(string? identifier, string key, IKeyValueStorage storage, ISerializer serializer)
        : base(identifier)
    {
        if (string.IsNullOrWhiteSpace(key))
            throw new ArgumentNullException(nameof(key));
        ArgumentNullException.ThrowIfNull(storage);
        ArgumentNullException.ThrowIfNull(serializer);
        Key = key;
        Storage = storage;
        Serializer = serializer;
    }

    public KeyValueDataSource(string key, IKeyValueStorage storage, ISerializer serializer)
        : this(null, key, storage, serializer) { }

    public string Key { get; }

    public ISerializer Serializer { get; }

    public IKeyValueStorage Storage { get; }

    public override bool IsExists => Storage.ContainsKey(Key);

    /// <summary>The store itself is not saved by this.</summary>
    public override void Delete() => Storage.Remove(Key);

    /// <summary>Reads the value without taking its model in.</summary>
    public T? Peek() => Prepare(LoadDataModel());

    protected override object? LoadDataModel()
    {
        try
        {
            if (!Storage.TryGetValue(Key, out string? value))
                return null;
            if (Serializer is IStringSerializer strings)
                return strings.Deserialize(value, typeof(T));
            if (Serializer is IStreamSerializer streams)
            {
                using var stream = new MemoryStream(Convert.FromBase64String(value));
                return streams.Deserialize(stream, typeof(T));
            }
            Log.Error("Unsupported serializer type: " + Serializer.GetType().FullName);
        }
        catch (Exception error)
        {
            Log.Error(
                error switch
                {
                    ArgumentNullException => "Failed to get data. Key is null",
                    KeyNotFoundException => $"Failed to get data by key '{Key}'",
                    _ => $"Failed to deserialize object from data by key '{Key}'. See below for details.",
                }
            );
            Log.Exception(error);
            KeepAside();
        }
        return null;
    }

    /// <summary>The next save would write over a text that somebody may still repair.</summary>
    private void KeepAside()
    {
        if (!string.IsNullOrEmpty(Key) && Storage.TryGetValue(Key, out string? text))
            Storage[Key + ".damaged"] = text;
    }

    protected override bool SaveDataModel(T model)
    {
        try
        {
            if (Serializer is IStringSerializer strings)
                Storage[Key] = strings.Serialize(model);
            else if (Serializer is IStreamSerializer streams)
            {
                using var stream = new MemoryStream();
                streams.Serialize(stream, model);
                Storage[Key] = Convert.ToBase64String(stream.ToArray());
            }
            else
            {
                Log.Error("Unsupported serializer type: '" + Serializer.GetType().FullName);
                return false;
            }
            Storage.Save();
            return true;
        }
        catch (Exception error)
        {
            Log.Error(
                error is ArgumentNullException
                    ? "Failed to set data. Key is null."
                    : $"Failed to serialize object for key '{Key}'. See below for details."
            );
            Log.Exception(error);
            return false;
        }
    }
}
