using Modules.Corvex;

namespace Modules.General;

/// <summary>Who the game is in each store.</summary>
public sealed class TargetSettings : ScriptableSingleton<TargetSettings>
{
    [Authored] private PlatformSettings iosSettings = new();
    [Authored] private PlatformSettings androidSettings = new();
    [Authored] private PlatformSettings amazonSettings = new();
    [Authored] private PlatformSettings huaweiSettings = new();

    public static string ApplicationIdentifier => Instance.Settings.applicationIdentifier;

    public static string ApplicationName => Instance.Settings.applicationName;

    public static string ApplicationCompany => Instance.Settings.applicationCompany;

    public static string EngineProjectId => Instance.Settings.engineProjectId;

    public static string VersionName => Instance.Settings.versionName;

    /// <summary>Those of the store that this build is made for.</summary>
    public PlatformSettings Settings => For(PlatformInfo.AndroidTarget);

    internal PlatformSettings For(AndroidTarget target) =>
        target switch
        {
            AndroidTarget.GooglePlay => androidSettings,
            AndroidTarget.Amazon => amazonSettings,
            AndroidTarget.Huawei => huaweiSettings,
            _ => throw new NotImplementedException($"There are no settings for the store '{target}'."),
        };

    public sealed class PlatformSettings
    {
        public string applicationIdentifier = "";
        public string applicationName = "";
        public string applicationCompany = "";
        public string engineProjectId = "";
        public string versionName = "";
    }
}
