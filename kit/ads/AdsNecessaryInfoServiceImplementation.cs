using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.Advertising;

/// <summary>Knows of the player what the kit's own services know, for games that have nobody else to ask.</summary>
public sealed class AdsNecessaryInfoServiceImplementation : IAdvertisingNecessaryInfo
{
    private const int UnknownLevel = -1;

    private IPrivacyManager? privacyManager;
    private IStatisticsManager? statisticsManager;

    public event Action? OnPersonalDataDeletingDetect;
    public event Action<int>? OnPlayerLevelUpdate;

    public bool IsPersonalDataDeleted
    {
        get
        {
            if (privacyManager is null && (privacyManager = Services.PrivacyManager) is not null)
                EventDispatcher.Subscribe<PrivacyPersonalDataDeletingDetected>(_ => OnPersonalDataDeletingDetect.Raise());
            return privacyManager is { WasPersonalDataDeleted: true };
        }
    }

    public int CurrentPlayerLevel
    {
        get
        {
            if (statisticsManager is null && (statisticsManager = Services.StatisticsManager) is not null)
                statisticsManager.OnCurrentLevelChanged += _ => OnPlayerLevelUpdate.Raise(CurrentPlayerLevel);
            return statisticsManager?.CurrentLevelNumber ?? UnknownLevel;
        }
    }
}
