using Kvor.Services;
using Modules.General;
using Quellan.Pipes;

/// <summary>
/// The mud of a segment: lumps sit on mouths and hose ends and keep them shut until they are tapped, hit or washed away.
/// Those that touch belong together. A remote test switches mud on; without it nothing is covered.
/// </summary>
public sealed class LevelMudHandler
{
    private const float TutorialDelay = 0.2f;

    private readonly List<MudController> controllers = [];
    private readonly List<LevelObjectDestructionHandler> mudPieces = [];

    public LevelMudHandler(Transform segment)
    {
        segment.GetBelow(mudPieces);
        mudPieces.RemoveAll(static piece => piece.Owner.Layer != LayerManager.MudPhysicsLayer);
        if (!KitServices.AbTestService.GetAbTestData().isMudTurnedOn)
        {
            foreach (var piece in mudPieces)
                piece.MainObject.Destroy();
            mudPieces.Clear();
            return;
        }
        Tween.After(TutorialDelay, TutorialCheck).EndsWith(segment);
        foreach (var group in Groups())
            controllers.Add(new MudController(group));
        foreach (var controller in controllers)
            controller.OnFreed += FreeUncovered;
        foreach (var piece in mudPieces)
            piece.OnDestroyed += TellWhenClean;
    }

    /// <summary>The last lump is gone.</summary>
    public event Action? OnCleaned;

    public bool IsClean => mudPieces.TrueForAll(static piece => piece.IsBroken);

    /// <summary>The segment begins anew, and all lumps are whole again.</summary>
    public void Reset()
    {
        foreach (var controller in controllers)
            controller.Reset();
    }

    /// <summary>Where a finger shows what to do, every lump pulses.</summary>
    private void TutorialCheck()
    {
        if (!mudPieces.Exists(static piece => HintOf(piece) is not null))
            return;
        foreach (var piece in mudPieces)
        {
            if (piece.GetBelow<Renderer>() is not { } look)
                continue;
            var blinker = piece.Owner.Add<BlinkTweener>();
            blinker.Initialize(look.Owner);
            blinker.StartBlinkEffect();
            HintOf(piece)?.PlayMudTutorial();
        }

        static TutorialController? HintOf(LevelObjectDestructionHandler piece) => piece.Get<TutorialController>() is { IsRunning: true } hint ? hint : null;
    }

    /// <summary>Every lump brings those that it touches into its group. One may come into several.</summary>
    private List<List<LevelObjectDestructionHandler>> Groups()
    {
        var groups = new List<List<LevelObjectDestructionHandler>>();
        var touching = new List<FlatCollider>();
        foreach (var piece in mudPieces)
        {
            var group = groups.Find(one => one.Contains(piece));
            if (group is null)
                groups.Add(group = [piece]);
            if (piece.Get<FlatCollider>() is not { } collider)
                continue;
            FlatPhysics.Overlap(collider, touching, LayerManager.MudPhysicsLayerMask);
            foreach (var other in touching)
                if (other.Get<LevelObjectDestructionHandler>() is { } neighbour && !group.Contains(neighbour))
                    group.Add(neighbour);
        }
        return groups;
    }

    private void TellWhenClean(LevelObjectDestructionHandler piece)
    {
        if (IsClean)
            OnCleaned.Raise();
    }

    /// <summary>A connector may lie under lumps of several groups: only the last one of all frees it.</summary>
    private void FreeUncovered(BaseConnector connector) => connector.IsBlockedByObject = controllers.Exists(one => one.Covers(connector));
}
