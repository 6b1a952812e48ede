namespace Modules.Advertising;

/// <summary>Why there was no advertisement, in the words that the statistics know.</summary>
public static class AdAvailabilityErrorType
{
    public const string NoAdAvailable = nameof(NoAdAvailable);
    public const string AdIsShowing = nameof(AdIsShowing);
    public const string NoAdServiceAvailable = nameof(NoAdServiceAvailable);
    public const string NoInternet = nameof(NoInternet);
}
