using Modules.Corvex.Java;
using Modules.General;

namespace Modules.AppsFlyer;

/// <summary>The desktop's attribution library. No advert leads to this copy, and what it is told goes nowhere.</summary>
internal sealed class NativeAttribution(NativeHost host)
{
    public void ZorlAppsFlyerSetUserConsent(bool isConsentAvailable) { }

    public void ZorlAppsFlyerInit(string developerKey, string deviceId, bool isDebug, JavaProxy trackingStarted, JavaProxy conversionData)
    {
        host.Report(trackingStarted, (int)ZorlAppsFlyerManager.InitializationStatus.Success, "");
        host.Report(conversionData, "");
    }

    public void ZorlAppsFlyerLogRichEvent(string eventName, int count, string[]? keys, string[]? values) { }

    public string ZorlAppsFlyerGetUserID() => DeviceInfo.UUID;

    public string ZorlAppsFlyerGetCampaignName() => "";

    public void ZorlAppsFlyerSetCustomerUserId(string id) { }
}
