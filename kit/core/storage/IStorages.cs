using System.Diagnostics.CodeAnalysis;

namespace Modules.Corvex.Storage;

/// <summary>Files, wherever a system keeps them.</summary>
public interface IFileSystemStorage
{
    string GetRootPath(StorageScope scope);

    bool FileExists(string path);

    /// <summary>Makes an empty file, also out of one that exists.</summary>
    Stream CreateFile(string path);

    Stream OpenFile(string path);

    /// <summary>A missing file is no error.</summary>
    void DeleteFile(string path);

    /// <summary>The destination must not exist.</summary>
    void CopyFile(string source, string destination);

    /// <inheritdoc cref="CopyFile"/>
    void MoveFile(string source, string destination);
}

public interface IHierarchicalFileSystemStorage : IFileSystemStorage
{
    bool DirectoryExists(string path);

    void CreateDirectory(string path);

    /// <summary>With everything in it.</summary>
    void DeleteDirectory(string path);
}

/// <summary>Texts by key.</summary>
public interface IKeyValueStorage
{
    string this[string key] { get; set; }

    bool ContainsKey(string key);

    bool Remove(string key);

    bool TryGetValue(string key, [MaybeNullWhen(false)] out string value);

    void Save();
}
