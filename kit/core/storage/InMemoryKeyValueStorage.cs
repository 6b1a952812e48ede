namespace Modules.Corvex.Storage;

/// <summary>A dictionary for what need not outlive the process, and for tests.</summary>
public sealed class InMemoryKeyValueStorage : Dictionary<string, string>, IKeyValueStorage
{
    public void Save() { }
}
