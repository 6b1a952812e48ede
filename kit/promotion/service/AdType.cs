namespace Modules.CrossPromo;

/// <summary>The ways in which another game is shown.</summary>
public enum AdType
{
    /// <summary>Over the whole screen: a film, a page to play with and a picture.</summary>
    Interstitial = 0,

    /// <summary>A small window in a screen of the game.</summary>
    InGameVideo = 1,
}

public enum AdImpressionStatus
{
    None = 0,
    NotAvailable = 1,
    NotSupported = 2,
    Busy = 3,
    Ok = 4,
}

/// <summary>How one showing ended.</summary>
public sealed class AdImpressionResult(AdImpressionStatus status, string placement)
{
    public AdImpressionStatus Status { get; } = status;

    public string Placement { get; } = placement;

    /// <summary>All of the film, or nearly.</summary>
    public bool IsWatched { get; set; }

    /// <summary>The player went to see the other game.</summary>
    public bool IsClicked { get; set; }

    public override string ToString() => $"Status = '{Status}', Placement = {Placement}, Watched = {IsWatched}, Clicked = {IsClicked}";
}
