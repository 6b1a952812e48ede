using Kvor.Services;
using Quellan.Pipes;

/// <summary>Lumps of mud that touch, and the connectors under them.</summary>
public sealed class MudController
{
    /// <summary>Nobody breaks a lump that he has not seen yet.</summary>
    private const float AfterResetInactivityTime = 1;

    private readonly List<LevelObjectDestructionHandler> mudPieces;
    private readonly List<(BaseConnector Connector, LevelObjectDestructionHandler Piece)> covers = [];
    private Tween? pause;

    public MudController(List<LevelObjectDestructionHandler> mudPieces)
    {
        this.mudPieces = mudPieces;
        var borders = new List<FlatCollider>();
        foreach (var piece in mudPieces)
        {
            piece.OnDestroyed += MudPiece_OnDestroyed;
            if (piece.Get<FlatCollider>() is not { } collider)
                continue;
            FlatPhysics.Overlap(collider, borders, LayerManager.MudBorderLayerMask);
            foreach (var border in borders)
                if (border.Transform.Parent?.GetBelow<BaseConnector>() is { } connector)
                    covers.Add((connector, piece));
        }
        Reset();
    }

    /// <summary>A lump on this connector broke.</summary>
    public event Action<BaseConnector>? OnFreed;

    public bool Covers(BaseConnector connector) => covers.Exists(one => one.Connector == connector && !one.Piece.IsBroken);

    public void Reset()
    {
        foreach (var (connector, _) in covers)
            connector.IsBlockedByObject = true;
        Lock(true);
        pause.Kill();
        pause = Tween.After(AfterResetInactivityTime, () => Lock(false)).EndsWith(mudPieces[0]);
    }

    private void Lock(bool isLocked)
    {
        foreach (var piece in mudPieces)
            piece.IsLockedForCollision = isLocked;
    }

    private void MudPiece_OnDestroyed(LevelObjectDestructionHandler mudPiece)
    {
        mudPiece.Get<TutorialController>()?.StopTutorial();
        foreach (var (connector, piece) in covers)
            if (piece == mudPiece)
                OnFreed.Raise(connector);
    }
}
