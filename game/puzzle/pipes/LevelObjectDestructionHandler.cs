/// <summary>
/// A thing that shatters: an intact look gives way to loose pieces. So far only its owner can break it, not what hits it.
/// </summary>
public sealed class LevelObjectDestructionHandler : Component
{
    private readonly List<(Transform Piece, Vector3 Place, Quaternion Turn)> pieces = [];

    [Authored]
    private SceneObject? activeRoot;

    [Authored]
    private SceneObject? shatteredRoot;

    [Authored]
    private float impulseMultiplier = 1;

    public bool IsBroken { get; private set; }

    /// <summary>Intact again.</summary>
    public void Reset()
    {
        IsBroken = false;
        Show(isWhole: true);
        foreach (var (piece, place, turn) in pieces)
        {
            (piece.LocalPosition, piece.LocalRotation) = (place, turn);
            piece.Get<FlatBody>()?.Sleep();
        }
    }

    /// <summary>The pieces fly up and fall.</summary>
    public void Break()
    {
        if (IsBroken)
            return;
        IsBroken = true;
        Show(isWhole: false);
        if (shatteredRoot is null)
            return;
        var middle = shatteredRoot.Transform.Position;
        foreach (var (piece, _, _) in pieces)
            if (piece.Get<FlatBody>() is { } body)
                body.AddImpulse(new Vector2(0, impulseMultiplier * impulseMultiplier * body.Mass), new Vector2(middle.X, middle.Y));
    }

    protected override void Created()
    {
        if (shatteredRoot is not null)
            foreach (var piece in shatteredRoot.Transform.Children)
                pieces.Add((piece, piece.LocalPosition, piece.LocalRotation));
        Reset();
    }

    private void Show(bool isWhole)
    {
        if (activeRoot is not null)
            activeRoot.IsActive = isWhole;
        if (shatteredRoot is not null)
            shatteredRoot.IsActive = !isWhole;
    }
}
