using Kvor.Services;
using Modules.General;
using Quellan.Data;

namespace Quellan.Game;

/// <summary>How segments come, one after another.</summary>
public sealed partial class Level
{
    /// <summary>At most one picture is announced in a level.</summary>
    private bool wasPopupShown;

    private bool isLeft;

    /// <summary>False where no other one follows.</summary>
    public bool GoToNextSegment()
    {
        if (!FindSegment(currentSegmentIndex + 1))
            return false;
        MoveToNextSegment();
        return true;
    }

    /// <summary>A damaged segment is passed over: the rest of the level is worth playing all the same.</summary>
    private bool FindSegment(int from)
    {
        for (int i = from; i < SegmentCount; i++)
        {
            if (LoadSegment(levelData.LevelSegments[i].segmentType) is null)
                continue;
            currentSegmentIndex = i;
            return true;
        }
        return false;
    }

    private void MoveToNextSegment()
    {
        var next = levelData.LevelSegments[currentSegmentIndex].segmentType;
        RemoveSegment();
        CreateLevelSegment(next);
    }

    private void CreateLevelSegment(LevelSegmentType segmentType)
    {
        if (KitServices.AdvertisingManager is { } advertising)
            advertising.TryShowAdByModule(AdModule.Interstitial, CustomAdPlacementType.BeforeSegment, _ => BeginSegment(segmentType));
        else
            BeginSegment(segmentType);
    }

    private void BeginSegment(LevelSegmentType segmentType)
    {
        // An advertisement may have stood between, and the player may have gone home meanwhile.
        if (isLeft || !this.Exists())
            return;
        var levelEvents = events.LevelEvents;
        input.ChangeInputState(true);
        levelEvents.StartSubLevel();
        MvpSegmentMatrix = null;

        var segment = activeLevelSegment = LoadSegment(segmentType)!.Copy(Transform);
        segment.Initialize();
        segment.OnComplete += CompleteLevelWithDelay;
        (wasOutcomeReported, isDisabledResetSegment) = (false, false);

        var ownCamera = segment.GetBelow<ISegmentCamera>();
        ownCamera?.SetCameraStartMovementSettings(wasPopupShown, segment.UpdateTutorials);
        SetPopup(levelData.SpecialMechanicType, levelData.LevelSpecialType);
        OnSegmentChange.Raise();
        ShowStages();
        if (ownCamera is null)
            LookAtGoal(segment, levelEvents);
    }

    private static LevelSegmentBase? LoadSegment(LevelSegmentType type)
    {
        string? path = DataHub.Instance.Segments.GetLevelSegmentTemplatePath(type);
        if (path is not null && Assets.Load<LevelSegmentBase>(path) is { } segment)
            return segment;
        Log.Error(
            path is null
                ? $"{type} has no template: name it in content/Data/LevelSegments/Data_LevelSegments.yaml."
                : $"{type} cannot be played: there is no segment in content/{path}.yaml."
        );
        return null;
    }

    private void ShowStages()
    {
        if (currentSegmentIndex == 0)
            return;
        if (levelData.LevelSpecialType == LevelContentType.Dungeon)
            ActiveGameScreen?.CreateStages(GetStagesCount(), levelData.LevelSpecialType);
        SetCurrentStage(GetCurrentStageIndex());
    }

    /// <summary>The player sees what he plays for, then the hints come.</summary>
    private void LookAtGoal(LevelSegmentBase segment, LevelEvents events)
    {
        if ((segment as LevelSegment)?.ZoomTargetPosition(out float? orthoSize) is { } target)
        {
            if (GameManager.InstanceIfExist?.GameCamera is { } camera)
                MvpSegmentMatrix = camera.View * camera.Projection;
            events.PrezoomSegmentObject(target, orthoSize ?? segment.CameraOrthosize, () => activeLevelSegment.OrNone()?.UpdateTutorials());
        }
        else
        {
            segment.UpdateTutorials();
        }
    }

    /// <summary>A new mechanic is worth more words than the kind of level. Before there is a screen nothing is shown, and it may be asked for again.</summary>
    public void SetPopup(SpecialMechanicsType mechanic, LevelContentType kind)
    {
        if (wasPopupShown || ActiveGameScreen is not { } screen)
            return;
        var picture = mechanic == SpecialMechanicsType.None ? null : DataHub.Instance.Levels.GetMechanicLevelAnnouncer(mechanic);
        if (picture is null && kind != LevelContentType.None)
            picture = DataHub.Instance.Levels.GetStartLevelAnnouncer(kind);
        if (picture is null)
            return;
        screen.Announce(picture);
        wasPopupShown = true;
    }

    /// <summary>When it came, something stood before it.</summary>
    public void RepeatPopup()
    {
        wasPopupShown = false;
        SetPopup(levelData.SpecialMechanicType, levelData.LevelSpecialType);
    }

    private void RemoveSegment()
    {
        if (!activeLevelSegment.Exists())
            return;
        activeLevelSegment.OnComplete -= CompleteLevelWithDelay;
        activeLevelSegment.DisposeSegment();
        activeLevelSegment.Owner.IsActive = false;
        activeLevelSegment.Owner.Destroy();
        activeLevelSegment = null;
    }
}
