namespace Modules.UiKit;

/// <summary>Marks what a screen or popup gets when it opens. Each expects a class of its own.</summary>
public interface IScreenSettings;

/// <summary>A screen that lives from rewarded films: where its placement is switched off, no transition leads to it.</summary>
public interface IAdvertisedScreenSettings : IScreenSettings
{
    string Placement { get; }
}

/// <summary>How a screen draws from the rewards pool.</summary>
public interface IRewardedScreenSettings : IScreenSettings
{
    bool ShouldSkipReservedReward { get; }

    bool ShouldReserveReward { get; }
}
