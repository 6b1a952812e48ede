namespace Engine;

/// <summary>Whatever has a place that can be moved, turned and scaled: scene objects, their components, and the next part of a sequence.</summary>
public interface IPlaced
{
    Transform Transform { get; }
}

/// <summary>The next part of a sequence, for the same thing. It still needs its movement: <c>.Then().MoveTo(seat, 0.2f)</c>.</summary>
public sealed class Next : IPlaced
{
    private readonly Tween before;
    private readonly bool together;

    internal Next(Tween before, bool together)
    {
        Transform = (before.Target as IPlaced)?.Transform
            ?? throw new InvalidOperationException(
                $"{before} belongs to nothing that has a place. Write whose turn it is: Then(thing.MoveTo(…))."
            );
        (this.before, this.together) = (before, together);
    }

    public Transform Transform { get; }

    internal Tween Take(Tween tween) => together ? before.With(tween) : before.Then(tween);
}
