using System.Diagnostics;
using System.Globalization;

namespace Modules.General;

/// <summary>Leads from stored identifiers of assets to their project paths, by the table "guids" among the streamed files.</summary>
public static class GUIDMapper
{
    private const string FileName = "guids";

    private static Dictionary<string, string> guidMap = [];
    private static bool isParse;

    static GUIDMapper() => Runtime.AlsoReset(static () => (guidMap, isParse) = ([], false));

    /// <summary>The empty text for identifiers that nobody knows.</summary>
    public static string GUIDToAssetPath(string guid)
    {
        Parse();
        if (guidMap.TryGetValue(guid, out string? path))
            return path;
        CustomDebug.Log("GUIDMapper.Log can't find path for Guid : " + guid);
        return "";
    }

    /// <summary>Reads the table before it is needed.</summary>
    public static void RuntimeInitialize() => Parse();

    /// <summary>Reads the table, once.</summary>
    public static void Parse()
    {
        if (isParse)
            return;
        isParse = true;
        long start = Stopwatch.GetTimestamp();
        string path = PathUtils.GetStreamingAssetsFile(FileName);
        var file = new StreamedFile(path);
        file.Wait();
        if (file.Error is not null)
        {
            CustomDebug.LogError("GUIDMapper.Error can't find file : " + path);
            return;
        }
        guidMap = JsonConvert.DeserializeObject<Dictionary<string, string>>(file.Text) ?? [];
        string milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds.ToString("f10", CultureInfo.InvariantCulture);
        CustomDebug.Log($"GUIDMapper.Parse by : {milliseconds} milliseconds for {guidMap.Count}");
    }
}
