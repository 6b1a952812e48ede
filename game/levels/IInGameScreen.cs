namespace Quellan.Game;

/// <summary>What the player sees over a running level: its stages, and how each segment ended.</summary>
public interface IInGameScreen
{
    /// <summary>The restart button acts.</summary>
    bool CanPressReplay { get; set; }

    IFlyCounter CoinsCounter { get; }

    IFlyCounter KeysCounter { get; }

    /// <summary>Shows how a segment ended.</summary>
    /// <param name="callback">Gets whether the segment counts as won, when the player goes on. A replay does not come back here.</param>
    void TurnOnSegment(bool isWin, LevelSegmentBase segmentInfo, Action<bool> callback);

    void CreateStages(int amount, LevelContentType type);

    /// <summary>All stages up to this one are done or running.</summary>
    void SetCurrentStage(int index);

    /// <summary>A picture that tells what the level is about.</summary>
    void Announce(Sprite picture);
}
