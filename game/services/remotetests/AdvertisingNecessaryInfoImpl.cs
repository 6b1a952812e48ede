using Modules.Corvex.Ioc;
using Modules.General;

namespace Kvor.Services;

/// <summary>What advertising must know about the player.</summary>
public sealed class AdvertisingNecessaryInfoImpl : IAdvertisingNecessaryInfo
{
    private IPrivacyManager? privacyManager;

    public AdvertisingNecessaryInfoImpl(IPlayerDataService player) => player.CurrentLevelChanged += _ => OnPlayerLevelUpdate.Raise(player.CurrentLevel);

    public event Action? OnPersonalDataDeletingDetect;
    public event Action<int>? OnPlayerLevelUpdate;

    /// <summary>As the menu last said.</summary>
    public int CurrentPlayerLevel => KitServices.StatisticsManager?.CurrentLevelNumber ?? 0;

    public bool IsPersonalDataDeleted => PrivacyManager is { WasPersonalDataDeleted: true };

    private IPrivacyManager? PrivacyManager
    {
        get
        {
            if (privacyManager is null && (privacyManager = KitServices.PrivacyManager) is not null)
                EventDispatcher.Subscribe<PrivacyPersonalDataDeletingDetected>(_ =>
                {
                    OnPersonalDataDeletingDetect.Raise();
                    KitServices.SoundManager?.StopAll();
                });
            return privacyManager;
        }
    }
}
