namespace Kvor.Services;

/// <summary>Passages between a level and its result.</summary>
public sealed class ResultEvents
{
    /// <summary>The result is about to be shown: the match counts.</summary>
    public event Action? PreparingResultEnter;

    /// <summary>A won level is left: the player goes on to the next one.</summary>
    public event Action? PreparingLevelExit;

    public void PrepareResultEnter() => PreparingResultEnter.Raise();

    public void PrepareLevelExit() => PreparingLevelExit.Raise();
}
