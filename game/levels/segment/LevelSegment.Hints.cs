using Kvor.Services;

/// <summary>How a beginner learns what to do.</summary>
public sealed partial class LevelSegment
{
    private TutorialController? generalTutorialController;

    public override void UpdateTutorials()
    {
        base.UpdateTutorials();
        Tween.After(0.1f, ShowHoseHint).EndsWith(this);
    }

    private void ShowHoseHint()
    {
        if (player.WasFirstSegmentCompleted || generalTutorialController is not null || firstConnector is null)
            return;
        generalTutorialController = Owner.Add<TutorialController>();
        if (generalTutorialController.TryPlayTutorial(pipesController.ConnectedPipes, firstConnector))
            pipesController.OnHoseConnected += EndHoseHint;
        else
            EndHoseHint();
    }

    /// <summary>The player has plugged a hose in: he knows.</summary>
    private void EndHoseHint()
    {
        pipesController.OnHoseConnected -= EndHoseHint;
        generalTutorialController.OrNone()?.StopTutorial();
        generalTutorialController.Destroy();
        generalTutorialController = null;
    }
}
