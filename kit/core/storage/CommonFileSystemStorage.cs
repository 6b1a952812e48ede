using Modules.Corvex.Hosting;

namespace Modules.Corvex.Storage;

/// <summary>The system's own files. Where a scope lives is told by the storage service of the running application.</summary>
public sealed class CommonFileSystemStorage : IHierarchicalFileSystemStorage
{
    public string GetRootPath(StorageScope scope) =>
        AppHost.Instance?.StorageService.GetScopeLocation(scope)
        ?? throw new InvalidOperationException(
            $"The place of {scope} files is not known: no application host is running. Run one, or use a full path."
        );

    public bool FileExists(string path) => File.Exists(path);

    public Stream CreateFile(string path) => File.Create(path);

    public Stream OpenFile(string path) => File.OpenRead(path);

    public void DeleteFile(string path)
    {
        // Deleting does not mind a missing file, but it does mind a missing folder.
        if (File.Exists(path))
            File.Delete(path);
    }

    public void CopyFile(string source, string destination) => File.Copy(source, destination);

    public void MoveFile(string source, string destination) => File.Move(source, destination);

    public bool DirectoryExists(string path) => Directory.Exists(path);

    public void CreateDirectory(string path) => Directory.CreateDirectory(path);

    public void DeleteDirectory(string path) => Directory.Delete(path, recursive: true);
}
