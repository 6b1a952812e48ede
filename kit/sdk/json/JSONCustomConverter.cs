namespace Modules.General;

/// <summary>Gives a type a JSON form of its own: it is replaced by another value when written, and built from that one when read.</summary>
public abstract class JSONCustomConverter
{
    public abstract bool IsCanBeDeserialized(string typeName);

    public abstract bool IsCanBeDeserialized(Type type);

    public abstract object Serialize(object obj);

    public abstract object Deserialize(object obj);
}

/// <summary>A converter whose replacement is a map.</summary>
public abstract class JSONMapConverter<T>(string name) : JSONCustomConverter
    where T : notnull
{
    public override bool IsCanBeDeserialized(string typeName) => typeName == name;

    public override bool IsCanBeDeserialized(Type type) => type == typeof(T);

    public override object Serialize(object obj) => Write((T)obj);

    public override object Deserialize(object obj) => Read((Dictionary<string, object?>)obj);

    protected abstract Dictionary<string, object?> Write(T value);

    protected abstract T Read(Dictionary<string, object?> map);
}
