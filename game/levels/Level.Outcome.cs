using Kvor.Services;
using Modules.General;
using Quellan.Data;

namespace Quellan.Game;

/// <summary>From the outcome of a segment to the next one, or to the end of the level.</summary>
public sealed partial class Level
{
    private const string DelayCompleteTweenId = "level_segment_complete";

    /// <summary>A segment is reported once, however much liquid still arrives.</summary>
    private bool wasOutcomeReported;

    /// <summary>Between the outcome of a segment and the next segment there is nothing to restart.</summary>
    private bool isDisabledResetSegment = true;

    /// <summary>The player has seen how the segment ended.</summary>
    public void FinishActiveSegment(bool isClearSegment)
    {
        if (isClearSegment)
        {
            player.WasFirstSegmentCompleted = true;
            if (GoToNextSegment())
                return;
            SetCurrentStage(currentSegmentIndex + 1);
        }
        levels.StopAndFinishLevel(isClearSegment, currentSegmentIndex);
    }

    public void ResetActiveSegment()
    {
        if (isDisabledResetSegment)
            return;
        if (KitServices.GetService<IUiAdsController>() is { } advertising)
            advertising.TryShowInGameRestartInterstitial(_ => Restart());
        else
            Restart();
    }

    private void Restart()
    {
        // While an advertisement stood between, the level may have been left, or the liquid may have arrived: then the report comes.
        if (isLeft || isDisabledResetSegment || !activeLevelSegment.Exists())
            return;
        events.LevelEvents.StartSubLevel();
        activeLevelSegment.ResetSegment();
    }

    /// <summary>People react first, then it is reported.</summary>
    private void CompleteLevelWithDelay()
    {
        if (wasOutcomeReported || activeLevelSegment is not { } segment)
            return;
        if (ActiveGameScreen is { } screen)
            screen.CanPressReplay = false;
        (wasOutcomeReported, isDisabledResetSegment) = (true, true);
        input.ChangeInputState(false);
        var levels = DataHub.Instance.Levels;
        Tween
            .After(segment.IsRoomless ? levels.SegmentResultDelay : levels.RoomSegmentResultDelay, () => Report(segment))
            .Tag(DelayCompleteTweenId)
            .EndsWith(segment);
    }

    private void Report(LevelSegmentBase segment)
    {
        // While the player looks at the outcome.
        levels.ReadAhead();
        // Without a screen there is nobody who could press a button.
        if (ActiveGameScreen is { } screen)
            screen.TurnOnSegment(segment.WasSegmentCompletedSuccessfully, segment, FinishActiveSegment);
        else
            FinishActiveSegment(segment.WasSegmentCompletedSuccessfully);
    }
}
