using Modules.Corvex.Serialization;

namespace Modules.Corvex.Storage;

public enum DataSourceFileKind
{
    Actual = 0,
    Backup = 1,
    Temp = 2,
}

public enum DataSourceBackupMode
{
    Disabled = 0,

    /// <summary>Writes beside the old file first and keeps the old one, so that there always is a file that can be read.</summary>
    KeepPreviousCopy = 1,
}

/// <summary>Keeps a model in a file.</summary>
public class FileSystemDataSource<T> : DataSource<T>
    where T : DataModel, new()
{
    private readonly ModelFiles files;

    /// <summary>Files that were found and could not be read: they are put aside before anything takes their place.</summary>
    private readonly HashSet<DataSourceFileKind> unreadable = [];
    private string? absolutePath;

    public FileSystemDataSource(
        string? identifier,
        string path,
        IFileSystemStorage storage,
        ISerializer serializer,
        StorageScope scope,
        DataSourceBackupMode backupMode
    )
        : base(identifier)
    {
        if (string.IsNullOrWhiteSpace(path))
            throw new ArgumentNullException(nameof(path));
        ArgumentNullException.ThrowIfNull(storage);
        ArgumentNullException.ThrowIfNull(serializer);
        bool isRooted = System.IO.Path.IsPathRooted(path);
        Path = path;
        Scope = isRooted ? StorageScope.Undefined : scope;
        BackupMode = backupMode;
        Serializer = serializer;
        Storage = storage;
        files = new ModelFiles(storage, serializer, typeof(T));
        if (Scope == StorageScope.Undefined)
            absolutePath = path;
    }

    public FileSystemDataSource(
        string path,
        IFileSystemStorage storage,
        ISerializer serializer,
        StorageScope scope,
        DataSourceBackupMode backupMode
    )
        : this(null, path, storage, serializer, scope, backupMode) { }

    public string Path { get; }

    public StorageScope Scope { get; }

    public DataSourceBackupMode BackupMode { get; }

    public ISerializer Serializer { get; }

    public IFileSystemStorage Storage { get; }

    public override bool IsExists => (KeepsCopy && Exists(DataSourceFileKind.Backup)) || Exists(DataSourceFileKind.Actual);

    private bool KeepsCopy =>
        BackupMode switch
        {
            DataSourceBackupMode.Disabled => false,
            DataSourceBackupMode.KeepPreviousCopy => true,
            _ => throw new NotSupportedException($"Backup mode '{BackupMode}' is not supported."),
        };

    public bool Exists(DataSourceFileKind kind) => Storage.FileExists(GetAbsolutePath(kind));

    /// <summary>Reads a file without taking its model in.</summary>
    public T? Peek(DataSourceFileKind kind) => Prepare(files.Load(GetAbsolutePath(kind)));

    public override void Delete()
    {
        if (KeepsCopy)
            Delete(DataSourceFileKind.Temp);
        Delete(DataSourceFileKind.Actual);
        if (KeepsCopy)
            Delete(DataSourceFileKind.Backup);
    }

    public void Delete(DataSourceFileKind kind) => Storage.DeleteFile(GetAbsolutePath(kind));

    /// <summary>Profile.dat has Profile_tmp.dat and Profile_bak.dat beside it.</summary>
    internal string GetAbsolutePath(DataSourceFileKind kind)
    {
        absolutePath ??= System.IO.Path.Combine(Storage.GetRootPath(Scope), Path);
        if (BackupMode == DataSourceBackupMode.Disabled || kind == DataSourceFileKind.Actual)
            return absolutePath;
        return kind switch
        {
            DataSourceFileKind.Temp => PathBeside("tmp"),
            DataSourceFileKind.Backup => PathBeside("bak"),
            _ => throw new NotSupportedException($"File kind '{kind}' is not supported."),
        };
    }

    protected override object? LoadDataModel() => KeepsCopy ? Load(DataSourceFileKind.Actual) ?? Load(DataSourceFileKind.Backup) : Load(DataSourceFileKind.Actual);

    protected override bool SaveDataModel(T model)
    {
        string actual = GetAbsolutePath(DataSourceFileKind.Actual);
        if (!KeepsCopy)
        {
            SetUnreadableAside();
            return files.Save(actual, model);
        }
        string temp = GetAbsolutePath(DataSourceFileKind.Temp);
        if (!files.Save(temp, model))
            return false;
        SetUnreadableAside();
        if (Storage.FileExists(actual))
        {
            string backup = GetAbsolutePath(DataSourceFileKind.Backup);
            Storage.DeleteFile(backup);
            Storage.MoveFile(actual, backup);
        }
        Storage.MoveFile(temp, actual);
        return true;
    }

    private object? Load(DataSourceFileKind kind)
    {
        string path = GetAbsolutePath(kind);
        object? data = files.Load(path);
        // An empty file is no error to every serializer, but no model either.
        if (data is null && Storage.FileExists(path))
            unreadable.Add(kind);
        else
            unreadable.Remove(kind);
        return data;
    }

    private void SetUnreadableAside()
    {
        foreach (var kind in unreadable)
        {
            string path = GetAbsolutePath(kind);
            if (!Storage.FileExists(path))
                continue;
            string aside = PathBeside("damaged");
            for (int number = 2; Storage.FileExists(aside); number++)
                aside = PathBeside($"damaged{number}");
            Storage.MoveFile(path, aside);
            Log.Warning($"'{path}' could not be read and is kept as '{aside}'.");
        }
        unreadable.Clear();
    }

    private string PathBeside(string suffix)
    {
        string directory = System.IO.Path.GetDirectoryName(absolutePath) ?? "";
        string name = System.IO.Path.GetFileNameWithoutExtension(absolutePath) + "_" + suffix + System.IO.Path.GetExtension(absolutePath);
        return System.IO.Path.Combine(directory, name);
    }
}
