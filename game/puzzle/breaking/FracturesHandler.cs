/// <summary>Pieces that lie around for a while, and then go one by one. It stands on their root.</summary>
public sealed class FracturesHandler : Component
{
    private const float LeastScale = 0.05f;
    private const float LongestTurn = 0.5f;

    [Authored] private List<Transform> pieces = [];
    [Authored] private float fadeDelay = 2.5f;
    [Authored] private float fadeDuration = 0.8f;

    public void StartTimer()
    {
        foreach (var piece in pieces)
            piece
                .ScaleTo(LeastScale, fadeDuration)
                .Delayed(fadeDelay + Chance.Between(0, LongestTurn))
                .OnComplete(() => piece.Owner.IsActive = false)
                .EndsWith(piece);
    }

    public void ResetState()
    {
        foreach (var piece in pieces)
        {
            Tweens.Kill(piece);
            piece.LocalScale = Vector3.One;
            piece.Owner.IsActive = true;
        }
    }

    protected override void Disabled() => ResetState();
}
