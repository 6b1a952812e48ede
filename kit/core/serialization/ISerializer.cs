namespace Modules.Corvex.Serialization;

/// <summary>Turns objects into something that can be stored. What it can do is told by the interfaces that extend this one.</summary>
public interface ISerializer;

/// <summary>Closes each stream it is given, also when it fails.</summary>
public interface IStreamSerializer : ISerializer
{
    void Serialize(Stream stream, object? value);

    object? Deserialize(Stream stream, Type type);
}

public interface IStringSerializer : ISerializer
{
    string Serialize(object? value);

    object? Deserialize(string value, Type type);
}
