namespace Modules.Corvex.Storage;

/// <summary>Keeps files in the folders that the system gives to a program.</summary>
public sealed class StorageServiceGeneric : StorageServiceBase
{
    public override string GetScopeLocation(StorageScope scope) =>
        scope == StorageScope.Cache ? Folders.TemporaryCache : GetScopeDefaultLocation(Folders.PersistentData, scope);
}
