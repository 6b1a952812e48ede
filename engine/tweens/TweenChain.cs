namespace Engine;

/// <summary>
/// How tweens are joined: <c>lid.TurnTo(open, 0.3f).Then(coin.ScaleTo(1, 0.2f)).Then(() => Ring())</c>.
/// The first of these calls makes a sequence, which takes over the tween's target, owner, tag, phase and clock.
/// </summary>
public partial class Tween
{
    /// <summary>The whole length with delay and all loops; endless ones answer infinity.</summary>
    public float Seconds => (float)FullLength;

    /// <summary>The same thing's next verb, when all before is over: <c>end.MoveTo(mouth, 0.25f).Then().MoveTo(seat, 0.2f)</c>.</summary>
    public Next Then() => new(this, together: false);

    /// <summary>The same thing's next verb, at the same time.</summary>
    public Next With() => new(this, together: true);

    /// <summary>When all before is over.</summary>
    public Sequence Then(Tween next) => Join(next, Sequence.Place.After);

    public Sequence Then(Action action) => Then(new Call(0, action));

    /// <summary>Begins together with the one before; as the first it begins at 0.</summary>
    public Sequence With(Tween other) => Join(other, Sequence.Place.With);

    /// <summary>At some seconds after the sequence's beginning, whatever else is in it.</summary>
    public Sequence At(float seconds, Tween tween) => Join(tween, Sequence.Place.At, Math.Max(0, seconds));

    public Sequence At(float seconds, Action action) => At(seconds, new Call(0, action));

    public Sequence Wait(float seconds) => Then(new Call(Math.Max(0, seconds), null));

    private Sequence Join(Tween tween, Sequence.Place place, double at = 0)
    {
        var sequence = this as Sequence ?? new Sequence(this);
        sequence.Add(tween, place, at);
        return sequence;
    }
}
