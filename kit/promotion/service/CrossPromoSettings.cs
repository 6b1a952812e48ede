using Modules.Corvex;
using Modules.General;

namespace Modules.CrossPromo;

public interface ICrossPromoSettings
{
    IApiClient CreateApiClient();
}

/// <summary>This game's account with the promotions' server. The keys belong to a deployment and are never written into the log.</summary>
public sealed class CrossPromoSettings : ScriptableSingleton<CrossPromoSettings>, ICrossPromoSettings
{
    /// <summary>What the statistics of showings call this version of the module.</summary>
    [Authored] private string version = "";

    [Authored] private bool isDebug;
    [Authored] private PlatformSettings androidSettings = new();
    [Authored] private PlatformSettings iosSettings = new();
    [Authored] private PlatformSettings amazonSettings = new();

    private PlatformSettings? settings;

    public string Version => version;

    public bool IsDebug => isDebug;

    /// <summary>Of the store that this build is for.</summary>
    public PlatformSettings Settings =>
        settings ??= PlatformInfo.AndroidTarget switch
        {
            AndroidTarget.GooglePlay or AndroidTarget.Amazon => androidSettings,
            var other => throw new NotImplementedException($"Promotions know no store '{other}'."),
        };

    public IApiClient CreateApiClient()
    {
        string endpoint = Filled(InternalSettings.Instance.Endpoint, "Endpoint");
        if (FolderApiClient.Find(endpoint) is { } folder)
            return new FolderApiClient(folder);
        return new ApiClient(endpoint, Filled(Settings.AppId, "AppId"), Filled(Settings.SecretKey, "SecretKey"));
    }

#pragma warning disable CA2201 // Callers know this one.
    private static string Filled(string value, string name) => value.Length > 0 ? value : throw new NullReferenceException($"{name} is null or empty.");
#pragma warning restore CA2201

    public sealed class PlatformSettings
    {
        public string AppId { get; set; } = "";

        public string SecretKey { get; set; } = "";
    }
}

/// <summary>Where promotions come from.</summary>
public sealed class InternalSettings : ScriptableSingleton<InternalSettings>
{
    /// <summary>The campaign of players whom no advert has brought.</summary>
    [Authored] private string testCampaignName = "CommonxPromo";

    /// <summary>The address of a server, or a folder among the streamed files that stands in for one.</summary>
    [Authored] private string endpoint = "";

    public string TestCampaignName => testCampaignName;

    public string Endpoint => endpoint;
}
