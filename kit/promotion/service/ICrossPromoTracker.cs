namespace Modules.CrossPromo;

/// <summary>Learns which campaign brought a player, and tells who has seen and followed which promotion.</summary>
public interface ICrossPromoTracker
{
    /// <summary>Empty until the attribution library knows it.</summary>
    string CampaignName { get; }

    void Initialize();

    void TrackImpression(ICrossPromoAdData data, string placement, string version);

    /// <summary>Also opens the store's page.</summary>
    void TrackClickAndOpenStore(ICrossPromoAdData data, string placement, string version);

    void TrackAdShow(string eventName, string status, ICrossPromoAdData data, string? isWatched);

    /// <summary>The campaign is known now. Raised on the thread that has learnt it.</summary>
    event Action? OnConversionDataReceived;
}
