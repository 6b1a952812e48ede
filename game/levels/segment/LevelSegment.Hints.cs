using Kvor.Services;
using Quellan.Sand;

/// <summary>How a beginner learns what to do.</summary>
public sealed partial class LevelSegment
{
    /// <summary>So far the finger shows how to dig.</summary>
    private const float DigLength = 1.5f;

    private readonly List<LevelSandHandler> sandToDig = [];
    private TutorialController? generalTutorialController;
    private SandTutorial? sandTutorial;

    /// <summary>Nobody is led to a mouth under mud: the hint for hoses waits until all of it is gone.</summary>
    private bool IsClean => mudHandler is null or { IsClean: true };

    public override void UpdateTutorials()
    {
        base.UpdateTutorials();
        IntroducePet();
        mudHandler?.OnCleaned += ShowHoseHint;
        Tween.After(0.1f, player.WasFirstSegmentCompleted ? ShowSandHint : ShowHoseHint).EndsWith(this);
    }

    private void AwaitFirstCut()
    {
        if (player.WasSandTutorialCompleted)
            return;
        GetBelow(sandToDig);
        foreach (var sand in sandToDig)
            sand.OnCutOccured += EndSandHint;
    }

    private void ShowSandHint()
    {
        if (player.WasSandTutorialCompleted || tutorialStartPoint is null)
            return;
        sandTutorial = Owner.Add<SandTutorial>();
        sandTutorial.TryPlayTutorial(tutorialStartPoint.Position, tutorialStartPoint.Position - new Vector3(0, DigLength, 0));
    }

    /// <summary>The player digs: he knows.</summary>
    private void EndSandHint()
    {
        player.WasSandTutorialCompleted = true;
        foreach (var sand in sandToDig)
            sand.OnCutOccured -= EndSandHint;
        sandTutorial.OrNone()?.StopTutorial();
        sandTutorial.Destroy();
        sandTutorial = null;
    }

    private void ShowHoseHint()
    {
        if (player.WasFirstSegmentCompleted || generalTutorialController is not null || firstConnector is null || !IsClean)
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
