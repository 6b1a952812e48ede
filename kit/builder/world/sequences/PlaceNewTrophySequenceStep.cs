namespace Modules.Builder;

/// <summary>A new trophy comes down on its stand.</summary>
public sealed class PlaceNewTrophySequenceStep : BuilderSequenceStepBase
{
    private readonly TrophiesService trophiesService = BuilderService.Service!.TrophiesService;
    private readonly TrophyRoots trophyRoots;
    private readonly string trophyType;
    private readonly TrophyAnimator newTrophyAnimator;

    /// <exception cref="InvalidOperationException">The level that the player holds has no template.</exception>
    public PlaceNewTrophySequenceStep(TrophyRoots trophyRoots, string trophyType)
    {
        (this.trophyRoots, this.trophyType) = (trophyRoots, trophyType);
        int level = trophiesService.GetLevelTrophy(trophyType);
        var template = trophiesService.GetTemplateTrophy(trophyType, level) ?? throw new InvalidOperationException($"Trophy {trophyType} has no template for its level {level}.");
        newTrophyAnimator = template.Copy(BuilderController.Instance!.GameRoot).Add<TrophyAnimator>();
        newTrophyAnimator.Owner.IsActive = false;
    }

    public override void Run()
    {
        trophiesService.EqualizeLevelTrophy(trophyType);
        Place();
        newTrophyAnimator.AppearanceExit += GoOn;
        newTrophyAnimator.RunAppearanceToIdle();
        Events.AppearTrophy();
        trophyRoots.PlaySpawnVfx(trophyType);
    }

    /// <summary>It stands there, whatever was seen of its coming.</summary>
    public override void Dispose()
    {
        newTrophyAnimator.AppearanceExit -= GoOn;
        if (!newTrophyAnimator.Exists() || !trophyRoots.Exists())
            return;
        Place();
        newTrophyAnimator.RunIdle();
    }

    private void Place()
    {
        var trophy = newTrophyAnimator.Owner;
        trophy.IsActive = true;
        trophyRoots.ReplaceTrophy(trophyType, trophy);
        (trophy.Transform.LocalPosition, trophy.Transform.LocalRotation, trophy.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    private void GoOn(TrophyAnimator animator)
    {
        animator.AppearanceExit -= GoOn;
        FireCompletedEvent();
    }
}
