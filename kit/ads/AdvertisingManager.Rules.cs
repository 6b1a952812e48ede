using Modules.General;
using static Modules.Advertising.AdAvailabilityParameterType;

namespace Modules.Advertising;

// When an advertisement may interrupt the player: all rules, and the moments at which they hold.
public partial class AdvertisingManager
{
    protected override void FillPreDefinedAvailabilityParameters()
    {
        base.FillPreDefinedAvailabilityParameters();
        availabilityParametersLib.Add(
            new(AdModule.RewardedVideo, PersonalDataNotDeleted, _ => !Info.IsPersonalDataDeleted),
            new(AdModule.Banner, PersonalDataNotDeleted, _ => !Info.IsPersonalDataDeleted),
            new(AdModule.Banner, MinLevelForBannerShowing, _ => Info.CurrentPlayerLevel > Data.minLevelForBannerShowing),
            // These two first: the others need what they see to.
            new(AdModule.Interstitial, CrossPromoAbTestDataExist, _ => crossPromoAdvertisingAbTestData is not null, -int.MaxValue),
            new(AdModule.Interstitial, UpdateCrossPromoDailyData, _ => UpdateDailyData(), int.MinValue),
            new(AdModule.Interstitial, CrossPromoPresentationOffset, _ => IsTurnOfCrossPromo()),
            new(AdModule.Interstitial, CrossPromoDailyLimit, _ => crossPromoController.CountInterstitialShownPerDay < CrossPromoData.xPromoInterstitialMaxPerDay),
            Interstitial(PersonalDataNotDeleted, () => !Info.IsPersonalDataDeleted),
            Interstitial(DelayBetweenInterstitials, () => IsInterstitialDelayEnded),
            Interstitial(MinLevelForIntestitialShowing, () => Info.CurrentPlayerLevel > Data.minLevelForInterstitialShowing),
            Interstitial(GalleryOpenInterstitialAvailable, () => Data.isNeedShowGalleryOpenInterstitials),
            Interstitial(GalleryCloseInterstitialAvailable, () => Data.isNeedShowGalleryCloseInterstitials),
            Interstitial(SettingsOpenInterstitialAvailable, () => Data.isNeedShowSettingsOpenInterstitials),
            Interstitial(SettingsCloseInterstitialAvailable, () => Data.isNeedShowSettingsCloseInterstitials),
            Interstitial(AfterBackgroundInterstitialAvailable, () => Data.isNeedShowInterstitialAfterBackground),
            Interstitial(BeforeResultInterstitialAvailable, () => Data.isNeedShowInterstitialBeforeResult),
            Interstitial(AfterResultInterstitialAvailable, () => Data.isNeedShowInterstitialAfterResult),
            Interstitial(InGameRestartInterstitialAvailable, () => Data.isNeedShowInGameRestartInterstitial),
            Interstitial(NineChestInterstitialAvailable, () => Data.isNeedShow9ChestInterstitial),
            Interstitial(InactivityInterstitialAvailable, () => Data.isNeedShowInactivityInterstitial),
            Interstitial(DelayBetweenInactivityInterstitials, () => InactivityTime >= Data.delayBetweenInactivityInterstitials),
            Interstitial(InterstitialBetweenLevelSegmentsAvailable, () => Data.isNeedShowInterstitialAfterSegment)
        );

        static AdAvailabilityParameter Interstitial(string name, Func<bool> holds) => new(AdModule.Interstitial, name, _ => holds());
    }

    protected override void FillPreDefinedPlacements()
    {
        base.FillPreDefinedPlacements();
        AddRoot(AdModule.Banner, AdPlacementType.DefaultPlacement, null, PersonalDataNotDeleted, MinLevelForBannerShowing, DefaultParameter);
        AddRoot(AdModule.RewardedVideo, AdPlacementType.DefaultPlacement, null, PersonalDataNotDeleted, DefaultParameter);
        AddRoot(
            AdModule.Interstitial,
            AdPlacementType.DefaultCrossPromoPlacement,
            null,
            CrossPromoAbTestDataExist,
            UpdateCrossPromoDailyData,
            CrossPromoPresentationOffset,
            CrossPromoDailyLimit,
            DefaultCrossPromoAvailability
        );
        AddRoot(AdModule.Interstitial, AdPlacementType.DefaultPlacementWithoutTimeAndMinLevelLimit, _ => IsCrossPromoAvailable || IsInterstitialAvailable, PersonalDataNotDeleted);
        AddChild(AdPlacementType.DefaultPlacement, AdPlacementType.DefaultPlacementWithoutTimeAndMinLevelLimit, DelayBetweenInterstitials, MinLevelForIntestitialShowing);
        AddChild(AdPlacementType.NineChests, AdPlacementType.DefaultPlacementWithoutTimeAndMinLevelLimit, NineChestInterstitialAvailable);
        AddChild(AdPlacementType.GalleryOpen, AdPlacementType.DefaultPlacement, GalleryOpenInterstitialAvailable);
        AddChild(AdPlacementType.GalleryClose, AdPlacementType.DefaultPlacement, GalleryCloseInterstitialAvailable);
        AddChild(AdPlacementType.SettingsOpen, AdPlacementType.DefaultPlacement, SettingsOpenInterstitialAvailable);
        AddChild(AdPlacementType.SettingsClose, AdPlacementType.DefaultPlacement, SettingsCloseInterstitialAvailable);
        AddChild(AdPlacementType.Background, AdPlacementType.DefaultPlacement, AfterBackgroundInterstitialAvailable);
        AddChild(AdPlacementType.Inactivity, AdPlacementType.DefaultPlacement, InactivityInterstitialAvailable, DelayBetweenInactivityInterstitials);
        AddChild(AdPlacementType.InGameRestart, AdPlacementType.DefaultPlacement, InGameRestartInterstitialAvailable);
        AddChild(AdPlacementType.BeforeResult, AdPlacementType.DefaultPlacement, BeforeResultInterstitialAvailable);
        AddChild(AdPlacementType.AfterResult, AdPlacementType.DefaultPlacement, AfterResultInterstitialAvailable);
        AddChild(AdPlacementType.NextLevelSegment, AdPlacementType.DefaultPlacement, InterstitialBetweenLevelSegmentsAvailable);
    }

    private void AddRoot(AdModule module, string name, Func<string, bool>? checker, params string[] rules) =>
        adPlacementsController.AddPlacement(new AdPlacementSpec(module, name, Rules(module, rules), checker));

    private void AddChild(string name, string parent, params string[] rules) =>
        adPlacementsController.AddPlacement(
            new AdPlacementSpec(name, adPlacementsController.GetPlacement(AdModule.Interstitial, parent)!, Rules(AdModule.Interstitial, rules), null)
        );

    private List<AdAvailabilityParameter> Rules(AdModule module, string[] names) => [.. names.Select(name => availabilityParametersLib.GetAdAvailabilityParameter(module, name))];

    private bool UpdateDailyData()
    {
        crossPromoController.UpdateInterstitialDailyData();
        return true;
    }

    /// <summary>Every so many-th interstitial of a run. A test may send any number, and below 1 there is no turn.</summary>
    private bool IsTurnOfCrossPromo()
    {
        int turn = interstitialTimesShown + 1 - CrossPromoData.xPromoFirstInterstitialShowNumber;
        return CrossPromoData.xPromoIntersititalPresentationOffset >= 1 && turn >= 0 && turn % CrossPromoData.xPromoIntersititalPresentationOffset == 0;
    }
}
