using System.Text;
using Modules.Corvex.Serialization;

namespace Modules.Corvex.Storage;

/// <summary>Reads and writes single files. Failures are logged, and answered with nothing or false.</summary>
internal sealed class ModelFiles(IFileSystemStorage storage, ISerializer serializer, Type modelType)
{
    public object? Load(string path)
    {
        if (!storage.FileExists(path))
            return null;
        try
        {
            if (serializer is IStreamSerializer streams)
            {
                using var stream = storage.OpenFile(path);
                return streams.Deserialize(stream, modelType);
            }
            if (serializer is IStringSerializer strings)
            {
                using var reader = new StreamReader(storage.OpenFile(path));
                return strings.Deserialize(reader.ReadToEnd(), modelType);
            }
            Log.Error("Unsupported serializer type: " + serializer.GetType().FullName);
        }
        catch (Exception error)
        {
            string what = IsAboutFiles(error) ? "load file" : "deserialize object from file";
            Log.Error($"Failed to {what} '{path}'. See below for details.");
            Log.Exception(error);
        }
        return null;
    }

    public bool Save(string path, object data)
    {
        if (storage is IHierarchicalFileSystemStorage folders && Path.GetDirectoryName(path) is { Length: > 0 } folder && !folders.DirectoryExists(folder))
            folders.CreateDirectory(folder);
        try
        {
            // First the bytes, then the file: a model that cannot be written must not cost the old file.
            if (Serialize(data) is not { } bytes)
                return false;
            using var stream = storage.CreateFile(path);
            stream.Write(bytes);
            return true;
        }
        catch (Exception error)
        {
            string what = IsAboutFiles(error) ? "save file" : "serialize object to file";
            Log.Error($"Failed to {what} '{path}'. See below for details.");
            Log.Exception(error);
            return false;
        }
    }

    private byte[]? Serialize(object data)
    {
        if (serializer is IStreamSerializer streams)
        {
            using var memory = new MemoryStream();
            streams.Serialize(memory, data);
            return memory.ToArray();
        }
        if (serializer is IStringSerializer strings)
            return Encoding.UTF8.GetBytes(strings.Serialize(data));
        Log.Error("Unsupported serializer type: " + serializer.GetType().FullName);
        return null;
    }

    private static bool IsAboutFiles(Exception error) => error is IOException or UnauthorizedAccessException;
}
