namespace Modules.General;

/// <summary>Advertisements that belong to moments of the interface. Each callback comes in any case, with or without one.</summary>
public interface IUiAdsController
{
    void TryShowInGameRestartInterstitial(Action<AdActionResultType> callback);
}
