namespace Modules.AppsFlyer;

/// <summary>Buttons with which the attribution library is tried by hand.</summary>
public sealed class TestAppsFlyer : Component
{
    [Authored] private Label appId;
    [Authored] private Button setUserConsent;
    [Authored] private Button initialize;
    [Authored] private Button sendEvent;
    [Authored] private Button sendPurchase;

    protected override void Started()
    {
        appId.Text = $"APP ID = {ZorlAppsFlyerSettings.AppID}";
        setUserConsent.Clicked += static () => ZorlAppsFlyerManager.SetUserConsent(true);
        initialize.Clicked += static () => ZorlAppsFlyerManager.Initialize();
        sendEvent.Clicked += static () => ZorlAppsFlyerManager.LogEvent("TEST", "080");
        sendPurchase.Clicked += static () =>
            ZorlAppsFlyerManager.LogRichEvent(
                "af_purchase",
                new OrderedDictionary<string, string>
                {
                    ["af_content_id"] = "com.some.id",
                    ["af_currency"] = "USD",
                    ["af_revenue"] = "0.99",
                    ["af_quantity"] = "1",
                }
            );
    }
}
