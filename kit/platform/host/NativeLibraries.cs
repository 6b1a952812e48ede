using Modules.AppsFlyer;
using Modules.CrossPromo;
using Modules.General.GooglePlayGameServices;
using Modules.Notification.Obsolete;

namespace Modules.General;

/// <summary>Every native class that a desktop stands in for. A module that brings one adds its line here.</summary>
internal static class NativeLibraries
{
    public static readonly IReadOnlyDictionary<string, Func<NativeHost, object>> Makers = new Dictionary<string, Func<NativeHost, object>>
    {
        ["android.os.Build$VERSION"] = static _ => new NativeSystemVersion(),
        ["com.vantorel.crosspromo.CrossPromoUtils"] = static _ => new NativeApplications(),
        ["com.zorllibset.Utilities.Utilities"] = static _ => new NativeUtilities(),
        ["com.zorllibset.ZorlActivity.ZorlActivity"] = static host => new NativeActivity(host),
        ["com.zorllibset.ZorlAppsFlyerManager.ZorlAppsFlyerManager"] = static host => new NativeAttribution(host),
        ["com.zorllibset.ZorlEeaLocationManager.ZorlEeaLocationManager"] = static host => new NativeLocation(host),
        ["com.zorllibset.ZorlNetworkReachability.ZorlNetworkReachability"] = static host => new NativeReachability(host),
        ["com.zorllibset.ZorlNotificationManager.ZorlNotificationManager"] = static _ => new NativeOlderNotifications(),
        ["com.zorllibset.ZorlSocialGPGS.ZorlSocialGPGS"] = static host => new NativeSocial(host),
        ["com.zorllibset.ZorlSocialGPGS.ZorlLocalUserGPGS"] = static host => new NativeLocalUser(host),
        ["com.zorllibset.ZorlSocialGPGS.ZorlSavedGamesGPGS"] = static host => new NativeSavedGames(host),
    };
}
