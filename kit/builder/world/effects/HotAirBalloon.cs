namespace Modules.Builder;

/// <summary>Drifts up and down, never twice in the same way.</summary>
public sealed class HotAirBalloon : Component
{
    private const float Drift = 3;

    private float positionY;

    // The height in its parent, since that is what it moves: under a raised or scaled one the world's height is another.
    protected override void Created() => positionY = Transform.LocalPosition.Y;

    protected override void Started() => Float();

    protected override void Destroyed() => Tweens.Kill(this);

    private void Float() =>
        Glide(Chance.Between(0, Drift))
            .Then(Tremble())
            .Then(Glide(Chance.Between(-Drift, 0)))
            .Then(Tremble())
            .Tag(this)
            .EndsWith(this)
            .OnComplete(Float);

    private Tween Glide(float way) => Transform.LocalMoveYTo(positionY + way, Chance.Between(3f, 5f), Ease.Linear);

    private Tween Tremble() => Transform.ShakePlace(Chance.Between(0f, 5f), new Vector3(0, 0.1f, 0), Chance.Between(1, 3), randomness: 0);
}
