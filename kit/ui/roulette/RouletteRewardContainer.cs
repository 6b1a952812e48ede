namespace Modules.UiKit;

/// <summary>A slot of the wheel, and what it pays.</summary>
/// <param name="weight">Its chance in a draw, beside those of the others.</param>
public sealed class RouletteRewardContainer(int weight)
{
    public int weight = weight;

    public Reward reward = null!;

    /// <summary>It can still be won.</summary>
    public bool isActive = true;
}
