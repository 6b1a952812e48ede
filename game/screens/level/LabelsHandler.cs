using Modules.General;
using Quellan.Game;
using static Quellan.Pipes.BaseConnector;

namespace Kvor.Gui;

/// <summary>The words over the end of a segment: each kind of level has its own, and its last stage the best of them.</summary>
public sealed class LabelsHandler : Component
{
    [Authored] private Label success;
    [Authored] private Label failed;

    /// <summary>Behind the words of a success.</summary>
    [Authored] private SceneObject light;

    /// <summary>By the kind of level; "None" is for all others.</summary>
    [Authored] private Dictionary<LevelContentType, List<string>> successLabels = [];

    /// <summary>For the last stage of each kind.</summary>
    [Authored] private Dictionary<LevelContentType, string> lastSuccessLabels = [];

    /// <summary>What was wrong with the liquid that came. "None": it has hit the wrong one.</summary>
    [Authored] private Dictionary<LiquidType, string> failedLabels = [];

    private Label? lastLabel;
    private string? lastCry;

    public void ShowLabel(bool isWin, LevelSegmentBase segment, Level? level = null)
    {
        TurnOffLastLabel();
        lastLabel = isWin ? success : failed;
        lastLabel.Text = isWin ? CryFor(segment.IsRoomless ? LevelContentType.None : segment.CurrentCacheInfo.levelSpecialType, level) : ComplaintOf(segment);
        var coming = lastLabel.PopUp(isWin ? 0 : 0.2f);
        light.IsActive = isWin;
        if (isWin)
            coming.OnComplete(() => success.ScaleTo(1.04f, 0.8f, Ease.InOutSine).Loops(kind: LoopKind.ThereAndBack).Unscaled().EndsWith(this));
    }

    public void TurnOffLastLabel()
    {
        if (lastLabel is null)
            return;
        Tweens.Kill(lastLabel.Transform);
        lastLabel.Owner.IsActive = light.IsActive = false;
    }

    private string CryFor(LevelContentType kind, Level? level)
    {
        bool isLast = level is not null && level.GetCurrentStageIndex() == level.GetStagesCount() - 1;
        if (isLast && lastSuccessLabels.TryGetValue(kind, out string? own))
            return own;
        var cries = successLabels.GetValueOrDefault(kind) ?? successLabels.GetValueOrDefault(LevelContentType.None) ?? [];
        // Never the same twice running.
        return lastCry = cries.FindAll(cry => cry != lastCry).RandomObject() ?? cries.FirstOrDefault("");
    }

    private string ComplaintOf(LevelSegmentBase segment)
    {
        var liquid = segment is LevelSegment { IsPlumberFail: false } played ? played.FinalLiquid : LiquidType.None;
        return failedLabels.GetValueOrDefault(liquid) ?? failedLabels.GetValueOrDefault(LiquidType.None, "");
    }
}
