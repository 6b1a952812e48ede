using Modules.Corvex.Java;

namespace Modules.Corvex.Storage;

/// <summary>Keeps files where the phone's own library says.</summary>
public sealed class StorageServiceAndroid : StorageServiceBase
{
    internal const string ClassName = "org.corvex.foundation.storage.StorageService";

    private readonly JavaClass storageService = new(ClassName);
    private string? internalStoragePath;
    private string? cacheStoragePath;

    private string InternalStoragePath => internalStoragePath ??= Ask("getInternalStoragePath");

    private string CacheStoragePath => cacheStoragePath ??= Ask("getCacheStoragePath");

    public override string GetScopeLocation(StorageScope scope) =>
        scope == StorageScope.Cache ? CacheStoragePath : GetScopeDefaultLocation(InternalStoragePath, scope);

    private string Ask(string method) =>
        storageService.CallStatic<string>(method)
        ?? throw new InvalidOperationException($"The phone does not tell where files are kept ({method}). Ask again later.");
}
