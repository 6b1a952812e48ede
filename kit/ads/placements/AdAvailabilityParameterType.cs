namespace Modules.Advertising;

/// <summary>The rules that the manager knows from the start.</summary>
public static class AdAvailabilityParameterType
{
    public const string DefaultParameter = "Default";
    public const string PersonalDataNotDeleted = nameof(PersonalDataNotDeleted);
    public const string DelayBetweenInterstitials = nameof(DelayBetweenInterstitials);
    public const string MinLevelForIntestitialShowing = nameof(MinLevelForIntestitialShowing);
    public const string GalleryOpenInterstitialAvailable = nameof(GalleryOpenInterstitialAvailable);
    public const string GalleryCloseInterstitialAvailable = nameof(GalleryCloseInterstitialAvailable);
    public const string SettingsOpenInterstitialAvailable = nameof(SettingsOpenInterstitialAvailable);
    public const string SettingsCloseInterstitialAvailable = nameof(SettingsCloseInterstitialAvailable);
    public const string AfterBackgroundInterstitialAvailable = nameof(AfterBackgroundInterstitialAvailable);
    public const string BeforeResultInterstitialAvailable = nameof(BeforeResultInterstitialAvailable);
    public const string AfterResultInterstitialAvailable = nameof(AfterResultInterstitialAvailable);
    public const string InGameRestartInterstitialAvailable = nameof(InGameRestartInterstitialAvailable);
    public const string NineChestInterstitialAvailable = nameof(NineChestInterstitialAvailable);
    public const string InactivityInterstitialAvailable = nameof(InactivityInterstitialAvailable);
    public const string InterstitialBetweenLevelSegmentsAvailable = nameof(InterstitialBetweenLevelSegmentsAvailable);
    public const string DelayBetweenInactivityInterstitials = nameof(DelayBetweenInactivityInterstitials);
    public const string CrossPromoAbTestDataExist = nameof(CrossPromoAbTestDataExist);
    public const string UpdateCrossPromoDailyData = nameof(UpdateCrossPromoDailyData);
    public const string CrossPromoPresentationOffset = nameof(CrossPromoPresentationOffset);
    public const string CrossPromoDailyLimit = nameof(CrossPromoDailyLimit);
    public const string DefaultCrossPromoAvailability = nameof(DefaultCrossPromoAvailability);
    public const string MinLevelForBannerShowing = nameof(MinLevelForBannerShowing);
}
