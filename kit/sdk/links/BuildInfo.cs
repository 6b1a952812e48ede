namespace Modules.General;

/// <summary>What the build wrote down about itself, in the text "jenkins_build_info".</summary>
public static class BuildInfo
{
    public const string BuildNumberKey = "BuildNumber";
    public const string BranchKey = "GitBranch";
    public const string GitCommitHashKey = "GitCommitHash";
    public const string BuildInfoFileResourcePath = "jenkins_build_info";

    private static Dictionary<string, string>? buildInfoDictionary;

    static BuildInfo() => Runtime.AlsoReset(static () => buildInfoDictionary = null);

    public static bool IsDebugBuild => false;

    public static bool IsUaBuild => false;

    public static bool IsChinaBuild => false;

    /// <summary>The empty text where nothing was written down.</summary>
    public static string GetInfoByKey(string key) => (buildInfoDictionary ??= Read()).GetValueOrDefault(key, "");

    private static Dictionary<string, string> Read() =>
        Assets.Load<TextAsset>(BuildInfoFileResourcePath) is { } file
            ? Newtonsoft.Json.JsonConvert.DeserializeObject<Dictionary<string, string>>(file.Text) ?? []
            : [];
}
