using Modules.General;

namespace Modules.AppsFlyer;

/// <summary>The game's account with the attribution library. Without one, nothing is sent.</summary>
public sealed class ZorlAppsFlyerSettings : ScriptableSingleton<ZorlAppsFlyerSettings>
{
    [Authored] private string appID = "";
    [Authored] private string devKey = "";

    public static string AppID => Instance.appID;

    public static string DevKey => Instance.devKey;

    public static AppsFlyerSettings GetAppsFlyerSettings(bool? isDebug = null) => new(AppID, DevKey, isDebug);
}
