namespace Kvor.Services;

/// <summary>Places of the game's own interstitials.</summary>
public static class CustomAdPlacementType
{
    public const string BeforeFail = "BeforeFail";
    public const string AfterFail = "AfterFail";
    public const string BeforeSegment = "BeforeSegment";
    public const string AfterSegment = "AfterSegment";
}

/// <summary>Conditions under which they may come, one for each place.</summary>
public static class CustomAdParametersType
{
    public const string BeforeFailInterstitialAvailable = "BeforeFailInterstitialAvailable";
    public const string AfterFailInterstitialAvailable = "AfterFailInterstitialAvailable";
    public const string BeforeSegmentInterstitialAvailable = "BeforeSegmentInterstitialAvailable";
    public const string AfterSegmentInterstitialAvailable = "AfterSegmentInterstitialAvailable";
}
