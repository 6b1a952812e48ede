using Kvor.Services;
using Modules.General;
using Quellan.Game;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Kvor.Gui;

/// <summary>How a segment ended. First everybody sees what happened, then come the buttons.</summary>
public sealed partial class InGameScreen
{
    private const float LoseButtonsDelay = 2.4f;
    private const float LandingDelay = 0.2f;
    private const float EffectDelay = 0.6f;
    private const float StarsDelay = 1;
    private const float FireworksDelay = 0.4f;

    [Authored] private CanvasRect segmentsRoot;
    [Authored] private SceneObject buttonsWinRoot;
    [Authored] private SceneObject buttonsLoseRoot;
    [Authored] private LabelsHandler labelsHandler;
    [Authored] private MasksHandler masksHandler;
    [Authored] private StarsHandler stars;
    [Authored] private Button continueButton;
    [Authored] private Button restartButton;
    [Authored] private CancellableRewardVideoButton skipSegmentRewardButton;

    /// <summary>What splashes over the glass stands below it.</summary>
    [Authored] private Transform spawnPoint;
    [Authored] private List<ParticleEffect> confetti = [];

    private Action<bool>? callback;
    private IAudioSourceWrapper? fireworksSound;
    private SceneObject? resultEffect;
    private bool isSuccessCurrentSegment;

    /// <summary>As it was played: a test may let it count as won.</summary>
    private bool isWon;

    public void TurnOnSegment(bool isWin, LevelSegmentBase segmentInfo, Action<bool> callback)
    {
        (this.callback, isWon) = (callback, isWin);
        isSuccessCurrentSegment = isWin || GameManager.InstanceIfExist is { AbTestData.isNoFailTurnedOn: true };
        if (isWin)
            sounds.Play("popup_perfect");
        sounds.Play(isWin ? "win_background_ambience" : "lose_background_ambience");
        events.LevelEvents.FinishSubLevel(isSuccessCurrentSegment ? CommonEvents.LevelResult.Complete : CommonEvents.LevelResult.Fail);
        SegmentView.CloseIn(segmentInfo, events.LevelEvents);
        masksHandler.SetWindowInfo(segmentInfo.IsRoomless ? RoomMarker.RoomType.Small : segmentInfo.GetBelow<RoomMarker>()?.GetRoomType ?? RoomMarker.RoomType.Small);

        segmentsRoot.Owner.IsActive = CanPressReplay = true;
        (buttonsWinRoot.IsActive, buttonsLoseRoot.IsActive) = (false, false);
        labelsHandler.TurnOffLastLabel();
        if (isWin)
            ShowWin(segmentInfo);
        else
            ShowLoss(segmentInfo);
        After(EffectDelay, () => ShowEffect(segmentInfo));
    }

    private void ShowWin(LevelSegmentBase segment)
    {
        Row.Tick();
        restartSegmentButton.Owner.IsActive = false;
        buttonsWinRoot.IsActive = true;
        labelsHandler.ShowLabel(isWin: true, segment, levels.ActiveLevel);
        After(LandingDelay, events.LevelEvents.Cheer);
        // The camera travels so long, and the button would cover the joke.
        continueButton.PopUp(0.55f);
        foreach (var cannon in confetti)
            cannon.Play();
    }

    private void ShowLoss(LevelSegmentBase segment)
    {
        var mistakes = levels.LevelMistakes;
        int starsBefore = mistakes?.GetStarsCountForLevel() ?? 0;
        mistakes?.AddMistake(isWin: false);
        stars.Put(starsBefore);
        stars.PopUp();
        labelsHandler.ShowLabel(isWin: false, segment, levels.ActiveLevel);
        // Whoever has seen enough begins anew at once; the large button leaves him time for the joke.
        restartSegmentButton.PopUp();
        After(StarsDelay, () => stars.SetStars(mistakes?.GetStarsCountForLevel() ?? 0));
        After(LoseButtonsDelay, () =>
        {
            (buttonsWinRoot.IsActive, buttonsLoseRoot.IsActive) = (isSuccessCurrentSegment, !isSuccessCurrentSegment);
            if (isSuccessCurrentSegment)
                continueButton.PopUp();
            else
                restartButton.PopUp();
        });
    }

    /// <summary>The liquid splashes over the glass. A win has fireworks, too.</summary>
    private void ShowEffect(LevelSegmentBase segment)
    {
        if (!isWon)
            sounds.Play("lose");
        // Hearts, which take turns with splashes, are for wins alone.
        if (assets.VFXService.LoadSegemntScreenEffect(EffectOf(segment), isWon ? levels.ActiveLevel?.CurrentSegmentIndex ?? 0 : 0) is not { } template)
            return;
        resultEffect = template.Copy(spawnPoint);
        var liquid = segment is LevelSegment played ? played.FinalLiquid : LiquidType.Money;
        if (liquid != LiquidType.None)
            resultEffect.GetBelow<GlassSplash>()?.Paint(liquid);
        if (!isWon)
            return;
        After(FireworksDelay, () => fireworksSound = sounds.Play("fireworks_loop"));
        After(FireworksDelay + 0.6f, () => vibration.PlayVibration(HapticType.MediumImpact));
    }

    private LiquidType EffectOf(LevelSegmentBase segment) =>
        segment.IsRoomless || segment.CurrentCacheInfo.levelSpecialType is LevelContentType.Gas or LevelContentType.Pig or LevelContentType.Lab
            ? isWon ? LiquidType.Water : LiquidType.None
        : !isWon && segment is LevelSegment played ? played.FinalLiquid
        : LiquidType.Water;

    private void Continue()
    {
        if (!continueButton.IsInteractable)
            return;
        vibration.PlayVibration(HapticType.MediumImpact);
        continueButton.IsInteractable = false;
        HidePanel(isReplay: false);
    }

    /// <summary>A level that is won stays won, also for a player who closes the game instead of going on. The people may still be cheering before the report.</summary>
    private void FinishAtLast()
    {
        if (levels.ActiveLevel is { NextSegmentType: null } level && (callback is null ? level.IsSuccessCurrentSegment : isSuccessCurrentSegment))
            level.FinishActiveSegment(isClearSegment: true);
    }

    private void Restart() => TryShowAfterFail(Replay);

    private void SkipSegment(CancellableRewardVideoButton button, AdActionResultType result)
    {
        if (result != AdActionResultType.Success)
            return;
        events.LevelEvents.FinishSubLevel(CommonEvents.LevelResult.Skip);
        isSuccessCurrentSegment = true;
        // The film was closed with the whole game, maybe after this screen was asked for the last time.
        if (Application.IsQuitting)
            FinishAtLast();
        else
            HidePanel(isReplay: false);
    }

    private void Replay() => HidePanel(isReplay: true);

    private void HidePanel(bool isReplay)
    {
        // What was still to come belongs to this panel, also a film that somebody waited for.
        Tweens.Kill(segmentsRoot);
        skipSegmentRewardButton.StopRewardRequest();
        CustomFade.Cover(
            CustomFade.FadeType.DefaultFade,
            () =>
            {
                // The liquid may have arrived meanwhile: then the report comes.
                if (isReplay && !CanBeginAnew)
                    return;
                var goOn = callback;
                ClosePanel();
                events.LevelEvents.ResetSublevel();
                this.isReplay = isReplay;
                if (isReplay)
                    levels.PreloadLevel(levels.ActiveLevel?.CurrentSegmentIndex ?? 0);
                else
                    goOn?.Invoke(isSuccessCurrentSegment);
            },
            () => continueButton.IsInteractable = true
        );
    }

    private void ClosePanel()
    {
        Tweens.Kill(segmentsRoot);
        segmentsRoot.Owner.IsActive = false;
        labelsHandler.TurnOffLastLabel();
        stars.Owner.IsActive = false;
        restartSegmentButton.Owner.IsActive = true;
        foreach (var cannon in confetti)
            cannon.Stop();
        // Else the next film that arrives would play by itself, over another segment.
        skipSegmentRewardButton.ResetButtonCondition();
        resultEffect.OrNone()?.Destroy();
        (resultEffect, callback) = (null, null);
        if (fireworksSound is { } fireworks)
            sounds.Stop(fireworks);
        fireworksSound = null;
        continueButton.IsInteractable = true;
    }

    private void After(float seconds, Action action) => Tween.After(seconds, action).For(segmentsRoot).EndsWith(this);
}
