namespace Kvor.Services;

/// <summary>Begins with another state each time it appears. The controller decides by its number "Index".</summary>
public sealed class RandomAnimationOnEnable : Component
{
    private static readonly int Index = Animator.Parameter("Index");

    [Authored] private int statesCount;

    protected override void Enabled() => Get<Animator>()?.SetInt(Index, Chance.Between(0, statesCount));
}
