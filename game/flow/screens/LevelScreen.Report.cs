using Kvor.Services;
using Modules.General;

namespace Quellan.Game;

/// <summary>How a segment ended. First everybody sees what happened, then come the buttons.</summary>
public sealed partial class LevelScreen
{
    private const float PlumberOrthoSize = 14;

    /// <summary>From feet or floor to the middle of the picture. Words stand above the people, buttons below.</summary>
    private static readonly Vector3 plumberMiddle = new(0, 7, 0);
    private static readonly Vector3 roomMiddle = new(0, 4, 0);

    [Authored]
    private CanvasRect panel;

    [Authored]
    private SceneObject won;

    [Authored]
    private SceneObject lost;

    /// <summary>Says something else each time.</summary>
    [Authored]
    private Label cry;

    [Authored]
    private List<string> cries;

    /// <summary>For the last stage of each kind of level.</summary>
    [Authored]
    private Dictionary<LevelContentType, string> lastCries;

    [Authored]
    private Button continueButton;

    [Authored]
    private Label oops;

    [Authored]
    private StarRow stars;

    [Authored]
    private Button restartButton;

    [Authored]
    private ParticleEffect confetti;

    private Action<bool>? callback;
    private IAudioSourceWrapper? fireworksSound;

    public void TurnOnSegment(bool isWin, LevelSegmentBase segmentInfo, Action<bool> callback)
    {
        this.callback = callback;
        var levelEvents = events.LevelEvents;
        levelEvents.FinishSubLevel(isWin ? CommonEvents.LevelResult.Complete : CommonEvents.LevelResult.Fail);
        CloseIn(segmentInfo, levelEvents);

        panel.Owner.IsActive = CanPressReplay = true;
        (won.IsActive, lost.IsActive) = (isWin, !isWin);
        if (isWin)
            Celebrate();
        else
            Console();
    }

    private static void CloseIn(LevelSegmentBase segment, LevelEvents events)
    {
        if (!segment.CanApplyPlumberZoom && segment.GetBelow<RoomMarker>() is { } room)
            events.PlayCompleteSegmentAnimation(room.Transform.Position + roomMiddle, room.OrthoSize);
        else
            events.PlayCompleteSegmentAnimation(segment.PlumberTransform.Position + plumberMiddle, PlumberOrthoSize);
    }

    private void Celebrate()
    {
        Play("popup_perfect");
        Play("win_background_ambience");
        stages.Tick();
        cry.Text = ChooseCry();
        cry.PopUp().Then(cry.ScaleTo(1.04f, 0.8f, Ease.InOutSine).Loops(8, LoopKind.ThereAndBack)).Unscaled().EndsWith(this);
        continueButton.PopUp(0.1f);
        After(1, () =>
        {
            confetti.Play();
            vibration.PlayVibration(HapticType.MediumImpact);
            fireworksSound = Play("fireworks_loop");
        });
    }

    private string ChooseCry()
    {
        var level = levels.ActiveLevel;
        if (level is not null && level.GetCurrentStageIndex() == level.GetStagesCount() - 1 && lastCries.TryGetValue(level.ContentType, out string? own))
            return own;
        return cries.RandomObject() ?? "";
    }

    private void Console()
    {
        Play("lose_background_ambience");
        var mistakes = levels.LevelMistakes;
        stars.Put(mistakes?.GetStarsCountForLevel() ?? 0);
        mistakes?.AddMistake(isWin: false);
        oops.PopUp(0.2f);
        After(0.6f, () => Play("lose"));
        After(1, () => stars.Lose(mistakes?.GetStarsCountForLevel() ?? 0));
        restartButton.Owner.IsActive = false;
        After(2.4f, () => restartButton.PopUp());
    }

    private void Continue() => Hide(() => callback?.Invoke(true));

    /// <summary>The same segment, built anew.</summary>
    private void Replay() =>
        Hide(() =>
        {
            isReplay = true;
            levels.PreloadLevel(levels.ActiveLevel?.CurrentSegmentIndex ?? 0);
        });

    private void Hide(Action then)
    {
        Play("ui_button_click");
        curtain.Cover(() =>
        {
            Tweens.Kill(panel);
            panel.Owner.IsActive = false;
            confetti.Stop();
            if (fireworksSound is { } fireworks)
                sounds.Stop(fireworks);
            fireworksSound = null;
            events.LevelEvents.ResetSublevel();
            then();
        });
    }

    private void After(float seconds, Action action) => Tween.After(seconds, action).For(panel).EndsWith(this);

    private static IAudioSourceWrapper? Play(string sound) => ServicesHub.Instance.Sounds.Play(sound);
}
