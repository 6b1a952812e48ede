using Modules.General;
using Newtonsoft.Json;

namespace Modules.AbTest;

/// <summary>Records of the data state that may have been damaged: such a one is logged, and counts as absent.</summary>
internal static class StoredRecord
{
    public static T? Read<T>(string path)
        where T : class
    {
        try
        {
            return DataStateService.Instance.Get<T>(path);
        }
        catch (Exception fault) when (fault is JsonException or FormatException or InvalidCastException or OverflowException)
        {
            Log.Warning($"What is stored as '{path}' cannot be read, and is left aside: {fault.Message}");
            return null;
        }
    }
}
